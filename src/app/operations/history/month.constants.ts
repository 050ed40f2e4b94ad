/**
 * Lists the months of the year with their Spanish names and two-digit numbers. `lastTwelveMonths`
 * takes text and value from here and works out the days itself.
 */
export interface MonthRecord {
  readonly name: string;
  readonly text: string;
  readonly value: string;
  readonly actived: boolean;
  /** Always null: each list works out the first day of its months by itself. */
  readonly dateTemp: Date | null;
}

/**
 * Keep twelve entries in calendar order: `lastTwelveMonths` uses the index from `getMonth()`,
 * where 0 is January, and makes one month for each entry. For a date in March, index 2 gives
 * "Marzo" and "03".
 */
export const MONTH = [
  { name: 'January', text: 'Enero', value: '01', actived: false, dateTemp: null },
  { name: 'February', text: 'Febrero', value: '02', actived: false, dateTemp: null },
  { name: 'March', text: 'Marzo', value: '03', actived: false, dateTemp: null },
  { name: 'April', text: 'Abril', value: '04', actived: false, dateTemp: null },
  { name: 'May', text: 'Mayo', value: '05', actived: false, dateTemp: null },
  { name: 'June', text: 'Junio', value: '06', actived: false, dateTemp: null },
  { name: 'July', text: 'Julio', value: '07', actived: false, dateTemp: null },
  { name: 'August', text: 'Agosto', value: '08', actived: false, dateTemp: null },
  { name: 'September', text: 'Septiembre', value: '09', actived: false, dateTemp: null },
  { name: 'October', text: 'Octubre', value: '10', actived: false, dateTemp: null },
  { name: 'November', text: 'Noviembre', value: '11', actived: false, dateTemp: null },
  { name: 'December', text: 'Diciembre', value: '12', actived: false, dateTemp: null },
] as const satisfies readonly MonthRecord[];

export type DateValue = string | number | Date | null | undefined;

const ISO_TEXT = /^\d{4}-\d\d-\d\d([T ]\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?$/;
const ISO_FORMAT = 'YYYY-MM-DDTHH:mm:ssZ';
const PARTS = ['YYYY', 'MM', 'DD', 'HH', 'mm', 'ss'];

/**
 * Reads and writes dates by format. YYYY, YY, MM, DD, HH, h, mm, ss, a, A and Z are replaced by their part; other
 * characters stay. For reading, only YYYY, MM, DD, HH, mm and ss count. A text without an offset is local time, also
 * when it holds only a date.
 */
export class DateHelper {
  /** An empty format means ISO 8601. The input format doesn't matter for a `Date`. */
  static dateToString(value: DateValue, inputFormat = '', outputFormat = '', invalidText = ''): string {
    if (!value) return invalidText;
    const date = value instanceof Date ? value : inputFormat ? readByFormat(`${value}`, inputFormat) : read(value);
    return date && !isNaN(date.getTime()) ? write(date, outputFormat || ISO_FORMAT) : invalidText;
  }
}

function read(value: string | number): Date | undefined {
  if (typeof value === 'number') return new Date(value);
  const iso = ISO_TEXT.exec(value);
  if (!iso) return undefined;
  // Safari can't read a blank before the time, nor an offset without a colon.
  return iso[4]
    ? new Date(value.replace(' ', 'T').replace(/([+-]\d\d)(\d\d)$/, '$1:$2'))
    : readByFormat(value, ISO_FORMAT);
}

/** Takes the parts in the format's order and skips the characters between them. */
function readByFormat(text: string, format: string): Date | undefined {
  const found = new Map<string, number>();
  let rest = text;
  for (const [part] of format.matchAll(/YYYY|MM|DD|HH|mm|ss/g)) {
    const digits = (part === 'YYYY' ? /\d{1,4}/ : /\d{1,2}/).exec(rest);
    if (!digits) break;
    found.set(part, Number(digits[0]));
    rest = rest.slice(digits.index + digits[0].length);
  }
  if (!found.size) return undefined;
  const defaults = [new Date().getFullYear(), 1, 1, 0, 0, 0];
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0, seconds = 0] = PARTS.map(
    (part, index) => found.get(part) ?? defaults[index],
  );
  const daysInMonth = new Date(year, month, 0).getDate();
  // `Date` would turn a 13th month into January of the next year.
  const inRange = month >= 1 && month <= 12 && day >= 1 && day <= daysInMonth && hours < 24 && minutes < 60;
  return inRange && seconds < 60 ? new Date(year, month - 1, day, hours, minutes, seconds) : undefined;
}

function write(date: Date, format: string): string {
  const two = (value: number) => `${Math.trunc(value)}`.padStart(2, '0');
  const hours = date.getHours();
  const offset = -date.getTimezoneOffset();
  const texts: Record<string, string> = {
    YYYY: `${date.getFullYear()}`.padStart(4, '0'),
    YY: two(date.getFullYear() % 100),
    MM: two(date.getMonth() + 1),
    DD: two(date.getDate()),
    HH: two(hours),
    h: `${hours % 12 || 12}`,
    mm: two(date.getMinutes()),
    ss: two(date.getSeconds()),
    a: hours < 12 ? 'am' : 'pm',
    A: hours < 12 ? 'AM' : 'PM',
    Z: `${offset < 0 ? '-' : '+'}${two(Math.abs(offset) / 60)}:${two(Math.abs(offset) % 60)}`,
  };
  return format.replace(/YYYY|YY|MM|DD|HH|h|mm|ss|a|A|Z/g, (part) => texts[part] ?? part);
}

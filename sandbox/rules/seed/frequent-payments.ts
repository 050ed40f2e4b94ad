/** Company, sector, customer code and the saved name. */
type Kept = readonly [company: string, sector: string, debtorCode: string, name: string];

/**
 * These three are constants because several lists contain the same tuple: an edit here changes all
 * of them.
 */
const WATER: Kept = ['003', '01', '12345678', 'Agua del taller'];
const LIGHT: Kept = ['006', '01', '1234567', 'Luz del taller'];
const PHONES: Kept = ['020', '01', '900011122', 'Celulares'];

/**
 * The lists of 1001 and 1002 contain these entries too, with others around them.
 */
export const USUAL_PAYMENTS: readonly Kept[] = [WATER, LIGHT, PHONES];

/**
 * Customer codes stay strings: as a number, '000402188' would lose its zeros, and 'PV 88012' isn't
 * a number at all.
 */
const OTHERS: readonly Kept[] = [
  ['004', '01', '000402188', 'Internet de la tienda'],
  ['130', '01', '00556120', 'Gas de la cocina'],
  ['118', '02', 'A20417', 'Colegio de Mateo'],
  ['147', '01', 'PV 88012', 'Seguro del camión'],
  ['104', '01', 'Puesto 14', 'Puesto del mercado'],
  ['060', '01', '900033344', 'Recarga de ventas'],
];

/** Other lists, by the person's id. */
export const FREQUENT_PAYMENTS: Readonly<Record<string, readonly Kept[]>> = {
  1001: [
    ['006', '01', '0000101', 'Luz oficina'],
    ['007', '01', '0000102', 'LUZ almacén'],
    ['019', '01', '900055566', 'Peña móvil'],
    WATER,
    LIGHT,
    PHONES,
    ...OTHERS,
  ],
  1002: [WATER, LIGHT, PHONES, ...OTHERS, ['028', '01', 'D 5512', 'Televisión del comedor']],
  1008: [],
};

/*
 * Checks the first height of a sheet, as a share of the window, for short and long lists, enlarged
 * text, an extra row and both platforms.
 */
import { sheetBreakpoint } from './sheet-size';

const rows = (count: number, detail?: string) =>
  Array.from({ length: count }, (_, value) => ({ label: 'Planilla', value, detail }));
const android = { height: 800, ios: false, textGrowth: 1 };
const iphone = { height: 844, ios: true, textGrowth: 1 };

// Three accounts need 3 × 82 − 8 + 94 + 92 = 424 of 770 usable pixels, so 0.55. Four need 506, or
// 0.657, and the 0.02 for longer lists makes it 0.68.
it.each([
  ['3 accounts', android, { options: rows(3, 'S/ 1.00'), header: 'Cuenta' }, 0.55],
  ['4 accounts, with air for the taller rows', android, { options: rows(4, 'S/ 1.00'), header: 'Cuenta' }, 0.68],
  ['10 accounts, which scroll', android, { options: rows(10, 'S/ 1.00'), header: 'Cuenta' }, 0.9],
  ['2 options without a title', android, { options: rows(2) }, 0.3],
  ['2 options in large text', { ...android, textGrowth: 2 }, { options: rows(2) }, 0.6],
  ['2 options with a second button', android, { options: rows(2), extraRow: true }, 0.36],
  ['4 options on an iPhone', iphone, { options: rows(4), header: 'Estado' }, 0.56],
  ['12 accounts on an iPhone', iphone, { options: rows(12, 'S/ 1.00'), header: 'Cuenta' }, 1],
])('makes the sheet as high as needed: %s', (_, window, content, expected) => {
  expect(sheetBreakpoint(content, window)).toBe(expected);
});

import { smallWordTitle } from './small-word-title';

it.each([
  ['PAGO DE LA LUZ Y EL AGUA DEL MES', 'Pago de la Luz y el Agua Del Mes'],
  ['A CUENTA PROPIA', 'A Cuenta Propia'],
  ['ÚTILES  DE OFICINA', 'Útiles  de Oficina'],
  ['-', '-'],
])('reads "%s" as "%s"', (text, title) => {
  expect(smallWordTitle(text)).toBe(title);
});

import type { AuthorizationItem } from '@bank/authorization/authorization';
import { addPage, disableOthers, type InboxRow, rowOf, selectAll } from './selection';

/** "x" stands for an exchange, "." for any other request. */
const rowsOf = (kinds: string) =>
  [...kinds].map((kind, index) =>
    rowOf({ requestNumber: `${index}`, processOnlyOne: kind === 'x' } as AuthorizationItem),
  );

const choose = (rows: readonly InboxRow[], chosen: readonly number[]) =>
  rows.map((row, index) => ({ ...row, selected: chosen.includes(index) }));
const chosenIn = (rows: readonly InboxRow[]) => rows.flatMap(({ selected }, index) => (selected ? [index] : []));

it.each([
  ['..x', [0], '  d'],
  ['..x', [0, 1], '  d'],
  ['..xx', [2], 'dd d'],
  ['..x', [], '   '],
  // The second exchange came with a later page.
  ['.x.x', [0], ' d d'],
])('lets an exchange be chosen only alone: %s with %o chosen', (kinds, chosen, expected) => {
  const rows = disableOthers(choose(rowsOf(kinds), chosen));
  expect(rows.map(({ disabled }) => (disabled ? 'd' : ' ')).join('')).toBe(expected);
});

it('lists a request once, also when new ones have moved it to the next page', () => {
  const [first, ...others] = choose(rowsOf('...'), [1]);
  const rows = first && others[0] ? [first, others[0]] : [];
  const page = others.map(({ authorization }) => authorization);
  expect(addPage(rows, page).map(({ authorization }) => authorization.requestNumber)).toEqual(['0', '1', '2']);
});

it('chooses the first 40 at most, and none behind them', () => {
  const rows = choose(rowsOf(`x${'.'.repeat(49)}`), [45]);
  const all = selectAll(rows, true, ({ processOnlyOne }) => !processOnlyOne);
  expect(chosenIn(all)).toEqual(Array.from({ length: 39 }, (_, index) => index + 1));
  expect(chosenIn(selectAll(all, false, () => true))).toEqual([]);
});

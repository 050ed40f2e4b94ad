import type { AuthorizationItem } from '@bank/authorization/authorization';

/** A request in the inbox. */
export interface InboxRow {
  readonly authorization: AuthorizationItem;
  readonly selected: boolean;
  readonly disabled: boolean;
  /** How often the row has refused to be selected. Its box must then be drawn again without a tick. */
  readonly refusals: number;
}

/** The bank accepts so many requests in one decision. */
export const MAX_SELECTED = 40;

export const rowOf = (authorization: AuthorizationItem): InboxRow => ({
  authorization,
  selected: false,
  disabled: !authorization.requestNumber,
  refusals: 0,
});

/** A request that arrives meanwhile moves the others down, so the next page can begin with rows that are listed already. */
export function addPage(rows: readonly InboxRow[], page: readonly AuthorizationItem[]): InboxRow[] {
  const keyOf = (item: AuthorizationItem) => item.requestNumber || item;
  const listed = new Map(rows.map((row) => [keyOf(row.authorization), row]));
  for (const item of page) if (!listed.has(keyOf(item))) listed.set(keyOf(item), rowOf(item));
  return [...listed.values()];
}

export const selectedOf = (rows: readonly InboxRow[]): AuthorizationItem[] =>
  rows.filter(({ selected }) => selected).map(({ authorization }) => authorization);

/** Disables the rows that can't be chosen beside the selected ones: an exchange is signed alone, at its own rate. */
export function disableOthers(rows: readonly InboxRow[]): readonly InboxRow[] {
  const selected = selectedOf(rows);
  const isExchange = selected.some(({ processOnlyOne }) => processOnlyOne);
  return rows.map((row) => {
    const isOther = selected.length > 0 && !row.selected;
    const { processOnlyOne, requestNumber } = row.authorization;
    const disabled = !requestNumber || (isOther && (isExchange || Boolean(processOnlyOne)));
    return disabled === row.disabled ? row : { ...row, disabled };
  });
}

export const selectRow = (rows: readonly InboxRow[], chosen: InboxRow, selected: boolean): InboxRow[] =>
  rows.map((row) => (row === chosen ? { ...row, selected } : row));

/** Selects the first rows, as many as the bank accepts. `isFree` leaves out those that are signed alone. */
export function selectAll(
  rows: readonly InboxRow[],
  selected: boolean,
  isFree: (request: AuthorizationItem) => boolean,
): InboxRow[] {
  return rows.map((row, index) => ({
    ...row,
    selected: selected && index < MAX_SELECTED && isFree(row.authorization),
  }));
}

class Needed<T> {
  constructor(readonly outline?: Outline<T>) {}
}

class AsSent<T> {
  constructor(readonly outline: Outline<T>) {}
}

/**
 * Marks data without which nothing can go on: what names the money, the account, the person or the company, and what a
 * later request must contain. An empty text counts as missing, 0 and false don't.
 */
export const needed = <T>(outline?: Outline<T>): Needed<T> => new Needed(outline);

/** Marks a record that goes back to the bank exactly as it came, with its empty members. */
export const asSent = <T>(outline: Outline<T>): AsSent<T> => new AsSent(outline);

/**
 * What a record consists of. Banks leave things out, and one missing value must not stop more than it has to. Each
 * member is:
 *
 * - `needed()`: a record without it is left out of its list. An answer without it is a failure. That also holds for a
 *   `needed()` within an optional record: it makes that record needed;
 * - an outline: a record within the record. If it is missing, the page gets an empty one;
 * - `[outline]`: a list of records. If it is missing, the page gets an empty one, unless it is `needed([outline])`. That
 *   is for lists that must not look empty: accounts, balances, movements, histories and what there is to pay.
 *
 * A text, number or code is never made up, because a request could contain it. Most have a `?` in the record's type, so
 * that the compiler finds every request with a gap. The pipes and `qno-detail-row` show "-" for a missing value. A
 * missing flag stays `undefined`, so `=== false` matches only what the bank has sent.
 */
export type Outline<T> =
  | Needed<T>
  | AsSent<T>
  | (T extends readonly (infer Row)[] ? readonly [Outline<Row>] : T extends object ? RecordOutline<T> : never);

type Optional<T> = { [Member in keyof T]-?: object extends Pick<T, Member> ? Member : never }[keyof T];

type RecordOutline<T> = { readonly [Member in Exclude<keyof T, Optional<T>>]: Outline<T[Member]> } & {
  readonly [Member in Optional<T>]?: Outline<NonNullable<T[Member]>>;
};

type Members = Readonly<Record<string, unknown>>;

/** Whether the data has everything that the outline needs. */
export function isWhole(data: unknown, outline: unknown): boolean {
  if (outline instanceof Needed) {
    return data != null && data !== '' && isWhole(data, outline.outline) && !looksEmpty(data, outline.outline);
  }
  if (outline instanceof AsSent) return isWhole(data, outline.outline);
  if (Array.isArray(outline)) return data == null || Array.isArray(data);
  return Object.entries(outline ?? {}).every(([name, member]) => isWhole((data as Members | null)?.[name], member));
}

/** Users must not read that they have no accounts when none of their accounts can be shown. */
function looksEmpty(data: unknown, outline: unknown): boolean {
  if (!Array.isArray(data) || !data.length || !Array.isArray(outline)) return false;
  return !usableRows(data, outline).length;
}

/**
 * The data with an empty record or list where the outline has one, and without nulls: for the bank, null and a missing
 * member mean the same. For the app's types they don't.
 */
export function withoutGaps<T>(data: T, outline: Outline<T>): T {
  return filled(data, outline) as T;
}

function filled(data: unknown, outline?: unknown): unknown {
  if (outline instanceof Needed) return filled(data, outline.outline);
  if (outline instanceof AsSent) return data;
  if (Array.isArray(outline)) return usableRows(data, outline).map((each) => filled(each, outline[0]));
  if (Array.isArray(data)) return data.map((each) => filled(each));
  // A plain value such as "OK" stays as it is, unless pages expect a record with members in its place.
  if (data == null ? !outline : typeof data !== 'object' && !Object.keys(outline ?? {}).length) return data;
  const known = outline as Members | undefined;
  const members = Object.entries({ ...known, ...(data as Members | null) })
    .map(([name]) => [name, filled((data as Members | null)?.[name], known?.[name])] as const)
    .filter(([, value]) => value != null);
  return Object.fromEntries(members);
}

function usableRows(data: unknown, [row]: readonly unknown[]): readonly unknown[] {
  return ((data ?? []) as readonly unknown[]).filter((each) => each != null && isWhole(each, row));
}

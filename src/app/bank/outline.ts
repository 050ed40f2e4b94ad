/** Marks data without which a record can't be shown, or a request can't be sent. */
class Needed<T> {
  constructor(readonly outline?: Outline<T>) {}
}

export const needed = <T>(outline?: Outline<T>): Needed<T> => new Needed(outline);

/**
 * What a record consists of. Banks leave things out, and one missing value must not empty a whole page. Each member is:
 *
 * - `needed()`: a record without it is left out of its list. An answer without it is a failure;
 * - an outline: a record within the record. If it is missing, the page gets an empty one;
 * - `[outline]`: a list of records. If it is missing, the page gets an empty one, unless it is `needed([outline])`.
 *
 * A text, number or code is never made up, because a request could contain it. So the compiler wants `needed()` for each
 * of them, or a `?` in the record's type, which then finds every request with a gap. The pipes and `qno-detail-row` show
 * "-" for a missing value.
 */
export type Outline<T> =
  | Needed<T>
  | (T extends readonly (infer Row)[] ? readonly [Outline<Row>] : T extends object ? RecordOutline<T> : never);

type Optional<T> = { [Member in keyof T]-?: object extends Pick<T, Member> ? Member : never }[keyof T];

type RecordOutline<T> = { readonly [Member in Exclude<keyof T, Optional<T>>]: Outline<T[Member]> } & {
  readonly [Member in Optional<T>]?: Outline<NonNullable<T[Member]>>;
};

type Members = Readonly<Record<string, unknown>>;

/** Whether the data has everything that the outline needs. */
export function isWhole(data: unknown, outline: unknown): boolean {
  if (outline instanceof Needed) return data != null && isWhole(data, outline.outline);
  if (Array.isArray(outline)) return data == null || Array.isArray(data);
  return Object.entries(outline ?? {}).every(([name, member]) => isWhole((data as Members | null)?.[name], member));
}

/** The data with an empty record or list where the outline has one. */
export function withoutGaps<T>(data: T, outline: Outline<T>): T {
  return filled(withoutNulls(data), outline) as T;
}

function filled(data: unknown, outline: unknown): unknown {
  if (outline instanceof Needed) return outline.outline ? filled(data, outline.outline) : data;
  if (Array.isArray(outline)) {
    const [row] = outline as readonly unknown[];
    const rows = (data ?? []) as readonly unknown[];
    return rows.filter((each) => each != null && isWhole(each, row)).map((each) => filled(each, row));
  }
  const members = Object.entries(outline ?? {}).map(([name, member]) => [
    name,
    filled((data as Members | undefined)?.[name], member),
  ]);
  return { ...(data as Members | undefined), ...(Object.fromEntries(members) as Members) };
}

/** For the bank, null and a missing member mean the same. For the app's types they don't. */
function withoutNulls(data: unknown): unknown {
  if (Array.isArray(data)) return data.map(withoutNulls);
  if (typeof data !== 'object' || !data) return data;
  const members = Object.entries(data).filter(([, value]) => value !== null);
  return Object.fromEntries(members.map(([name, value]) => [name, withoutNulls(value)]));
}

/** Marks data without which a record can't be shown. */
class Needed<T> {
  constructor(readonly outline?: Outline<T>) {}
}

export const needed = <T>(outline?: Outline<T>): Needed<T> => new Needed(outline);

/**
 * What a record consists of. Banks leave things out, and one missing value must not empty a whole page. Each member is:
 *
 * - `needed()`: a record without it is left out of its list. An answer without it is a failure;
 * - an outline: a record within the record. If it is missing, the page gets an empty one;
 * - `[outline]`: a list of records. If it is missing, the page gets an empty one, unless it is `needed([outline])`;
 * - a value: replaces a missing one.
 *
 * All other members stay as they are. The pipes and `qno-detail-row` show "-" for a missing value.
 */
export type Outline<T> =
  | Needed<T>
  | (T extends readonly (infer Row)[]
      ? readonly [Outline<Row>]
      : T extends object
        ? { readonly [Member in keyof T]?: Outline<NonNullable<T[Member]>> }
        : T);

type Members = Readonly<Record<string, unknown>>;

/** Whether the data has everything that the outline needs. */
export function isWhole(data: unknown, outline: unknown): boolean {
  if (outline instanceof Needed) return data != null && isWhole(data, outline.outline);
  if (Array.isArray(outline)) return data == null || Array.isArray(data);
  if (typeof outline !== 'object') return true;
  return Object.entries(outline ?? {}).every(([name, member]) => isWhole((data as Members | null)?.[name], member));
}

/** The data with everything in place of which the outline has something. */
export function withoutGaps<T>(data: T, outline: Outline<T>): T {
  return filled(data, outline) as T;
}

function filled(data: unknown, outline: unknown): unknown {
  if (outline instanceof Needed) return outline.outline ? filled(data, outline.outline) : data;
  if (Array.isArray(outline)) {
    const [row] = outline as readonly unknown[];
    const rows = (data ?? []) as readonly unknown[];
    return rows.filter((each) => each != null && isWhole(each, row)).map((each) => filled(each, row));
  }
  if (typeof outline !== 'object') return data ?? outline;
  const members = Object.entries(outline ?? {}).map(([name, member]) => [
    name,
    filled((data as Members | null)?.[name], member),
  ]);
  return { ...(data as Members | null), ...(Object.fromEntries(members) as Members) };
}

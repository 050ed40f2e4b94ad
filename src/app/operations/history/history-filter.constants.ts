/** Kinds of search in the histories. `label` is for the request, `text` for the screen. */
export const SEARCHTYPE_TRANSFER = {
  authorized: { value: 1, label: 'AUTHORIZED', text: 'Autorizadas' },
  unauthorized: { value: 2, label: 'UNAUTHORIZED', text: 'No autorizadas' },
} as const;
/**
 * Comes to `'AUTHORIZED' | 'UNAUTHORIZED'`, read from the labels above. It depends on their `as
 * const`: without that, the type would widen to `string` and a misspelt kind would compile.
 */
export type SearchType = (typeof SEARCHTYPE_TRANSFER)[keyof typeof SEARCHTYPE_TRANSFER]['label'];

/**
 * Here `value` holds the code and `label` the text for the screen, unlike in
 * `SEARCHTYPE_TRANSFER`, where `label` is the code.
 */
export const SEARCHTYPE_PAY = [
  { value: 'BY_BATCH', label: 'Por lote' },
  { value: 'BY_SERVICE', label: 'Por servicio', disabled: true },
] as const;

/**
 * A `value` need not be unique within a table: `ALL` stands in `STATE_FILTER` once for each kind
 * of search. `HistoryList` looks up by `value` alone and takes the first match, so entries that
 * share a value need the same `label`.
 */
export interface StateFilter {
  /**
   * `HistoryList` turns `ALL` into null for the request and passes other values on unchanged.
   */
  readonly value: string;
  readonly label: string;
  readonly detail: string;
  readonly searchType: SearchType;
}

/** States to filter a history by, for each kind of search. */
export const STATE_FILTER = [
  { value: 'ALL', label: 'Todos', detail: '', searchType: 'AUTHORIZED' },
  { value: 'ON_PROCESS', label: 'En Proceso', detail: '', searchType: 'AUTHORIZED' },
  { value: 'PROCESSED', label: 'Procesada', detail: '', searchType: 'AUTHORIZED' },
  { value: 'REJECTED', label: 'Rechazada', detail: '', searchType: 'AUTHORIZED' },
  { value: 'ALL', label: 'Todos', detail: '', searchType: 'UNAUTHORIZED' },
  { value: 'PENDING_OF_SIGNATURES', label: 'Pendiente de firma', detail: '', searchType: 'UNAUTHORIZED' },
  { value: 'LOCKED', label: 'Bloqueada', detail: '', searchType: 'UNAUTHORIZED' },
  { value: 'EXPIRED', label: 'Expirada', detail: '', searchType: 'UNAUTHORIZED' },
] as const satisfies readonly StateFilter[];

/** The same for transfers abroad. One state is always chosen. */
export const STATE_FILTER_EXTERNAL = [
  { value: 'TO_PROCESS', label: 'Enviada al banco', detail: '', searchType: 'AUTHORIZED' },
  { value: 'PROCESSED', label: 'Procesada', detail: '', searchType: 'AUTHORIZED' },
  { value: 'REJECTED', label: 'Rechazada', detail: '', searchType: 'AUTHORIZED' },
  { value: 'PENDING_OF_SIGNATURES', label: 'Pendiente de firma', detail: '', searchType: 'UNAUTHORIZED' },
  { value: 'LOCKED', label: 'Bloqueada', detail: '', searchType: 'UNAUTHORIZED' },
  { value: 'EXPIRED', label: 'Expirada', detail: '', searchType: 'UNAUTHORIZED' },
] as const satisfies readonly StateFilter[];

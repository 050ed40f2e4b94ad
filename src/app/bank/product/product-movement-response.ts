import { ValidateHelper } from '@shared/helpers/validate.helper';

type Loose<Members extends string> = Readonly<Partial<Record<Members, string | number | null>>>;

/** A movement in the bank's answer. Any member may be missing. */
export type MovementSource = Loose<
  | 'operationDate'
  | 'processDate'
  | 'operationNumber'
  | 'title'
  | 'description'
  | 'channel'
  | 'amount'
  | 'contableBalance'
  | 'type'
> & { readonly currency?: Loose<'code' | 'symbol'> | null };

export const MovementDetail = {
  createFromObject: (source: MovementSource) => ({
    operationDate: ValidateHelper.toString(source.operationDate),
    processDate: ValidateHelper.toString(source.processDate),
    operationNumber: ValidateHelper.toString(source.operationNumber, '-'),
    title: ValidateHelper.toString(source.title, '-'),
    description: ValidateHelper.toString(source.description, '-'),
    channel: ValidateHelper.toString(source.channel, '-'),
    currency: source.currency?.symbol
      ? { code: ValidateHelper.toNumber(source.currency.code), symbol: ValidateHelper.toString(source.currency.symbol) }
      : null,
    /** Negative for outgoing money. Null when the bank has left it out. */
    amount: source.amount == null ? null : ValidateHelper.toNumber(source.amount, 0),
    contableBalance: ValidateHelper.toNumber(source.contableBalance, 0),
    type: ValidateHelper.toNumber(source.type),
  }),
  createFromObjects: (sources: readonly MovementSource[] | null | undefined) =>
    ValidateHelper.toArray(sources).map(MovementDetail.createFromObject),
};
export type MovementDetail = ReturnType<typeof MovementDetail.createFromObject>;

interface MovementPage {
  readonly movements?: readonly MovementSource[] | null;
  readonly pagination?: unknown;
}

export const ProductMovementResponse = {
  createFromObject: ({ data }: { readonly data?: MovementPage | null }) => ({
    data: data ? { movements: MovementDetail.createFromObjects(data.movements), pagination: data.pagination } : null,
  }),
};
export type ProductMovementResponse = ReturnType<typeof ProductMovementResponse.createFromObject>;

import type { SavedOperation } from '@bank/operation';
import type { ExchangeForm } from '../exchange-form';

/** An exchange with the bank's answer, for its receipt. */
export type SentExchange = ExchangeForm & { readonly saved: SavedOperation };

import type { SendType } from '@shared/tables/transfer-types.constants';
import type { TransferToSave } from './save-transfer-request';

/**
 * A domestic transfer as its confirmation, its receipt and their sheets show it. What a kind of transfer has no use for is
 * an empty text. Once it is saved, the bank's numbers join it on its way to the receipt.
 */
export interface TransferConfirmationData extends Omit<TransferToSave, 'password' | 'token' | 'tokenType'> {
  readonly transferType: 'THIRD' | 'OWN';
  readonly transactionType: 'OWN' | 'QNO' | 'OTHER';
  /** Ways to another bank. */
  readonly sendtype: SendType | '';
  readonly intermediary: string;
  /** When the money arrives, in words. */
  readonly deliverySchedule: string;

  readonly companyName: string;
  readonly aliasChargeAccount: string;
  readonly chargeAccountName: string;
  readonly chargeAccount: string;

  /** The company that owns the destination account, or the other bank. */
  readonly nameDestinyAccount: string;
  readonly aliasDestinyAccount: string;
  readonly destinyAccountName: string;
  readonly destinyAccount: string;

  readonly symbolAmount: string;
  /** Currency of `total`, for an exchange at a reserved rate. */
  readonly symbolTotal?: string;
  readonly symbolCom: string;
  /** As the bank tells it: "0.00" and 0 are both free of charge. */
  readonly commission: number | string | null;

  readonly reqNumber?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly opDateTime?: string;
  readonly opNumber?: string;
}

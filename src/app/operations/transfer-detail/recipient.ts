import type { OtherBankBeneficiary } from '@bank/transfer/other-bank';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import { filled } from './detail-text';

type Recipient = Pick<TransferConfirmationData, 'transactionType' | 'beneficiaryName' | 'beneficiaryDocumentNumber'>;

/**
 * Name and document of a recipient, before the transfer is sent. `found` is what the clearing house knows. "0" stands
 * for a value that is not given.
 */
export function recipientOf(
  { transactionType, beneficiaryName, beneficiaryDocumentNumber }: Recipient,
  found: OtherBankBeneficiary | undefined,
): readonly string[] {
  const isOther = transactionType === TRANSACTION_TYPES.otherBanks.code;
  return filled(
    beneficiaryName !== '0' && (found?.beneficiaryName || beneficiaryName),
    isOther && beneficiaryDocumentNumber !== '0' && (found?.beneficiaryDocumentNumber || beneficiaryDocumentNumber),
  );
}

/*
 * Turns a frequent transfer's record and the type of its destination into the short form that the
 * session's data service holds.
 */
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import type { PickedFrequent } from '@session/data.service';
import type { GivenSteps } from '../transfer-navigation.service';

/** A frequent transfer to a third party, as `DataService` tells of it. */
export function pickedFrequent(
  { destinationAccountThird: third, idFrequent, nameFrequent }: FrequentTransfer,
  destination: GivenSteps['thirdTransferType'],
): PickedFrequent {
  // `cci` wins over the account number, and the owner goes along only with a `cci`.
  return {
    beneficiaryName: third?.beneficiaryName,
    accountNumber: third?.cci || third?.accountNumber || undefined,
    destination,
    documentNumber: third?.documentNumber,
    documentType: third?.documentType,
    ...(third?.cci && { owner: third.owner }),
    idFrequent,
    nameFrequent,
    isFrequent: true,
  };
}

/*
 * Checks that confirmation data is complete even if only the kind of transfer is known.
 */
import { TransferConfirmationData } from './transfer-confirmation-data';

it('has every member, also when a step has stored nothing', () => {
  // `owner` starts as true in `commonData`; `toOtherBank` overrides it.
  expect(TransferConfirmationData.createObject({ transferType: 'THIRD', thirdTransferType: 'OTHER' })).toMatchObject({
    transferTypeSaved: 'OTHER',
    transactionType: 'OTHER',
    chargeAccount: '',
    amount: 0,
    total: 0,
    description: '-',
    owner: false,
    beneficiaryDocumentType: '',
    reqNumber: 0,
  });
});

import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';

const {
  transferAbroadAmount,
  transferAbroadConfirmation,
  transferAbroadFormHome,
  transferAbroadFormCompany,
  transferAbroadFormBeneficiary,
  transferAbroadFormRecipient,
  history,
} = transferAbroadRoutesConst;

export const transferAbroadRoutes: Routes = [
  {
    path: transferAbroadAmount.path,
    loadComponent: () =>
      import('./amount/transfer-abroad-amount.page').then(({ TransferAbroadAmountPage }) => TransferAbroadAmountPage),
  },
  {
    path: transferAbroadConfirmation.path,
    loadComponent: withReceipt(
      () =>
        import('./confirmation/transfer-abroad-confirmation.page').then(
          ({ TransferAbroadConfirmationPage }) => TransferAbroadConfirmationPage,
        ),
      () => import('./receipt/transfer-abroad-constancy.page'),
    ),
  },
  {
    path: transferAbroadFormHome.path,
    loadComponent: () =>
      import('./form-home/transfer-abroad-form-home.page').then(
        ({ TransferAbroadFormHomePage }) => TransferAbroadFormHomePage,
      ),
  },
  {
    path: transferAbroadFormCompany.path,
    loadComponent: () =>
      import('./form-company/transfer-abroad-form-company.page').then(
        ({ TransferAbroadFormCompanyPage }) => TransferAbroadFormCompanyPage,
      ),
  },
  {
    path: transferAbroadFormBeneficiary.path,
    loadComponent: () =>
      import('./form-beneficiary/transfer-abroad-form-beneficiary.page').then(
        ({ TransferAbroadFormBeneficiaryPage }) => TransferAbroadFormBeneficiaryPage,
      ),
  },
  {
    path: transferAbroadFormRecipient.path,
    loadComponent: () =>
      import('./form-recipient/transfer-abroad-form-recipient.page').then(
        ({ TransferAbroadFormRecipientPage }) => TransferAbroadFormRecipientPage,
      ),
  },
  {
    path: history.path,
    loadComponent: () =>
      import('./history/transfer-abroad-history.page').then(
        ({ TransferAbroadHistoryPage }) => TransferAbroadHistoryPage,
      ),
  },
];

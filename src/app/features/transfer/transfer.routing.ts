import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';

const { home, destination, sendTypeTin, amountTin, amountCam, confirmationTin, confirmationCam, history } =
  transferRoutesConst;

/** The steps of a transfer within the country. Their addresses start with "transfer/" and the type of transfer. */
export const transferRouting: Routes = [
  { path: '', pathMatch: 'full', redirectTo: `/${home.fullPath}` },
  {
    path: home.path,
    loadComponent: () => import('./transfer-home/transfer-home.page').then(({ TransferHomePage }) => TransferHomePage),
  },
  {
    path: destination.path,
    loadComponent: () =>
      import('./transfer-destination/transfer-destination.page').then(
        ({ TransferDestinationPage }) => TransferDestinationPage,
      ),
  },
  {
    path: sendTypeTin.path,
    loadComponent: () =>
      import('./transfer-send-type-tin/transfer-send-type.page').then(
        ({ TransferSendTypePage }) => TransferSendTypePage,
      ),
  },
  {
    path: amountTin.path,
    loadComponent: () =>
      import('./transfer-amount-tin/transfer-amount.page').then(({ TransferAmountPage }) => TransferAmountPage),
  },
  {
    path: amountCam.path,
    loadComponent: () =>
      import('./transfer-amount-cam/transfer-amount.page').then(({ TransferAmountPage }) => TransferAmountPage),
  },
  {
    path: confirmationTin.path,
    loadComponent: withReceipt(
      () =>
        import('./transfer-confirmation-tin/transfer-confirmation.page').then(
          ({ TransferConfirmationPage }) => TransferConfirmationPage,
        ),
      () => import('./receipt/transfer-constancy.page'),
    ),
  },
  {
    path: confirmationCam.path,
    loadComponent: withReceipt(
      () =>
        import('./transfer-confirmation-cam/transfer-confirmation.page').then(
          ({ TransferConfirmationPage }) => TransferConfirmationPage,
        ),
      () => import('./receipt/transfer-constancy.page'),
    ),
  },
  {
    path: history.path,
    loadComponent: () =>
      import('./transfer-history/transfer-history.page').then(({ TransferHistoryPage }) => TransferHistoryPage),
  },
];

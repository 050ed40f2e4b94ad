import type { Route, Routes } from '@angular/router';
import { ERROR_PAGE } from '@features/error/error-page.constants';
import { NavegationGuard } from '@session/navegation.guard';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import type { RouteNode } from '@shared/routes/route-node.model';
import { MainPage } from './main.page';

const { home, operation, authorization, authorizationCam, discover, account, notNetwork, serverError } =
  mainRoutesConst;

/** A page with its title and tab for the frame. */
function framed({ path, data }: RouteNode, loadComponent: Route['loadComponent']): Route {
  return { path, data: { ...data }, canActivate: [NavegationGuard], loadComponent };
}

const pending = (node: RouteNode): Route =>
  framed(node, () => import('@features/pending/pending.page').then(({ PendingPage }) => PendingPage));

/** Pages that don't exist yet. */
const pendingGroup = (group: Readonly<Record<string, string | RouteNode>>): Routes =>
  Object.values(group)
    .filter((node) => typeof node === 'object')
    .map(pending);

/** Has no title or tab of its own: the frame keeps those of the page before. */
const errorPage = () => import('@features/error/error.page').then(({ ErrorPage }) => ErrorPage);

export const mainRoutes: Routes = [
  {
    path: '',
    component: MainPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: home.path },
      framed(home, () => import('./home/home.page').then(({ HomePage }) => HomePage)),
      {
        path: operation.path,
        children: [
          framed(operation.creditPaymentConstancy, () =>
            import('@features/credit-payment/receipt/credit-payment-constancy.page').then(
              ({ CreditPaymentConstancyPage }) => CreditPaymentConstancyPage,
            ),
          ),
          framed(operation.lineTurnConstancy, () =>
            import('@features/line-turn/receipt/line-turn-constancy.page').then(
              ({ LineTurnConstancyPage }) => LineTurnConstancyPage,
            ),
          ),
          ...pendingGroup(operation),
        ],
      },
      pending(authorization),
      pending(authorizationCam),
      framed(account, () => import('./account/account.page').then(({ AccountPage }) => AccountPage)),
      {
        path: discover.path,
        children: [
          { path: '', pathMatch: 'full', redirectTo: discover.discoverList.path },
          framed(discover.offerList, () =>
            import('./discover/offer-list/offer-list.page').then(({ OfferListPage }) => OfferListPage),
          ),
          framed(discover.formGrowth, () =>
            import('./discover/form-growth/form-growth.page').then(({ FormGrowthPage }) => FormGrowthPage),
          ),
          framed(discover.promotionList, () =>
            import('./discover/promotion-list/promotion-list.page').then(({ PromotionListPage }) => PromotionListPage),
          ),
          framed(discover.discoverList, () =>
            import('./discover/discover-list/discover-list.page').then(({ DiscoverListPage }) => DiscoverListPage),
          ),
        ],
      },
      { path: notNetwork.path, data: { ...ERROR_PAGE.notNetwork, framed: true }, loadComponent: errorPage },
      { path: serverError.path, data: { ...ERROR_PAGE.serverError, framed: true }, loadComponent: errorPage },
    ],
  },
];

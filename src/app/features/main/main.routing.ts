import type { Routes } from '@angular/router';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { framed } from './framed.routes';
import { MainPage } from './main.page';
import { operationRoutes } from './operation/operation.routing';

const { home, operation, authorization, authorizationCam, discover, account, notNetwork, serverError } =
  mainRoutesConst;

const inbox = () =>
  import('@features/authorization/inbox/authorization.page').then(({ AuthorizationPage }) => AuthorizationPage);

export const mainRoutes: Routes = [
  {
    path: '',
    component: MainPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: home.path },
      framed(home, () => import('./home/home.page').then(({ HomePage }) => HomePage)),
      { path: operation.path, children: operationRoutes },
      framed(authorization, inbox),
      framed(authorizationCam, inbox),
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
      // The pages for errors have no title or tab of their own: the frame keeps those of the page before.
      {
        path: notNetwork.path,
        data: { framed: true },
        loadComponent: () => import('@features/error/not-network.page').then(({ NotNetworkPage }) => NotNetworkPage),
      },
      {
        path: serverError.path,
        data: { framed: true },
        loadComponent: () => import('@features/error/server-error.page').then(({ ServerErrorPage }) => ServerErrorPage),
      },
    ],
  },
];

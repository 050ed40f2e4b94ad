import type { Routes } from '@angular/router';
import { NavegationGuard } from '@session/navegation.guard';
import { productRoutesConst } from '@shared/routes/product-routes.constants';

const { productList, productDetail, movementList, movementDetail } = productRoutesConst;

export const routes: Routes = [
  {
    path: productList.path,
    data: { title: 'Productos' },
    canActivate: [NavegationGuard],
    loadComponent: () => import('./product-list/product-list.page').then(({ ProductListPage }) => ProductListPage),
  },
  {
    path: productDetail.path,
    data: { title: '' },
    canActivate: [NavegationGuard],
    loadComponent: () =>
      import('./product-detail/product-detail.page').then(({ ProductDetailPage }) => ProductDetailPage),
  },
  {
    path: movementList.path,
    loadComponent: () => import('./movement-list/movement-list.page').then(({ MovementListPage }) => MovementListPage),
  },
  {
    path: movementDetail.path,
    loadComponent: () =>
      import('./movement-detail/movement-detail.page').then(({ MovementDetailPage }) => MovementDetailPage),
  },
];

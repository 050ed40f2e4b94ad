import type { Routes } from '@angular/router';
import { pending } from '@features/pending/pending.routes';
import { NavegationGuard } from '@session/navegation.guard';
import { productRoutesConst } from '@shared/routes/product-routes.constants';

const { productList, productDetail } = productRoutesConst;

export const productRoutes: Routes = [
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
  pending('movement-list'),
  pending('movement-detail'),
];

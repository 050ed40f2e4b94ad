import type { Routes } from '@angular/router';
import { pending } from '@features/pending/pending.routes';
import { NavegationGuard } from '@session/navegation.guard';
import { productRoutesConst } from '@shared/routes/product-routes.constants';

const { productList } = productRoutesConst;

export const productRoutes: Routes = [
  {
    path: productList.path,
    data: { title: 'Productos' },
    canActivate: [NavegationGuard],
    loadComponent: () => import('./product-list/product-list.page').then(({ ProductListPage }) => ProductListPage),
  },
  pending('product-detail'),
  pending('movement-list'),
  pending('movement-detail'),
];

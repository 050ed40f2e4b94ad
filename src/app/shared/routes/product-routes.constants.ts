import type { RouteGroup } from './route-node.model';

/** Products and movements. Replace ":id" by the account's id. */
export const productRoutesConst = {
  path: 'product',
  productList: { path: 'product-list', fullPath: 'product/product-list' },
  productDetail: { path: 'product-detail/:id', fullPath: 'product/product-detail/:id' },
  movementList: { path: 'movement-list', fullPath: 'product/movement-list' },
  movementDetail: { path: 'movement-detail', fullPath: 'product/movement-detail' },
} as const satisfies RouteGroup;

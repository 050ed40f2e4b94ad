import { Injectable } from '@angular/core';
import type { ProductDetail } from '@bank/product/product-detail';
import type { MovementFilter } from '@bank/product/product-movement-request';
import type { MovementDetail } from '@bank/product/product-movement-response';
import type { Chip } from '@operations/history/chips/chips.component';
import {
  MOVEMENT_DATA,
  MOVEMENT_DETAIL,
  MOVEMENT_LIST_ID,
  NAME_ACCOUNT,
  PRODUCT_DATA,
  PRODUCT_DETAIL,
  VALUE_SLIDE,
} from '@phone/storage/storage-keys.constants';
import { FlowData } from '@session/flow-data';
import type { ProductTypeRecord } from '@shared/tables/product-type.constants';

/** State of the movement list when the user opened a movement. It is restored on the way back. */
export interface ListState {
  readonly storageFilter: MovementFilter;
  readonly filterMonth: boolean;
  readonly options: readonly Chip[];
}

interface ShownProduct {
  readonly type: ProductTypeRecord;
  readonly detail: ProductDetail;
  /** Id of the product. */
  readonly accountId: string;
  /** The name that the user has just given. */
  readonly newName: string;
  readonly movement: MovementDetail;
  /** Month of the movement list. */
  readonly month: string;
  readonly listState: ListState;
  /** Address of the page that opened the product. */
  readonly origin: string;
  /** "home" when the home opened the product. */
  readonly originHome: string;
  readonly movementOrigin: string;
}

/** What the pages of a product and its movements share. */
@Injectable({ providedIn: 'root' })
export class ProductData extends FlowData<ShownProduct> {
  protected readonly keys = {
    type: PRODUCT_DATA.productType,
    detail: PRODUCT_DETAIL,
    accountId: MOVEMENT_LIST_ID,
    newName: NAME_ACCOUNT,
    movement: MOVEMENT_DETAIL,
    month: VALUE_SLIDE,
    listState: MOVEMENT_DATA.navigationDetailStorage,
    origin: PRODUCT_DATA.navigation,
    originHome: PRODUCT_DATA.navigationHome,
    movementOrigin: MOVEMENT_DATA.navigation,
  };
}

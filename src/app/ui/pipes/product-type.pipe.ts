import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { PRODUCT_TYPES, ProductTypeRecord } from '@shared/tables/product-type.constants';

/** Name or picture for a kind of product. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'productType' })
export class ProductTypePipe implements PipeTransform {
  transform(value: string | null | undefined, field: 'label' | 'imgCard' | 'imgRounded' = 'label'): string {
    const types: readonly ProductTypeRecord[] = PRODUCT_TYPES;
    return types.find((type) => type.value === value)?.[field] ?? '';
  }
}

/*
 * Narrows inventory entries by the name of their partner product; an entry without such a product
 * drops out as soon as there is a term.
 */
import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { InventoryProducts } from '../classes/orders/assign-order';
import { filterByText } from './filter-by-text';

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'inventoryProductsFilter' })
export class InventoryProductsFilterPipe implements PipeTransform {
  transform(products: readonly InventoryProducts[] | null | undefined, term?: string | null): InventoryProducts[] {
    return filterByText(products, term, ({ partner_product }) => [partner_product?.name]);
  }
}

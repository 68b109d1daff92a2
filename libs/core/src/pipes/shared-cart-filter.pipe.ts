import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { SharedCartSignup } from '../classes/orders/shared-cart';
import { filterByText } from './filter-by-text';

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'sharedCartFilter' })
export class SharedCartFilterPipe implements PipeTransform {
  transform(signups: readonly SharedCartSignup[] | null | undefined, term?: string | null): SharedCartSignup[] {
    return filterByText(signups, term, ({ first_name, last_name }) => [first_name, last_name]);
  }
}

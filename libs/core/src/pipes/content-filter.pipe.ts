/*
 * Narrows a list to the items whose name contains the term; a missing list gives an empty one, a
 * missing term keeps all.
 */
import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { filterByText } from './filter-by-text';

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'contentFilter' })
export class ContentFilterPipe implements PipeTransform {
  transform<T extends { name?: string | null }>(contents: readonly T[] | null | undefined, term?: string | null): T[] {
    return filterByText(contents, term, ({ name }) => [name]);
  }
}

import { Directive, ElementRef, inject, input } from '@angular/core';
import { Sort } from '../constants/sort';

/** Sorts a list at a tap, by what its host's "data-" attributes say, and the other way round at the next. */
@Directive({ selector: '[appSort]', host: { '(click)': 'sort()' } })
export class SortDirective<T extends object> {
  private readonly dataset = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.dataset;

  /** Sorted in place, so it has to be the host's own. */
  readonly appSort = input<T[]>([]);

  protected sort(): void {
    const { property = '', order = '', type } = this.dataset;
    this.appSort().sort(new Sort().startSort(property, order, type));
    this.dataset['order'] = order === 'desc' ? 'asc' : 'desc';
  }
}

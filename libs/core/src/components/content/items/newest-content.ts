import { Signal, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Content } from '../../../classes/content/content';
import { selectEntitiesContent } from '../../../store/selectors/contents.selectors';

/** The item that a modal was opened with, as the store holds it now; the opener's while the store has none. */
export function newestContent<T extends Content | undefined>(given: () => T): Signal<T | Content> {
  const entities = inject(Store).selectSignal(selectEntitiesContent);
  return computed(() => entities()[given()?.key ?? ''] ?? given());
}

import { Signal, computed, inject, linkedSignal } from '@angular/core';
import { Dictionary } from '@ngrx/entity';
import { Store } from '@ngrx/store';

/**
 * A record that a modal was opened with, as the store holds it now: what is shown and decided goes by that one. The
 * opener's counts only while the store has none.
 */
export function newestRecord<T extends { id: string } | undefined>(
  selectEntities: (state: object) => Dictionary<NonNullable<T>>,
  given: () => T,
): Signal<T> {
  const entities = inject(Store).selectSignal(selectEntities);
  return computed(() => {
    const record = given();
    return (record && entities()[record.id]) ?? record;
  });
}

/** Whether a record has been deleted since the modal opened. One that the store never had, as in the tutorial, has not. */
export function isDeleted<T extends { id: string }>(
  selectEntities: (state: object) => Dictionary<T>,
  given: () => T | null | undefined,
): Signal<boolean> {
  const entities = inject(Store).selectSignal(selectEntities);
  const isStored = computed(() => !!entities()[given()?.id ?? '']);
  const wasStored = linkedSignal<boolean, boolean>({
    source: isStored,
    computation: (stored, before) => stored || !!before?.value,
  });
  return computed(() => wasStored() && !isStored());
}

import { effect, untracked } from '@angular/core';
import { Dictionary } from '@ngrx/entity';
import { isDeleted } from '@marlo/core/components/common/newest-record';

/** Closes a modal once its record has been deleted, on whichever device. Call it where `inject` works. */
export function closeWithRecord<T extends { id: string }>(
  selectEntities: (state: object) => Dictionary<T>,
  given: () => T | undefined,
  close: () => void,
): void {
  const isGone = isDeleted(selectEntities, given);
  effect(() => {
    if (isGone()) {
      untracked(close);
    }
  });
}

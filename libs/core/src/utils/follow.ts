import { DestroyRef, Signal, computed, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Observable, ReplaySubject, takeUntil } from 'rxjs';

/**
 * The newest value of the stream that belongs to a key, such as an input's id. Unlike with `toObservable`, what the
 * store gives at once is there for the first picture. Call it where `inject` works.
 *
 *     readonly contact = follow(this.contactId, id => this.tasksQuery.getContact(id));
 */
export function follow<K, T>(key: () => K, streamOf: (key: K) => Observable<T>): Signal<T | undefined> {
  let replaced = new ReplaySubject<void>(1);
  let isDestroyed = false;
  inject(DestroyRef).onDestroy(() => {
    isDestroyed = true;
    replaced.next();
  });

  const currentKey = computed(key);
  const values = computed(() => {
    const current = currentKey();
    return untracked(() => {
      if (!isDestroyed) {
        replaced.next();
        replaced = new ReplaySubject<void>(1);
      }
      return toSignal(streamOf(current).pipe(takeUntil(replaced)), { manualCleanup: true });
    });
  });
  return computed(() => values()());
}

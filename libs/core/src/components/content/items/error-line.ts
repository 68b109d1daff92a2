import { DestroyRef, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { errorNotice } from '../../../store/error-notice';

/** Where a modal tells of a failed save; by a notice once it has been closed. Create it where `inject` works. */
export class ErrorLine {
  private readonly destroyRef = inject(DestroyRef);
  private readonly store = inject(Store);
  private readonly shown = signal('');

  /** The text's key; empty while there is none. */
  readonly key = this.shown.asReadonly();

  show(key: string): void {
    if (this.destroyRef.destroyed) {
      this.store.dispatch(errorNotice(key));
    } else {
      this.shown.set(key);
    }
  }

  clear(): void {
    this.shown.set('');
  }
}

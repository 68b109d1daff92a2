import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { StorageSyncActions } from '../storage/storage-sync';

/** Decides when the state is written to the phone. */
@Injectable({ providedIn: 'root' })
export class StorageSyncFacade {
  private readonly store = inject(Store);

  pauseSave(): void {
    this.store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
  }

  resumeSave(): void {
    this.store.dispatch({ type: StorageSyncActions.RESUME_SAVE });
  }

  /** Writes the state once, paused or not. */
  manualSaveState(): void {
    this.store.dispatch({ type: StorageSyncActions.MANUAL_SAVE_STATE });
  }
}

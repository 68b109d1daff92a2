import { Injectable, inject } from '@angular/core';
import { Store, createSelector } from '@ngrx/store';
import { Observable } from 'rxjs';
import { getFeatureFlagsLoaded, selectAllFeatureFlags } from '../selectors/feature-flags.selectors';

@Injectable({ providedIn: 'root' })
export class FeatureFlagsQuery {
  private readonly store = inject(Store);

  /** Null until the flags are in; then on, off, or nothing for a flag that the server did not send. */
  getFeatureFlag$(key: string): Observable<boolean | null | undefined> {
    return this.store.select(
      createSelector(getFeatureFlagsLoaded, selectAllFeatureFlags, (loaded, flags) =>
        loaded ? flags.find(flag => flag.name === key)?.isEnabled : null,
      ),
    );
  }
}

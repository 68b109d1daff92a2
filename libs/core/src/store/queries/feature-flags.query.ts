import { Injectable, inject } from '@angular/core';
import { Store, createSelector } from '@ngrx/store';
import { Observable } from 'rxjs';
import {
  getFeatureFlagsLoaded,
  getFeatureFlagsLoading,
  selectFeatureFlagsEntities,
} from '../selectors/feature-flags.selectors';

@Injectable({ providedIn: 'root' })
export class FeatureFlagsQuery {
  private readonly store = inject(Store);

  readonly featureFlags$ = this.store.select(selectFeatureFlagsEntities);
  readonly featureFlagsLoaded$ = this.store.select(getFeatureFlagsLoaded);
  readonly featureFlagsLoading$ = this.store.select(getFeatureFlagsLoading);

  /** Null until the flags are in; then on, off, or nothing for a flag that the server did not send. */
  getFeatureFlag$(name: string): Observable<boolean | null | undefined> {
    return this.store.select(
      createSelector(getFeatureFlagsLoaded, selectFeatureFlagsEntities, (loaded, flags) =>
        loaded ? Object.values(flags).find(flag => flag?.name === name)?.isEnabled : null,
      ),
    );
  }
}

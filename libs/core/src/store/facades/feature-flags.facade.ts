import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { resultOf } from '../actions/action';
import { LoadAllFeatureFlags, LoadAllFeatureFlagsSuccess } from '../actions/feature-flags.actions';
import { FeatureFlagsQuery } from '../queries/feature-flags.query';
import { selectAllFeatureFlags } from '../selectors/feature-flags.selectors';

@Injectable({ providedIn: 'root' })
export class FeatureFlagsFacade {
  private readonly store = inject(Store);
  private readonly featureFlagsQuery = inject(FeatureFlagsQuery);

  readonly getFeatureFlags$ = this.store.select(selectAllFeatureFlags);
  readonly featureFlagsLoaded$ = this.featureFlagsQuery.featureFlagsLoaded$;
  readonly featureFlagsLoading$ = this.featureFlagsQuery.featureFlagsLoading$;
  readonly loadFeatureFlagsSuccess$ = inject(Actions).pipe(resultOf(LoadAllFeatureFlagsSuccess, 'featureFlags'));

  getFeatureFlag$(featureFlagName: string): Observable<boolean | null | undefined> {
    return this.featureFlagsQuery.getFeatureFlag$(featureFlagName);
  }

  loadFeatureFlags(): void {
    this.store.dispatch(new LoadAllFeatureFlags());
  }
}

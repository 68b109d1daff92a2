/*
 * Fetches the feature flags of the user in one full load; no call for changes is given, so only
 * the all$ stream is kept as an effect.
 */
import { Injectable, inject } from '@angular/core';
import { FeatureFlagsService } from '../../services/session/feature-flags.service';
import { loadEffects } from '../loads/load-effects';
import { featureFlagLoads } from '../reducers/feature-flags.reducer';
import { getFeatureFlagsLoaded } from '../selectors/feature-flags.selectors';

@Injectable()
export class FeatureFlagsEffects {
  private readonly featureFlagsService = inject(FeatureFlagsService);

  readonly loadFeatureFlags$ = loadEffects(featureFlagLoads, {
    // The service takes the pk, not the whole user.
    all: user => this.featureFlagsService.getFeatureFlags(user.pk),
    getLoaded: getFeatureFlagsLoaded,
  }).all$;
}

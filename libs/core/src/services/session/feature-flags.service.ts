import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { FeatureFlag } from '../../classes/user/feature-flag';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { MarloBaseService } from '../rest/marlo-base.service';

interface FlagAnswer {
  results: { id: number; feature_key: string; is_active: boolean; active_date?: string | null }[];
}

@Injectable({ providedIn: 'root' })
export class FeatureFlagsService extends MarloBaseService {
  readonly endPoints = { featureFlags: '/api/v1/{user_pk}/feature-flags' };

  getFeatureFlags(userPk: number): Observable<FeatureFlag[]> {
    return this.http.get<FlagAnswer>(this.url(this.endPoints.featureFlags, { user_pk: userPk })).pipe(
      map(({ results }) =>
        results.map(
          ({ id, feature_key, is_active, active_date }) =>
            new FeatureFlag({
              id,
              name: feature_key,
              isEnabled: is_active,
              turnedOnDate: active_date,
              featureFlagType: feature_key as FeatureFlagType,
            }),
        ),
      ),
      catchError(this.handleError),
    );
  }
}

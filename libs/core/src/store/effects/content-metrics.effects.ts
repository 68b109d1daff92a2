/*
 * Builds a single NgRx effect, the full load that loadEffects returns as all$, which asks
 * ContentService for the content shares of a user; no call for a load since a date is given.
 */
import { Injectable, inject } from '@angular/core';
import { ContentService } from '../../services/content/content.service';
import { loadEffects } from '../loads/load-effects';
import { contentMetricsLoads } from '../reducers/content-metrics.reducer';
import { getContentMetricsLoaded } from '../selectors/content-metrics.selectors';

@Injectable()
export class ContentMetricsEffect {
  private readonly contentService = inject(ContentService);

  readonly loadLatestContentMetrics = loadEffects(contentMetricsLoads, {
    all: user => this.contentService.getContentShares(user),
    getLoaded: getContentMetricsLoaded,
  }).all$;
}

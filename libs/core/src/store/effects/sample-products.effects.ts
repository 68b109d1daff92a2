/*
 * Loads the sample products of the user's partner, either whole or just what changed since the
 * last load.
 */
import { Injectable, inject } from '@angular/core';
import { SampleProductsService } from '../../services/orders/sample-products.service';
import { loadEffects } from '../loads/load-effects';
import { sampleProductLoads } from '../reducers/sample-products.reducer';
import { getSampleProductsLastLoaded, getSampleProductsLoaded } from '../selectors/sample-products.selectors';

@Injectable()
export class SampleProductsEffect {
  private readonly sampleProductsService = inject(SampleProductsService);

  private readonly loads = loadEffects(sampleProductLoads, {
    all: user => this.sampleProductsService.listSampleProducts(user.getPartnerMLM()),
    latest: (user, since) => this.sampleProductsService.listSampleProductsSinceDate(user.getPartnerMLM(), since),
    getLoaded: getSampleProductsLoaded,
    getLastLoaded: getSampleProductsLastLoaded,
  });
  /**
   * Class fields are set in the order they are written, so loads must stay above the three fields
   * that pick its streams, or they would read undefined.
   */
  readonly loadSampleProducts$ = this.loads.all$;
  readonly loadLatestSampleProducts$ = this.loads.latest$;
  readonly loadLatestSampleProductsOrAll = this.loads.latestOrAll$;
}

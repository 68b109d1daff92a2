/*
 * Lets screens ask for the latest content metrics to be loaded; it only dispatches and gives
 * nothing back to await.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { LoadLatestContentMetrics } from '../actions/content-metrics.actions';

@Injectable({ providedIn: 'root' })
export class ContentMetricsFacade {
  private readonly store = inject(Store);

  loadLatestContentMetrics(): void {
    this.store.dispatch(new LoadLatestContentMetrics());
  }
}

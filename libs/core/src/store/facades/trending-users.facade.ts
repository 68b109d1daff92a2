/*
 * Gives the performance screens their series, a loaded flag and the chosen metric. The choice
 * lives in the store, not in a screen: one screen sets it by a dispatch, and others that read the
 * stream see the same choice.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { PerformanceSeries } from '../../services/team/performance-series';
import * as actions from '../actions/trending-users.actions';
import * as selectors from '../selectors/trending-users.selectors';

/** The weekly figures of the user and the team, as the performance screens draw them. */
@Injectable({ providedIn: 'root' })
export class TrendingUsersFacade {
  private readonly store = inject(Store);

  readonly loaded$ = this.store.select(selectors.getTrendingUsersLoaded);
  readonly selectedMetric$ = this.store.select(selectors.getTrendingUsersSelectedMetric);
  readonly getTrendingUsersPerformance$ = this.store.select(selectors.getTrendingUsersPerformance);
  readonly getTeamPerformance$ = this.store.select(selectors.getTeamPerformance);

  getTrendingUsersPerformanceByUserId$(
    userId: selectors.UserId,
    metric?: TrendingUsersMetric,
  ): Observable<PerformanceSeries> {
    // A metric that is left out is passed on as `undefined`, so the selector decides what then
    // applies. The user's ID and the metric travel in one object.
    return this.store.select(selectors.getTrendingUsersPerformanceByUserId({ id: userId, metric }));
  }

  loadLatestTrendingUsersOrAll(): void {
    this.store.dispatch(new actions.LoadLatestTrendingUsersOrAll());
  }

  /**
   * The graph type is the metric itself: what is set here is what `selectedMetric$` shows.
   */
  setSelectedGraphType(graphType: TrendingUsersMetric): void {
    this.store.dispatch(new actions.SetSelectedTrendingUsersMetric(graphType));
  }
}

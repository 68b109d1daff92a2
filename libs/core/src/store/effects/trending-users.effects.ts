import { Injectable, inject } from '@angular/core';
import { map } from 'rxjs';
import { TrendingUsersService } from '../../services/team/trending-users.service';
import { keepUnchanged } from '../loads/keep-unchanged';
import { loadEffects } from '../loads/load-effects';
import { trendingUserLoads } from '../reducers/trending-users.reducer';
import {
  getTrendingUsersLastLoaded,
  getTrendingUsersLoaded,
  selectEntitiesTrendingUsers,
} from '../selectors/trending-users.selectors';

@Injectable()
export class TrendingUsersEffects {
  private readonly trendingUsersService = inject(TrendingUsersService);
  private readonly keepUnchanged = keepUnchanged(selectEntitiesTrendingUsers);

  private readonly loads = loadEffects(trendingUserLoads, {
    all: user => this.trendingUsersService.loadTeamTrendingUsersPaginated(user).pipe(this.keepUnchanged),
    latest: (user, since) =>
      this.trendingUsersService
        .listTeamTrendingUsersSinceDate(user, since)
        .pipe(map(answer => (Array.isArray(answer) ? answer : answer.results))),
    getLoaded: getTrendingUsersLoaded,
    getLastLoaded: getTrendingUsersLastLoaded,
  });
  readonly loadTrendingUsers$ = this.loads.all$;
  readonly loadLatestTrendingUsers$ = this.loads.latest$;
  readonly loadLatestTrendingUsersOrAll$ = this.loads.latestOrAll$;
}

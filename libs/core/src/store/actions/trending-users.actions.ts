/*
 * Defines the messages for loading trending users by week into an NgRx store and for choosing the
 * metric to show. The data fields are called `payload` here, both for the weeks and for the
 * metric. The errors differ in what they store, but `error` can be read from either one. Choosing
 * a metric has no success or error and does not itself ask for a load.
 */
import { Action } from '@ngrx/store';
import { TrendingUserWeek } from '../../classes/reports/trending-user-week';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';

export const LOAD_ALL_TRENDING_USERS = '[TRENDING_USERS] LOAD_ALL_TRENDING_USERS';
export const LOAD_ALL_TRENDING_USERS_SUCCESS = '[TRENDING_USERS] LOAD_ALL_TRENDING_USERS_SUCCESS';
export const LOAD_ALL_TRENDING_USERS_ERROR = '[TRENDING_USERS] LOAD_ALL_TRENDING_USERS_ERROR';
export const LOAD_LATEST_TRENDING_USERS = '[TRENDING_USERS] LOAD_LATEST_TRENDING_USERS';
export const LOAD_LATEST_TRENDING_USERS_SUCCESS = '[TRENDING_USERS] LOAD_LATEST_TRENDING_USERS_SUCCESS';
export const LOAD_LATEST_TRENDING_USERS_ERROR = '[TRENDING_USERS] LOAD_LATEST_TRENDING_USERS_ERROR';
export const LOAD_LATEST_TRENDING_USERS_OR_ALL = '[TRENDING_USERS] LOAD_LATEST_TRENDING_USERS_OR_ALL';
export const SET_SELECTED_TRENDING_USERS_METRIC = '[TRENDING_USERS] SET_SELECTED_TRENDING_USERS_METRIC';

export class LoadAllTrendingUsers implements Action {
  readonly type = LOAD_ALL_TRENDING_USERS;
}

export class LoadAllTrendingUsersSuccess implements Action {
  readonly type = LOAD_ALL_TRENDING_USERS_SUCCESS;
  /**
   * The array holds weeks, not users, so its length is no count of users.
   */
  constructor(
    readonly payload: TrendingUserWeek[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllTrendingUsersError implements Action {
  readonly type = LOAD_ALL_TRENDING_USERS_ERROR;
  constructor(readonly payload: unknown) {}

  /**
   * Lets a reader use `error` on this class as on LoadLatestTrendingUsersError. It is a getter on
   * the prototype, so a spread copy or JSON of the action keeps `payload` but loses `error`.
   */
  get error(): unknown {
    return this.payload;
  }
}

export class LoadLatestTrendingUsers implements Action {
  readonly type = LOAD_LATEST_TRENDING_USERS;
}

export class LoadLatestTrendingUsersSuccess implements Action {
  readonly type = LOAD_LATEST_TRENDING_USERS_SUCCESS;
  constructor(
    readonly payload: TrendingUserWeek[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestTrendingUsersError implements Action {
  readonly type = LOAD_LATEST_TRENDING_USERS_ERROR;
  /**
   * A real field, unlike the getter in LoadAllTrendingUsersError, so it survives a spread copy.
   */
  constructor(readonly error: unknown) {}
}

export class LoadLatestTrendingUsersOrAll implements Action {
  readonly type = LOAD_LATEST_TRENDING_USERS_OR_ALL;
}

export class SetSelectedTrendingUsersMetric implements Action {
  readonly type = SET_SELECTED_TRENDING_USERS_METRIC;
  constructor(readonly payload: TrendingUsersMetric) {}
}

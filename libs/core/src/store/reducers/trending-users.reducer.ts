/*
 * Holds the weekly figures of trending users and the metric chosen for showing them. The figures
 * come in through the shared load handlers; the choice has a handler of its own, which leaves the
 * figures untouched, so changing the metric needs no new load.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { TrendingUserWeek } from '../../classes/reports/trending-user-week';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import * as actions from '../actions/trending-users.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer, on } from '../slice-reducer';

export interface TrendingUsersState extends LoadState<TrendingUserWeek> {
  /** One choice for all performance screens. */
  selectedMetric?: TrendingUsersMetric;
}

export const trendingUsersAdapter = createEntityAdapter<TrendingUserWeek>();

/**
 * selectedMetric is left out here, so readers get undefined until a first choice is made and must
 * bring their own default.
 */
export const initialTrendingUsersState: TrendingUsersState = trendingUsersAdapter.getInitialState(initialLoadState);

export const trendingUserLoads = loadFamily({
  all: actions.LoadAllTrendingUsers,
  allSuccess: actions.LoadAllTrendingUsersSuccess,
  allError: actions.LoadAllTrendingUsersError,
  latest: actions.LoadLatestTrendingUsers,
  latestSuccess: actions.LoadLatestTrendingUsersSuccess,
  latestError: actions.LoadLatestTrendingUsersError,
  latestOrAll: actions.LoadLatestTrendingUsersOrAll,
  // These successes carry their records under payload, not under a name of their own.
  records: ({ payload }) => payload,
});

export const trendingUsersReducer = createSliceReducer(
  initialTrendingUsersState,
  loadHandlers(trendingUserLoads, trendingUsersAdapter),
  on(actions.SetSelectedTrendingUsersMetric, (state: TrendingUsersState, { payload }) => ({
    ...state,
    selectedMetric: payload,
  })),
);

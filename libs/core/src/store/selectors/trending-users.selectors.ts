/*
 * Turns the weekly figures of a team into the series that its graphs draw. Rows are grouped by
 * user, weeksOf takes one user's weeks from that map, and formatTrendingUsers shapes them for a
 * metric. The current user comes from the user selectors, which supply both the key for the lookup
 * and the locale.
 */
import { createSelector } from '@ngrx/store';
import { TrendingUserWeek } from '../../classes/reports/trending-user-week';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { formatTrendingUsers, teamWeeks } from '../../services/team/performance-series';
import { groupBy } from '../../utils/group-by';
import { loadSelectors } from '../loads/load-family';
import {
  TrendingUsersState,
  initialTrendingUsersState,
  trendingUsersAdapter,
} from '../reducers/trending-users.reducer';
import { sliceState } from '../slice-state';
import { getMarloUser } from './user.selectors';

export const getTrendingUsersState = sliceState<TrendingUsersState>('trendingUsers', initialTrendingUsersState);

const selectors = loadSelectors(getTrendingUsersState, trendingUsersAdapter, initialTrendingUsersState);
export const selectTrendingUserIds = selectors.selectIds;
export const selectEntitiesTrendingUsers = selectors.selectEntities;
export const selectAllTrendingUsers = selectors.selectAll;
export const selectTotalTrendingUsers = selectors.selectTotal;
export const getTrendingUsersLoading = selectors.getLoading;
export const getTrendingUsersLoaded = selectors.getLoaded;
export const getTrendingUsersLastLoaded = selectors.getLastLoaded;
export const getTrendingUsersStatus = selectors.getStatus;

export const getTrendingUsersSelectedMetric = createSelector(getTrendingUsersState, state => state.selectedMetric);

/**
 * One shared array, so that users without weeks get the same reference each time and the selectors
 * built on it don't run again.
 */
const NO_WEEKS: readonly TrendingUserWeek[] = [];

/** Every row of a team list draws a graph of its own. */
const getWeeksByUser = createSelector(selectAllTrendingUsers, rows => groupBy(rows, row => row.user_id));

/** The user's language decides how the weeks' dates read. */
const getLocale = createSelector(getMarloUser, user => user?.locale);
const getUserPk = createSelector(getMarloUser, user => user?.pk);

export const getCurrentUserTrendingUsers = createSelector(getWeeksByUser, getUserPk, weeksOf);

/**
 * The locale is an input that the projector leaves out: it is there so that a change of language
 * discards the memoized result and the dates are formatted anew.
 */
export const getTrendingUsersPerformance = createSelector(
  getCurrentUserTrendingUsers,
  getTrendingUsersSelectedMetric,
  getLocale,
  (rows, metric) => formatTrendingUsers(rows, metric ?? TrendingUsersMetric.PET_PPI),
);

/**
 * Works on the ungrouped rows and passes no metric, so a change of the selected metric doesn't
 * recompute it.
 */
export const getTeamPerformance = createSelector(selectAllTrendingUsers, getUserPk, getLocale, (rows, pk) =>
  formatTrendingUsers(teamWeeks(rows, pk)),
);

export const getTrendingUsersByUserId = ({ id }: { id: UserId }) =>
  createSelector(getWeeksByUser, weeks => weeksOf(weeks, id));

/**
 * The caller's metric wins over the selected one, and PPI applies when both are null or undefined.
 */
export const getTrendingUsersPerformanceByUserId = ({ id, metric }: { id: UserId; metric?: TrendingUsersMetric }) =>
  createSelector(getTrendingUsersByUserId({ id }), getTrendingUsersSelectedMetric, getLocale, (rows, selected) =>
    formatTrendingUsers(rows, metric ?? selected ?? TrendingUsersMetric.PPI),
  );

/** A team member who doesn't use the app has none. */
export type UserId = TrendingUserWeek['user_id'] | null | undefined;

/**
 * A missing id, or one without rows, ends in NO_WEEKS. As a function declaration it is hoisted, so
 * the selectors above can use it while the module loads.
 */
function weeksOf(weeks: ReadonlyMap<UserId, TrendingUserWeek[]>, id: UserId): readonly TrendingUserWeek[] {
  return (id && weeks.get(id)) || NO_WEEKS;
}

/*
 * Declares the slices for the firm's business figures, its stats and the trending users, as data
 * that `late-slices.ts` adds to its list. Each entry ties a state key to its reducer and effects,
 * and where needed to what is stored and which actions load it. Only the trending users have an
 * action here for loading the latest.
 */
import { KPISnapshot } from '../../classes/reports/kpi-snapshot';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';
import { TrendingUserWeek } from '../../classes/reports/trending-user-week';
import { LoadLatestTrendingUsersOrAll } from '../actions/trending-users.actions';
import { PartnerBusinessEffect } from '../effects/partner-business.effects';
import { PartnerStatsEffect } from '../effects/partner-stats.effects';
import { TrendingUsersEffects } from '../effects/trending-users.effects';
import { partnerBusinessReducer } from '../reducers/partner-business.reducer';
import { partnerStatsReducer } from '../reducers/partner-stats.reducer';
import { trendingUsersAdapter, trendingUsersReducer } from '../reducers/trending-users.reducer';
import { RecordClass } from '../storage/restore';
import { Slice, storedRecords } from './slice';

/**
 * The stored part of `partnerBusiness` is written out, as it mixes a single record, `metrics`,
 * with a group of records, `kpiCurrent`, each of a class of its own. `partnerStats` names no
 * stored part.
 */
export const businessSlices: readonly Slice[] = [
  // loads when the user's record arrives (`loadFiguresOfFirm$`)
  {
    key: 'partnerBusiness',
    reducer: partnerBusinessReducer,
    stored: {
      fields: ['metrics', 'kpiCurrent'],
      singlekey: 'metrics',
      singleClass: PartnerBusinessMetrics,
      multikey: 'kpiCurrent',
      multiClass: KPISnapshot,
    },
    effects: [PartnerBusinessEffect],
  },
  { key: 'partnerStats', reducer: partnerStatsReducer, effects: [PartnerStatsEffect] },
  {
    key: 'trendingUsers',
    reducer: trendingUsersReducer,
    // the rows are plain objects, which `Object` hands back as they are
    stored: storedRecords(Object as unknown as RecordClass<TrendingUserWeek>, trendingUsersAdapter, 'selectedMetric'),
    effects: [TrendingUsersEffects],
    loads: { latest: () => [new LoadLatestTrendingUsersOrAll()] },
  },
];

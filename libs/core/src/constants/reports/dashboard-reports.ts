/*
 * Defines the reports on team progress, top lists and recognition. Each table passes through
 * defineReport, which turns its lines into column objects and derives the name, the description
 * and the list of shown columns. The tables are evaluated once, when the module loads, so a
 * constant they use has to be declared above them.
 */
import { ColumnLine, HIDDEN, LAST_YEAR, PINNED, defineReport } from './define-report';
import { MONTH, choiceOf, numberOf, yesNoOf } from './report-cells';
import { period } from './report-filters';
import { ReportType } from './report-type';

/** The back end answers with the three counts themselves, not with rows. */
export const TeamProgressSummaryReport = defineReport({
  id: 'team_progress_summary',
  reportType: ReportType.TeamProgressSummary,
  endpoint: 'team/summary',
  columns: [['have_advanced'], ['making_progress'], ['may_not_advance']],
  filterModels: [period()],
});

/**
 * Spreading LAST_YEAR makes the last twelve months the default period and offers six months as
 * well. Sorting by period in descending order puts the latest month on top.
 */
export const TeamPerformanceReport = defineReport({
  id: 'team_performance',
  reportType: ReportType.TeamPerformance,
  endpoint: 'team/performance',
  ...LAST_YEAR,
  defaultReportSort: { colId: 'period', sort: 'desc' },
  columns: [
    ['period', MONTH, PINNED],
    ['total_sv', numberOf('total_sv')],
    ['total_psqv', numberOf('total_psqv')],
    ['total_l1_l2_volume', numberOf('total_l1_l2_volume')],
    ['total_l1_l6_volume', numberOf('total_l1_l6_volume')],
    ['active_consultants'],
  ],
  filterModels: [period()],
});

/**
 * Of these three columns, only name and status are shown at first; psqv can still be chosen. A
 * change here reaches all three reports below, yet they share no column objects, because
 * defineReport builds new ones for each report.
 */
const TOP_LIST: readonly ColumnLine[] = [['name', PINNED], ['status'], ['psqv', HIDDEN]];

/**
 * Differs from the next two only in id, type and endpoint, and like them sets no filters or
 * default sort.
 */
export const TopEnrollersReport = defineReport({
  id: 'top_enrollers',
  reportType: ReportType.TopEnrollers,
  endpoint: 'top_enrollers',
  columns: TOP_LIST,
});

export const TopSellingProductsReport = defineReport({
  id: 'top_selling_products',
  reportType: ReportType.TopSellingProducts,
  endpoint: 'top_selling_products',
  columns: TOP_LIST,
});

export const TotalQualifiedTeamsReport = defineReport({
  id: 'total_qualified_teams',
  reportType: ReportType.TotalQualifiedTeams,
  endpoint: 'total_qualified_teams',
  columns: TOP_LIST,
});

/** For the firm's partner users: how each member wants to be recognised. */
export const RecognitionReport = defineReport({
  id: 'recognition',
  reportType: ReportType.Recognition,
  endpoint: 'recognition-profile',
  description: '',
  columns: [
    ['cid'],
    ['first_name'],
    ['last_name'],
    ['recognition_name'],
    ['picture_absolute_url'],
    ['recognition_opt_in', yesNoOf('recognition_opt_in')],
    ['recognition_share_name', yesNoOf('recognition_share_name')],
    ['recognition_share_image', yesNoOf('recognition_share_image')],
    ['recognition_share_city', yesNoOf('recognition_share_city')],
    ['recognition_share_state', yesNoOf('recognition_share_state')],
    ['recognition_share_country', yesNoOf('recognition_share_country')],
    ['reward_gender', choiceOf('reward_gender', { f: 'female', m: 'male', n: 'no_preference' })],
    // the profile's own codes: "jp", not the app's "ja"
    ['reward_language', choiceOf('reward_language', { en: 'english', es: 'spanish', jp: 'japanese' })],
  ],
});

/*
 * Defines the reports on the consultant programmes and lists them in ProgramVQReports. Their
 * columns mix lines shared with other reports and lines built here by figure and bonus, which look
 * below extra_data.report_columns in the row. The names given to those two helpers are therefore
 * both column fields and keys of the row's data. The filters are put together from the helpers for
 * contacts, periods and dates.
 */
import { translate } from '@jsverse/transloco';
import { Report } from '../../classes/reports/report';
import { valueAt } from '../../classes/reports/report-column';
import { FeatureFlagType } from '../feature-flag-types';
import { CONTACT_ENROLLMENT, CONTACT_LEVEL } from './contact-columns';
import { ColumnLine, HIDDEN, defineReport, header } from './define-report';
import { Cell, FIGURE, numberOf, person } from './report-cells';
import { OF_CONTACT, atLeast, names, period, since } from './report-filters';
import { ReportType } from './report-type';

/**
 * The path under which figure and bonus look up their names, so figure('crp_miles') reads
 * extra_data.report_columns.crp_miles.
 */
const FIGURES = 'extra_data.report_columns';

const NAME: ColumnLine = ['contacts__first_name', person('contact.')];

/**
 * A function rather than a constant: each call makes new filter models, so the reports here do not
 * share them.
 */
const memberFilters = () => [...names(OF_CONTACT), atLeast('level', OF_CONTACT)];

/** One of the programme's own figures; 0 where the row has none. */
const figure = (name: string, ...traits: Cell[]): ColumnLine => [
  name,
  FIGURE,
  { valueGetter: ({ data }) => valueAt(data, `${FIGURES}.${name}`) || 0 },
  ...traits,
];

/** A bonus with the month in which it was earned; empty until then. */
const bonus = (name: string): ColumnLine => [
  `${name}_bonus`,
  {
    valueGetter: ({ data }) => {
      // Amount and month must both be there: 100 and 202403 give "100, 202403", while an amount of
      // 0 or a missing month leaves the cell empty.
      const pair = [valueAt(data, `${FIGURES}.${name}_bonus`), valueAt(data, `${FIGURES}.${name}_period`)];
      return pair.every(Boolean) ? pair.join(', ') : '';
    },
  },
];

const PROGRESS: Cell = {
  headerName: 'progress',
  // Only a missing amount becomes 0. With 12 and the type psqv the text is 12 and the translation
  // of report.field.psqv; without a type the bare amount stands, so an empty row shows "0".
  valueFormatter: ({ data }) => {
    const type = data?.['progress_type'];
    const collected = data?.['progress_collected'] ?? 0;
    return type ? `${collected} ${translate(`report.field.${type}`)}` : `${collected}`;
  },
};

export const WayfarerReport = defineReport({
  id: 'wayfarer',
  reportType: ReportType.Program,
  endpoint: 'wayfarer',
  defaultReportSort: { colId: 'progress_collected', sort: 'desc' },
  columns: [
    NAME,
    ['progress_collected', header('miles'), numberOf('progress_collected')],
    figure('new_consultant_miles'),
    figure('existing_customer_miles'),
    figure('new_customer_miles'),
    figure('crp_miles'),
    figure('build_skill_miles', { featureFlag: FeatureFlagType.showWFRBuildSkillMiles }),
    CONTACT_LEVEL,
  ],
  filterModels: [period(), ...memberFilters()],
});

/**
 * The default sort names the field progress_collected, not the header "progress" under which the
 * column is shown.
 */
export const FastStartReport = defineReport({
  id: 'fast_start',
  reportType: ReportType.Program,
  endpoint: 'fast-start',
  defaultReportSort: { colId: 'progress_collected', sort: 'desc' },
  columns: [
    NAME,
    ['progress_collected', PROGRESS],
    figure('psqv_to_next_benchmark'),
    figure('personal_bonus'),
    figure('matching_bonus'),
    figure('life_month'),
    CONTACT_ENROLLMENT,
    [...CONTACT_LEVEL, HIDDEN],
  ],
  filterModels: [period(), ...memberFilters()],
});

/**
 * Unlike the two reports above, this one has no period filter; it is narrowed by the contact's
 * enrolment date instead.
 */
export const RisingStarReport = defineReport({
  id: 'rising_star',
  reportType: ReportType.Program,
  endpoint: 'rising-star',
  defaultReportSort: { colId: 'contacts__enrollment_date', sort: 'desc' },
  columns: [
    NAME,
    CONTACT_ENROLLMENT,
    bonus('liec_achieve'),
    bonus('liec_hold'),
    bonus('liiec_achieve'),
    bonus('liiec_hold'),
    [...CONTACT_LEVEL, HIDDEN],
  ],
  filterModels: [...memberFilters(), since('enrollment_date', OF_CONTACT)],
});

export const ProgramVQReports: readonly Report[] = [WayfarerReport, FastStartReport, RisingStarReport];

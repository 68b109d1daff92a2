/*
 * Defines the reports on a user's own performance, customers, cancellations and solution tool
 * results. Each is a table of columns and filters that defineReport turns into a Report, deriving
 * the shown columns from the table unless gridColumns is given. Cell helpers decide how a value is
 * read and displayed, while the filter helpers are listed separately, so a new column does not
 * bring a filter with it.
 */
import { valueAt } from '../../classes/reports/report-column';
import { CellRenderer } from './cell-renderer';
import { ADDRESS } from './contact-columns';
import { HIDDEN, LAST_YEAR, PINNED, UNSORTABLE, defineReport } from './define-report';
import {
  Cell,
  EMAIL,
  ENROLLER,
  FIGURE,
  MONTH,
  PHONE,
  dateOf,
  numberOf,
  person,
  placeOf,
  valueOf,
} from './report-cells';
import { OF_CONTACT, atLeast, contains, names, period, since } from './report-filters';
import { ReportType } from './report-type';

/**
 * Nine of the ten columns are shown at first; lv_ec_legs waits in the column choice.
 */
export const PersonalPerformanceReport = defineReport({
  id: 'personal_performance',
  reportType: ReportType.PersonalPerformance,
  endpoint: 'performance',
  ...LAST_YEAR,
  defaultReportSort: { colId: 'period', sort: 'desc' },
  columns: [
    ['period', MONTH, PINNED],
    ['sv', numberOf('sv')],
    ['psqv', numberOf('psqv')],
    ['paid_as_title'],
    ['ec_legs', FIGURE],
    ['lv_ec_legs', FIGURE, HIDDEN],
    ['l1_l2_volume', numberOf('l1_l2_volume')],
    ['l1_l6_volume', numberOf('l1_l6_volume')],
    ['new_customers', FIGURE],
    ['new_consultants', FIGURE],
  ],
  filterModels: [period(), atLeast('sv'), atLeast('psqv')],
});

/**
 * The view puts email before phone and level last, unlike the columns, so it has its own list; a
 * column added below stays out of the first view until it is named there too. The text filters are
 * made through an arrow function because map also passes the index, which contains would otherwise
 * receive as its second argument.
 */
export const CustomersReport = defineReport({
  id: 'customers',
  reportType: ReportType.Customers,
  endpoint: 'customers',
  gridColumns: [
    'first_name',
    'email',
    'phone',
    'enroller_name',
    'address1',
    'city',
    'region',
    'country',
    'postal',
    'level',
  ],
  columns: [
    ['first_name', person()],
    ['level', FIGURE],
    ['phone', PHONE],
    ['email', EMAIL],
    ['enroller_name', valueOf('partner_data.enroller_name'), ENROLLER],
    ...ADDRESS,
  ],
  filterModels: [
    ...names(),
    atLeast('level'),
    ...['phone', 'email', 'enroller_name', 'address1', 'postal', 'city', 'region', 'country'].map(field =>
      contains(field),
    ),
  ],
});

/**
 * Ascending order puts the earliest cancellation first. No period filter is set; the three date
 * filters narrow the rows instead.
 */
export const PCCancellationsReport = defineReport({
  id: 'pc_cancellations',
  reportType: ReportType.PCCancellations,
  endpoint: 'pc-cancellations',
  defaultReportSort: { colId: 'cancellation_date', sort: 'asc' },
  columns: [
    ['first_name', person()],
    ['cancellation_date', dateOf('cancellation_date')],
    ['enrollment_date', dateOf('enrollment_date')],
    ['prior_pc_perks_date', dateOf('prior_pc_perks_date')],
    ['prior_qv', FIGURE],
    ['country', placeOf('country')],
  ],
  filterModels: [
    ...names(),
    since('cancellation_date', { filterTab: false }),
    since('enrollment_date'),
    since('prior_pc_perks_date'),
    atLeast('prior_qv'),
    contains('country'),
  ],
});

/** The grid lists the products; an export names them in one text. */
const RECOMMENDED_PRODUCTS: Cell = {
  cellRenderer: CellRenderer.Products,
  valueFormatter: ({ data }) => {
    // The optional chaining covers a row without data, which then counts as having no products.
    const products = data?.['product_recommendations'];
    // Products named A and B give "A, B". Anything that is not an array, null included, gives an
    // empty text instead of an error.
    return Array.isArray(products) ? products.map(product => valueAt(product, 'name')).join(', ') : '';
  },
};

/**
 * Sorts by start date with the latest first. UNSORTABLE replaces the sortable default that
 * defineReport sets, so the product lists offer no sorting.
 */
export const SolutionToolReport = defineReport({
  id: 'solution_tool',
  reportType: ReportType.SolutionTool,
  endpoint: 'solution-tool-results',
  defaultReportSort: { colId: 'date_started', sort: 'desc' },
  gridRowHeight: 120,
  columns: [
    ['contacts__first_name', person('contact.')],
    ['date_started', dateOf('date_started')],
    ['date_completed', dateOf('date_completed')],
    ['product_recommendations', RECOMMENDED_PRODUCTS, UNSORTABLE],
  ],
  filterModels: [...names(OF_CONTACT), since('date_started'), since('date_completed')],
});

/*
 * Defines the order and autoship reports from column groups and filter lists that several of them
 * share. A column line is read from left to right and its traits are merged by defineReport, so a
 * later trait replaces an earlier one with the same property. Month-bound order reports come
 * first, sorted from the newest; autoship reports follow, sorted the other way and without a
 * period filter. The shared constants must stay above the reports that use them, because
 * everything is evaluated while the module loads.
 */
import { valueAt } from '../../classes/reports/report-column';
import { ReportSort } from '../../classes/reports/report';
import {
  createOrderStatusOptions,
  createOrderTypeOptions,
  numberComparator,
} from '../../classes/reports/report-formats';
import { CellRenderer, CellRendererParams } from './cell-renderer';
import { CONTACT_COUNTRY, CONTACT_ENROLLMENT, CONTACT_LEVEL } from './contact-columns';
import { ColumnLine, HIDDEN, UNSORTABLE, defineReport, header } from './define-report';
import {
  AMOUNT,
  AUTOSHIP_ORDER_STATUS,
  Cell,
  EMPTY,
  FIGURE,
  ORDER_STATUS,
  ORDER_TYPE,
  SPONSOR,
  dateOf,
  nameOf,
  numberOf,
  person,
  valueOf,
  yesOrNo,
} from './report-cells';
import { OF_CONTACT, atLeast, contains, names, oneOf, period, since } from './report-filters';
import { ReportType } from './report-type';

const NEWEST_FIRST: ReportSort = { colId: 'order_date', sort: 'desc' };

/**
 * For "member" the first source is data?.member?.first_name. The local names are separate sources,
 * so a renderer can tell the two spellings apart.
 */
const namesAt = (holder: string): CellRendererParams => ({
  firstNameSource: `data?.${holder}?.first_name`,
  lastNameSource: `data?.${holder}?.last_name`,
  localFirstNameSource: `data?.${holder}?.local_first_name`,
  localLastNameSource: `data?.${holder}?.local_last_name`,
});
/**
 * Email and phone come from the raw partner data of the order, not from the member or sponsor that
 * supplies the names.
 */
const ORDER_CONTACT_SOURCES: CellRendererParams = {
  emailSource: 'data?.partner_data?.raw_data?.email',
  phoneSource: 'data?.partner_data?.raw_data?.billingTelephone',
};

/** Opens the order's details. */
const actions = (cellRendererParams: CellRendererParams): ColumnLine => [
  'actions',
  EMPTY,
  UNSORTABLE,
  { cellRenderer: CellRenderer.OrderAction, cellRendererParams },
];

/**
 * The order renderer is placed after person, so it wins over any renderer that person sets.
 */
const BUYER: ColumnLine = ['contacts__first_name', person('contact.'), { cellRenderer: CellRenderer.OrderName }];
const VOLUME = numberOf('partner_data.raw_data.qv');
/**
 * The value is read from the partner mappings rather than from the field order_number, and sorting
 * is off.
 */
const ORDER_NUMBER: ColumnLine = ['order_number', valueOf('partner_data.mappings.orderNumber'), UNSORTABLE];
/**
 * The qvName "sv" goes with the sv header that both reports using this line give to their qv
 * column.
 */
const OWN_ORDER_ACTIONS = actions({ ...namesAt('member'), ...ORDER_CONTACT_SOURCES, qvName: 'sv' });
/**
 * The currency can be chosen, but stays out of the first view.
 */
const ORDER_FACTS: readonly ColumnLine[] = [
  ORDER_NUMBER,
  ['order_date', dateOf('order_date')],
  ['order_type', ORDER_TYPE],
  ['status', ORDER_STATUS],
  ['total', AMOUNT],
  ['total_currency', HIDDEN],
];

/** Whoever filters by the order's date looks beyond the month. */
const MONTH_UNLESS_DATED = period({ overriddenBy: 'order_date' });
/**
 * A function, because the type and status choices depend on whether autoships are meant; the date
 * filter is the same in both cases.
 */
const orderFilters = (isAutoship = false) => [
  since('order_date'),
  oneOf('order_type', createOrderTypeOptions(isAutoship)),
  oneOf('status', createOrderStatusOptions(isAutoship)),
];
const AMOUNT_FILTERS = [atLeast('total'), contains('total_currency'), atLeast('qv')];
/**
 * Both retail reports receive this same array, so it should not be changed in place for one of
 * them.
 */
const RETAIL_FILTERS = [MONTH_UNLESS_DATED, ...names(), ...orderFilters(), ...AMOUNT_FILTERS];

/**
 * The id stays "orders" while the texts come from report.name.pc_orders and
 * report.description.pc_orders. Contact filters take OF_CONTACT, whereas the order's own fields,
 * such as qv, do not.
 */
export const OrdersReport = defineReport({
  id: 'orders',
  reportType: ReportType.Orders,
  endpoint: 'orders',
  texts: 'pc_orders',
  defaultReportSort: NEWEST_FIRST,
  columns: [
    BUYER,
    ['qv', VOLUME, { comparator: numberComparator }],
    ORDER_NUMBER,
    ['order_date', dateOf('order_date')],
    ['order_type', ORDER_TYPE],
    ['status', AUTOSHIP_ORDER_STATUS],
    CONTACT_ENROLLMENT,
    CONTACT_COUNTRY,
    CONTACT_LEVEL,
  ],
  filterModels: [
    MONTH_UNLESS_DATED,
    ...names(OF_CONTACT),
    atLeast('level', OF_CONTACT),
    ...orderFilters(),
    since('enrollment_date', OF_CONTACT),
    atLeast('qv'),
    contains('country', OF_CONTACT),
  ],
});

/**
 * Uses a plain period filter, since there is no order date filter that could override it. The
 * roll_around text is worked out from the contact, not from the column's own field, and a missing
 * value counts as no.
 */
export const PSQVReport = defineReport({
  id: 'psqv',
  reportType: ReportType.PSQV,
  endpoint: 'psqv',
  defaultReportSort: NEWEST_FIRST,
  columns: [
    BUYER,
    actions({
      firstNameSource: 'data?.contact?.first_name',
      lastNameSource: 'data?.contact?.last_name',
      qvName: 'psqv',
    }),
    ['qv', header('psqv'), numberOf('qv')],
    ['total', AMOUNT],
    ['order_type', ORDER_TYPE],
    ['order_number'],
    ['status', AUTOSHIP_ORDER_STATUS],
    ['order_date', dateOf('order_date')],
    ['roll_around', { valueFormatter: ({ data }) => yesOrNo(!!valueAt(data, 'contact.roll_around')) }, UNSORTABLE],
    ['contacts__region', header('region'), valueOf('contact.region')],
    CONTACT_COUNTRY,
  ],
  filterModels: [period(), ...names(OF_CONTACT)],
});

/**
 * The id contains hyphens but the text keys use underscores, hence the separate texts value. The
 * cellRendererParams from namesAt replace those of person as a whole, since traits are merged only
 * one level deep.
 */
export const EnrolledRetailOrdersReport = defineReport({
  id: 'enrolled-retail-orders',
  reportType: ReportType.EnrolledRetailOrders,
  endpoint: 'enrolled-retail-orders',
  texts: 'enrolled_retail_orders',
  defaultReportSort: NEWEST_FIRST,
  columns: [
    ['first_name', person('sponsor.'), { cellRendererParams: namesAt('sponsor') }],
    ['qv', VOLUME],
    actions({ ...namesAt('sponsor'), ...ORDER_CONTACT_SOURCES, hidePersonalInfo: true }),
    ...ORDER_FACTS,
  ],
  filterModels: RETAIL_FILTERS,
});

/**
 * Lists no buyer, so the name filters of the retail reports are left out as well.
 */
export const PersonalOrdersReport = defineReport({
  id: 'personal_orders',
  reportType: ReportType.PersonalOrders,
  endpoint: 'personal-orders',
  defaultReportSort: NEWEST_FIRST,
  columns: [OWN_ORDER_ACTIONS, ['qv', header('sv'), VOLUME], ...ORDER_FACTS],
  filterModels: [MONTH_UNLESS_DATED, ...orderFilters(), ...AMOUNT_FILTERS],
});

/**
 * The explicit gridColumns win over the derived list because defineReport spreads them last.
 * Without them qv would come at the end, after total; here it is second. A new column must be
 * added to both lists to be shown at first.
 */
export const PersonalRetailOrdersReport = defineReport({
  id: 'personal_retail_orders',
  reportType: ReportType.PersonalRetailOrders,
  endpoint: 'personal-retail-orders',
  defaultReportSort: NEWEST_FIRST,
  gridColumns: ['first_name', 'qv', 'actions', 'order_number', 'order_date', 'order_type', 'status', 'total'],
  columns: [
    ['first_name', person('member.'), { cellRendererParams: namesAt('member') }],
    OWN_ORDER_ACTIONS,
    ...ORDER_FACTS,
    ['qv', header('sv'), VOLUME],
  ],
  filterModels: RETAIL_FILTERS,
});

// Autoships lie ahead: the next one comes first, and no month limits them.

const NEXT_FIRST: ReportSort = { colId: 'order_date', sort: 'asc' };
const AUTOSHIP_VOLUME = 'partner_data.raw_data.autoshipInfo.qv';
/**
 * The || turns a missing volume, and also the number 0, into an empty text. A "0" sent as text is
 * kept, as a non-empty string is truthy.
 */
const AUTOSHIP_VOLUME_AS_SENT: Cell = { ...FIGURE, valueGetter: ({ data }) => valueAt(data, AUTOSHIP_VOLUME) || '' };
const AUTOSHIP_FACTS: readonly ColumnLine[] = [
  ['order_date', dateOf('order_date')],
  ['total', AMOUNT],
  ['status', AUTOSHIP_ORDER_STATUS],
  ['order_type', ORDER_TYPE, HIDDEN],
  CONTACT_COUNTRY,
];
/**
 * Passing true selects the autoship choices for type and status.
 */
const AUTOSHIP_FILTERS = [...names(OF_CONTACT), ...orderFilters(true), atLeast('qv'), contains('country', OF_CONTACT)];

export const ConsultantAutoshipsReport = defineReport({
  id: 'consultant_autoships',
  reportType: ReportType.ConsultantAutoships,
  endpoint: 'consultant-autoships',
  defaultReportSort: NEXT_FIRST,
  columns: [BUYER, ['qv', numberOf(AUTOSHIP_VOLUME)], ...AUTOSHIP_FACTS, CONTACT_LEVEL],
  filterModels: [...AUTOSHIP_FILTERS, atLeast('level', OF_CONTACT)],
});

/**
 * Shows the enrolment date where the other two autoship reports show the level, and so has no
 * level filter.
 */
export const PCAutoshipsReport = defineReport({
  id: 'pc_autoships',
  reportType: ReportType.PCAutoships,
  endpoint: 'pc-autoships',
  defaultReportSort: NEXT_FIRST,
  columns: [BUYER, ['qv', AUTOSHIP_VOLUME_AS_SENT], ...AUTOSHIP_FACTS, CONTACT_ENROLLMENT],
  filterModels: AUTOSHIP_FILTERS,
});

/**
 * Adds the sponsor to the consultant report's columns. The sponsor_name filter goes without
 * OF_CONTACT, although the name itself is read below contact.partner_data.
 */
export const PCAutoshipsL1L3Report = defineReport({
  id: 'pc_autoships_l1_l3',
  reportType: ReportType.PCAutoshipsL1L3,
  endpoint: 'pc-autoships-l1-l3',
  defaultReportSort: NEXT_FIRST,
  columns: [
    BUYER,
    ['qv', numberOf(AUTOSHIP_VOLUME)],
    ...AUTOSHIP_FACTS,
    CONTACT_LEVEL,
    ['sponsor_name', nameOf('contact.partner_data.sponsor_'), SPONSOR],
  ],
  filterModels: [...AUTOSHIP_FILTERS, atLeast('level', OF_CONTACT), contains('sponsor_name')],
});

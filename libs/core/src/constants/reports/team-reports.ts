/*
 * Defines the reports on the members of a consultant's team. Most rows hold a member's figures
 * with the person nested under contact, so they share the MEMBER column and filter on the
 * contact's fields through OF_CONTACT. Where an endpoint has its own names or returns contacts
 * directly, the report spells out its paths and filters itself. MEMBER_FILTERS and
 * WAY_TO_NEXT_TITLE are built once and used by several reports, so changing an entry in them
 * affects each of those.
 */
import { ADDRESS, CONTACT_COUNTRY, CONTACT_ENROLLMENT, CONTACT_LEVEL } from './contact-columns';
import { ColumnLine, HIDDEN, LAST_YEAR, defineReport } from './define-report';
import { EMAIL, ENROLLER, FIGURE, PHONE, SPONSOR, dateOf, nameOf, numberOf, person, valueOf } from './report-cells';
import { OF_CONTACT, atLeast, contains, names, period, since } from './report-filters';
import { ReportType } from './report-type';

/**
 * The name is read from contact.first_name and contact.last_name, though the column's field is
 * contacts__first_name.
 */
const MEMBER: ColumnLine = ['contacts__first_name', person('contact.')];

/** Of the reports that show each member's figures of one month. */
const MEMBER_FILTERS = [period(), ...names(OF_CONTACT), atLeast('level', OF_CONTACT), atLeast('sv'), atLeast('psqv')];

/**
 * The enrolment date here is a field of the row itself, so both its column and its filter go
 * without the contact; AdvancementReport takes it from the contact and passes OF_CONTACT.
 */
export const VitalSignsReport = defineReport({
  id: 'vital_signs',
  reportType: ReportType.VitalSigns,
  endpoint: 'vital-signs',
  defaultReportSort: { colId: 'sv', sort: 'desc' },
  columns: [
    MEMBER,
    CONTACT_LEVEL,
    ['sv', numberOf('sv')],
    ['psqv', numberOf('psqv')],
    ['new_customers', FIGURE],
    ['total_customers', FIGURE],
    ['new_consultants', FIGURE],
    ['l1_l2_volume', numberOf('l1_l2_volume'), HIDDEN],
    ['l1_l6_volume', numberOf('l1_l6_volume'), HIDDEN],
    ['enrollment_date', dateOf('enrollment_date')],
  ],
  filterModels: [...MEMBER_FILTERS, atLeast('new_customers'), since('enrollment_date')],
});

/**
 * Spreading CONTACT_COUNTRY into a new line adds HIDDEN for this report only; the shared line
 * stays as it is for reports that show the country.
 */
export const AdvancementReport = defineReport({
  id: 'advancement',
  reportType: ReportType.Advancement,
  endpoint: 'advancement',
  defaultReportSort: { colId: 'psqv', sort: 'desc' },
  columns: [
    MEMBER,
    ['sv', numberOf('sv')],
    ['psqv', numberOf('psqv')],
    CONTACT_LEVEL,
    ['ec_legs', FIGURE],
    ['lv_ec_legs', FIGURE, HIDDEN],
    ['l1_l2_volume', numberOf('l1_l2_volume')],
    ['l1_l6_volume', numberOf('l1_l6_volume')],
    ['paid_as_title'],
    ['recognized_as_title'],
    ['fully_qualified_title'],
    CONTACT_ENROLLMENT,
    [...CONTACT_COUNTRY, HIDDEN],
  ],
  filterModels: [
    ...MEMBER_FILTERS,
    atLeast('ec_legs'),
    contains('paid_as_title'),
    since('enrollment_date', OF_CONTACT),
    contains('country', OF_CONTACT),
  ],
});

/**
 * The sponsor's value comes from the path expression data?.contact?.partner_data?.sponsor_name,
 * which yields nothing if a step is missing; SPONSOR then adds the header and the renderer.
 */
export const ConsultantAttritionReport = defineReport({
  id: 'attrition',
  reportType: ReportType.ConsultantAttrition,
  endpoint: 'attrition',
  texts: 'consultant_attrition',
  ...LAST_YEAR,
  columns: [
    MEMBER,
    ['sponsor_name', valueOf('contact.partner_data.sponsor_name'), SPONSOR],
    ['attrition_date', dateOf('attrition_date')],
    CONTACT_LEVEL,
    CONTACT_COUNTRY,
    CONTACT_ENROLLMENT,
  ],
  // this endpoint takes the contact's fields under their plain names
  filterModels: [
    period(),
    ...names(),
    contains('sponsor_name'),
    since('attrition_date'),
    atLeast('level'),
    contains('country'),
    since('enrollment_date'),
  ],
});

/**
 * The rows are the contacts themselves, so person() has no prefix and the filters have no parent.
 * There is no period filter. The endpoint already carries a query string. The field names are
 * mapped through an arrow function because map would otherwise pass the index to contains as its
 * second argument.
 */
export const TeamContactInformationReport = defineReport({
  id: 'team_contact_information',
  reportType: ReportType.TeamContactInformation,
  endpoint: 'contacts?contact_type=downline',
  columns: [
    ['first_name', person()],
    ['level', FIGURE],
    ['phone', PHONE],
    ['email', EMAIL],
    ...ADDRESS,
    ['sponsor_name', valueOf('partner_data.sponsor_name'), SPONSOR],
  ],
  filterModels: [
    ...names(),
    atLeast('level'),
    ...['phone', 'email', 'address1', 'postal', 'city', 'region', 'country', 'sponsor_name'].map(field =>
      contains(field),
    ),
  ],
});

/**
 * Passes the MEMBER_FILTERS array itself, as the next two reports do, so this report cannot get a
 * filter of its own by changing that array; spread it into a new one instead.
 */
export const TeamHaveAdvancedReport = defineReport({
  id: 'team_have_advanced',
  reportType: ReportType.TeamHaveAdvanced,
  endpoint: 'team/have-advanced',
  defaultReportSort: { colId: 'psqv', sort: 'desc' },
  columns: [
    MEMBER,
    ['previous_title'],
    ['fully_qualified_title'],
    ['sv', numberOf('sv')],
    ['psqv', numberOf('psqv')],
    ['ec_legs', FIGURE],
    CONTACT_LEVEL,
  ],
  filterModels: MEMBER_FILTERS,
});

/** What stands between a member and the next title. */
const WAY_TO_NEXT_TITLE: readonly ColumnLine[] = [
  MEMBER,
  ['fully_qualified_title'],
  ['next_title'],
  ['sv_needed', numberOf('sv_needed')],
  ['psqv_needed', numberOf('psqv_needed')],
  ['ec_legs_needed', FIGURE],
  ['sv', numberOf('sv')],
  ['psqv', numberOf('psqv')],
  CONTACT_LEVEL,
];

/**
 * Ascending order puts those who lack the least psqv first.
 */
export const TeamMakingProgressReport = defineReport({
  id: 'team_making_progress',
  reportType: ReportType.TeamMakingProgress,
  endpoint: 'team/making-progress',
  defaultReportSort: { colId: 'psqv_needed', sort: 'asc' },
  columns: WAY_TO_NEXT_TITLE,
  filterModels: MEMBER_FILTERS,
});

/**
 * Has the same columns and filters as TeamMakingProgressReport, but starts with the lowest psqv
 * reached instead of the smallest amount needed.
 */
export const TeamMayNotAdvanceReport = defineReport({
  id: 'team_may_not_advance',
  reportType: ReportType.TeamMayNotAdvance,
  endpoint: 'team/may-not-advance',
  defaultReportSort: { colId: 'psqv', sort: 'asc' },
  columns: WAY_TO_NEXT_TITLE,
  filterModels: MEMBER_FILTERS,
});

/**
 * The sort stands after LAST_YEAR so that it wins over any that the spread might bring. The prefix
 * for the enroller ends in an underscore because nameOf appends "first_name" and "last_name" to it
 * directly.
 */
export const TeamNewConsultantsReport = defineReport({
  id: 'team_new_consultants',
  reportType: ReportType.TeamNewConsultants,
  endpoint: 'team/new-consultants',
  ...LAST_YEAR,
  defaultReportSort: { colId: 'contacts__enrollment_date', sort: 'desc' },
  columns: [
    MEMBER,
    CONTACT_ENROLLMENT,
    ['enroller_name', nameOf('contact.partner_data.enroller_'), ENROLLER],
    CONTACT_LEVEL,
    ['sv', numberOf('sv')],
    ['psqv', numberOf('psqv')],
    ['paid_as_title'],
    [...CONTACT_COUNTRY, HIDDEN],
  ],
  filterModels: [...MEMBER_FILTERS, contains('enroller_name'), contains('country', OF_CONTACT)],
});

/*
 * Defines the dashboard's widgets, collects them in one list and maps each widget type to a report
 * type. The widget helper derives the id from the type and fills in an empty column list, and each
 * definition adds only what differs. The widgets name reports by ReportType and do not import the
 * report definitions.
 */
import { Values } from '../../classes/record';
import { PartnerBusinessWidget } from '../../classes/reports/partner-business-widget';
import { ReportType } from './report-type';
import { WidgetType } from './widget-type';

/**
 * The given values are spread last and replace the presets. Orders gets the id "orders_widget" and
 * its own columns; with no values at all the spread adds nothing and gridColumns stays empty.
 */
const widget = (widgetType: WidgetType, values?: Values<PartnerBusinessWidget>) =>
  new PartnerBusinessWidget({ id: `${widgetType}_widget`, widgetType, gridColumns: [], ...values });

/**
 * Its main report, by REPORT_OF_WIDGET, is Advancement; TeamPerformance is only the secondary one.
 * Promotions and TotalQualifiedTeams lead to Advancement too.
 */
export const AllConsultantsWidget = widget(WidgetType.AllConsultants, {
  endpoint: 'top-performers',
  secondaryReportTypes: [ReportType.TeamPerformance],
  gridColumns: [
    'contacts__first_name',
    'sv',
    'psqv',
    'contacts__level',
    'ec_legs',
    'l1_l2_volume',
    'l1_l6_volume',
    'recognized_as_title',
    'fully_qualified_title',
  ],
});

/**
 * Gives no columns, so the empty list from the helper stays.
 */
export const ConsultantAttritionWidget = widget(WidgetType.ConsultantAttrition, { endpoint: 'attrition-by-month' });

export const OrdersWidget = widget(WidgetType.Orders, {
  secondaryReportTypes: [ReportType.PCAutoships, ReportType.ConsultantAutoships],
  gridColumns: [
    'contacts__first_name',
    'qv',
    'order_date',
    'order_type',
    'status',
    'contacts__enrollment_date',
    'contacts__country',
    'contacts__level',
  ],
});

export const PersonalPerformanceWidget = widget(WidgetType.PersonalPerformance, {
  gridColumns: ['period', 'sv', 'psqv'],
});

export const PromotionsWidget = widget(WidgetType.Promotions, {
  gridColumns: ['contacts__first_name', 'level', 'paid_as_title', 'recognized_as_title', 'fully_qualified_title'],
});

export const TeamPerformanceWidget = widget(WidgetType.TeamPerformance, {
  endpoint: 'team-performance-by-month',
  secondaryReportTypes: [ReportType.TeamProgressSummary],
  gridColumns: ['period', 'sv', 'psqv'],
});

export const TopEnrollersWidget = widget(WidgetType.TopEnrollers, { gridColumns: ['name', 'status'] });

export const TopSellingProductsWidget = widget(WidgetType.TopSellingProducts);

export const TotalQualifiedTeamsWidget = widget(WidgetType.TotalQualifiedTeams, { endpoint: 'qualified-team-summary' });

/**
 * A new widget must be added here by hand: the compiler demands an entry for each WidgetType in
 * REPORT_OF_WIDGET, but does not notice one that is absent from this list.
 */
export const AllPartnerBusinessWidgets: readonly PartnerBusinessWidget[] = [
  AllConsultantsWidget,
  ConsultantAttritionWidget,
  OrdersWidget,
  PersonalPerformanceWidget,
  PromotionsWidget,
  TeamPerformanceWidget,
  TopEnrollersWidget,
  TopSellingProductsWidget,
  TotalQualifiedTeamsWidget,
];

/** The report that stands behind each widget. */
export const REPORT_OF_WIDGET: Record<WidgetType, ReportType> = {
  [WidgetType.AllConsultants]: ReportType.Advancement,
  [WidgetType.ConsultantAttrition]: ReportType.ConsultantAttrition,
  [WidgetType.Orders]: ReportType.Orders,
  [WidgetType.PersonalPerformance]: ReportType.PersonalPerformance,
  [WidgetType.Promotions]: ReportType.Advancement,
  [WidgetType.TeamPerformance]: ReportType.TeamPerformance,
  [WidgetType.TopEnrollers]: ReportType.TopEnrollers,
  [WidgetType.TopSellingProducts]: ReportType.TopSellingProducts,
  [WidgetType.TotalQualifiedTeams]: ReportType.Advancement,
};

/*
 * Gathers the report definitions into ordered lists: sections for the selector, the sets offered
 * to consultants and to partner users, and the set searched by type. The lists hold the same
 * report objects, not copies, so AdvancementReport is one object in TeamReports, VQReports and
 * AllReports. Each list is written out by hand and none is derived from another. VQReports holds
 * exactly the reports of the personal, team and order sections, in an order of its own.
 */
import { Report } from '../../classes/reports/report';
import {
  RecognitionReport,
  TeamPerformanceReport,
  TeamProgressSummaryReport,
  TopEnrollersReport,
  TopSellingProductsReport,
  TotalQualifiedTeamsReport,
} from './dashboard-reports';
import {
  ConsultantAutoshipsReport,
  EnrolledRetailOrdersReport,
  OrdersReport,
  PCAutoshipsL1L3Report,
  PCAutoshipsReport,
  PSQVReport,
  PersonalOrdersReport,
  PersonalRetailOrdersReport,
} from './order-reports';
import {
  CustomersReport,
  PCCancellationsReport,
  PersonalPerformanceReport,
  SolutionToolReport,
} from './personal-reports';
import {
  AdvancementReport,
  ConsultantAttritionReport,
  TeamContactInformationReport,
  TeamHaveAdvancedReport,
  TeamMakingProgressReport,
  TeamMayNotAdvanceReport,
  TeamNewConsultantsReport,
  VitalSignsReport,
} from './team-reports';

// The sections of the report selector.

export const PersonalReports: readonly Report[] = [
  PersonalPerformanceReport,
  CustomersReport,
  PCCancellationsReport,
  SolutionToolReport,
];

/**
 * A report added to this section has to be entered in VQReports and AllReports as well if it is to
 * be offered there and found by its type, because nothing copies it over.
 */
export const TeamReports: readonly Report[] = [
  VitalSignsReport,
  AdvancementReport,
  ConsultantAttritionReport,
  TeamContactInformationReport,
  TeamHaveAdvancedReport,
  TeamMakingProgressReport,
  TeamMayNotAdvanceReport,
  TeamNewConsultantsReport,
];

/**
 * The order here is independent of the one in VQReports, where the first place matters: moving a
 * report within this section does not change which report opens by default.
 */
export const OrdersReports: readonly Report[] = [
  ConsultantAutoshipsReport,
  OrdersReport,
  PCAutoshipsReport,
  PCAutoshipsL1L3Report,
  PSQVReport,
  EnrolledRetailOrdersReport,
  PersonalOrdersReport,
  PersonalRetailOrdersReport,
];

/** What a firm offers its consultants; the first opens when no other is asked for. */
export const VQReports: readonly Report[] = [
  AdvancementReport,
  CustomersReport,
  ConsultantAutoshipsReport,
  OrdersReport,
  EnrolledRetailOrdersReport,
  PersonalOrdersReport,
  PersonalRetailOrdersReport,
  PCCancellationsReport,
  PCAutoshipsReport,
  PersonalPerformanceReport,
  ConsultantAttritionReport,
  PSQVReport,
  PCAutoshipsL1L3Report,
  TeamContactInformationReport,
  TeamHaveAdvancedReport,
  TeamMakingProgressReport,
  TeamMayNotAdvanceReport,
  TeamNewConsultantsReport,
  SolutionToolReport,
  VitalSignsReport,
];

/** What a firm offers its partner users. */
export const PartnerVQReports: readonly Report[] = [RecognitionReport];

/** The reports that can be found by their type. */
export const AllReports: readonly Report[] = [
  AdvancementReport,
  ConsultantAttritionReport,
  ConsultantAutoshipsReport,
  CustomersReport,
  OrdersReport,
  EnrolledRetailOrdersReport,
  PCAutoshipsReport,
  PCAutoshipsL1L3Report,
  PCCancellationsReport,
  PersonalOrdersReport,
  PersonalRetailOrdersReport,
  PersonalPerformanceReport,
  PSQVReport,
  SolutionToolReport,
  TeamContactInformationReport,
  TeamHaveAdvancedReport,
  TeamMakingProgressReport,
  TeamMayNotAdvanceReport,
  TeamNewConsultantsReport,
  TeamPerformanceReport,
  TeamProgressSummaryReport,
  TopEnrollersReport,
  TopSellingProductsReport,
  TotalQualifiedTeamsReport,
  VitalSignsReport,
];

/** The widgets of the business dashboard. */
export enum WidgetType {
  /**
   * The values also form widget ids, as "all_consultants" gives "all_consultants_widget", so
   * changing one changes the id too.
   */
  AllConsultants = 'all_consultants',
  ConsultantAttrition = 'consultant_attrition',
  Orders = 'orders',
  PersonalPerformance = 'personal_performance',
  Promotions = 'promotions',
  TeamPerformance = 'team_performance',
  TopEnrollers = 'top_enrollers',
  TopSellingProducts = 'top_selling_products',
  TotalQualifiedTeams = 'total_qualified_teams',
}

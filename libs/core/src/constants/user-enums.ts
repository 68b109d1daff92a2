/** How many tasks the daily list gives per kind. */
export enum DailyType {
  EasyDoesIt = 'easy_does_it',
  CrankItUp = 'crank_it_up',
  FreightTrain = 'freight_train',
}

export enum OnboardingStep {
  Survey = 'survey',
  FirstRun = 'first-run',
}

/** The figure by which a firm measures team performance. */
export enum PerformanceMetric {
  PPI = 'ppi',
  PSQV = 'psqv',
}

/** Ids of the report periods that are no single month. */
export enum Periods {
  last12Months = 'last_12_months',
  last6Months = 'last_6_months',
  currentMonth = 'current_month',
}

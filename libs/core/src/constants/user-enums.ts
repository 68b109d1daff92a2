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

/** A user's answer to the question about push notifications. */
export enum NotificationsStatus {
  PushSubscribed = 'push_subscribed',
  /** No to the app's own question. */
  PushSoftFail = 'push_soft_fail',
  /** No to the phone's. */
  PushHardFail = 'push_hard_fail',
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

export enum ProgramMilestoneStatus {
  Achieved = 'achieved',
  InProgress = 'in_progress',
  NotStarted = 'not_started',
  OrderProcessed = 'order_processed',
  OrderSent = 'order_sent',
}

/** The two ways to win a programme: by each of its monthly milestones, or by a yearly one. */
export enum ProgramMilestoneProgressOption {
  Monthly = 'monthly',
  Yearly = 'yearly',
}

export enum ProgramPeriodStatus {
  Complete = 'complete',
  InProgress = 'in_progress',
  Upcoming = 'upcoming',
}

/** Every other unit is shown as points. */
export enum ProgramPointsUnit {
  Miles = 'miles',
}

export enum ProgramPeriodType {
  /** Counted from the start of the user's run. */
  LifeMonth = 'life-month',
  Month = 'month',
}

/** What a programme's progress screen is built around. */
export enum ProgramTableType {
  Month = 'month-selector',
  MonthTable = 'month-table',
  Title = 'title-selector',
  Option = 'option-selector',
}

/** @public The back end's kinds of title; the screens treat all alike. */
export enum ProgramTitleType {
  Level = 'level',
  Elite = 'elite',
  Premier = 'premier',
  VQx = 'vqx',
}

/** The sections that a progress screen can show. The values are never shown. */
export enum ProgramWidgets {
  ProgramProgress = 'Bar chart that represents the data for all periods in a program',
  ProgramAchievements = 'Collection of achievements for an entire program',
  ProgramMilestones = 'Collection of milestones for an entire program',
  ProgramRequirements = 'Collection of requirements for an entire program',
  PSQVProgress = 'Pie chart that represents the PSQV earned and a breakdown of bonuses earned',
  PersonalBonuses = 'Collection of personal bonuses to be achieved',
  PersonalBonusAndSponsorBonus = 'Pie Chart of personal bonuses and sponsor bonuses to be achieved',
  ProgramRewards = 'Collection of rewards for an entire program',
  PeriodProgress = 'Bar chart that represents the data for a single period in a program',
  MilesBreakdown = 'A breakdown of miles attained during a period, or range of periods',
  Titles = 'Collections of title achievements',
  VQxAchievement = 'One vqx program achievement for an entire program',
  VQxRewards = 'Collection of vqx program rewards for an entire program',
  OptionRequirements = 'Collection of requirements for an entire program divided by option',
}

export const WEEKLY_COUNTS = [
  'customers_added',
  'consultant_added',
  'tasks_completed',
  'customer_order',
  'customer_order_total',
] as const;

export type WeeklyCount = (typeof WEEKLY_COUNTS)[number];

/** The counts of the personally enrolled team and of the whole team; their number of orders goes by two names. */
type TeamCount = `${'pet' | 'full_team'}_${WeeklyCount | 'customer_orders'}`;

/** One person's figures of one week, as the back end sends them. */
export interface TrendingUserWeek extends Partial<Record<WeeklyCount | TeamCount, number>> {
  id: string;
  /** The user's `pk`, or the `user_id` of a team member's contact. */
  user_id: number | string;
  /** Days as year-month-day. */
  week_start: string;
  week_end: string;
  ppi?: number;
  pet_ppi?: number;
  full_team_ppi?: number;
}

import { Values, assignValues, recordsFrom } from '../record';

export interface MetricProgress {
  numerator: number;
  denominator: number;
}

export interface MetricTotals {
  points: number;
  groupPoints: number;
  enrollments: number;
}

/** A partner's business figures as the firm's back office reports them. Which of them it sends depends on the firm. */
export class PartnerBusinessMetrics {
  /** Without it, there are no figures yet. */
  associate_join_date?: string;
  /** The business centre that these figures describe. */
  member_guid?: string;
  display_name?: string;
  /** The partner's further centres. */
  business_centres?: Values<PartnerBusinessMetrics>[];
  partner_id?: string | number;
  /** The contact of the enrolling sponsor. */
  enroller_id?: string;
  last_sync_date?: string;

  /** What each leg needs for one cycle, and what of that is still missing. */
  cycle_volume_left!: number;
  cycle_volume_left_remaining!: number;
  cycle_volume_right!: number;
  cycle_volume_right_remaining!: number;
  total_cycles?: number;

  team_builders_enrollments!: number;
  /** The enrollments that each award requires. */
  team_builders_award_one!: number;
  team_builders_award_two!: number;

  crystal_bonus_deadline_manager?: string;
  crystal_bonus_deadline_director?: string;
  crystal_bonus_deadline_executive?: string;
  product_intro_bonus_count?: number;
  product_intro_bonus_potential?: number;
  product_intro_bonus_unlocked?: boolean;
  lifetime_earnings?: number;
  year_to_date_earnings?: {
    earningsUsd: number;
    earningsLocal: number;
    earningsLocalCurrencyCode: string;
    memberCountry: string;
  };

  // Pellun's figures
  /** Days in business. */
  days?: number;
  enhancedCommission?: {
    hasFivePercentEnhancedCommission: boolean;
    points: MetricProgress;
    groupPoints: MetricProgress;
  };
  enrollingBonus?: { amount: number; daysTarget: number; daysRemaining: number };
  ranks?: MetricProgress & { next: string; current?: string; paidAs?: string };
  monthToDate?: MetricTotals;
  lifetime?: MetricTotals;
  website?: string;

  constructor(values?: Values<PartnerBusinessMetrics> | null) {
    assignValues(this, values);
  }

  static newArrayFromObjects(objs: readonly Values<PartnerBusinessMetrics>[]): PartnerBusinessMetrics[] {
    return recordsFrom(PartnerBusinessMetrics, objs);
  }

  /** A cycle has just been completed, and nothing of the next one is reached yet. */
  is_new_cycle(): boolean {
    return this.cycle_volume_left_remaining === 0 && this.cycle_volume_right_remaining === 0;
  }

  cycle_volume_left_total(): number {
    return this.is_new_cycle() ? 0 : this.cycle_volume_left - this.cycle_volume_left_remaining;
  }

  cycle_volume_right_total(): number {
    return this.is_new_cycle() ? 0 : this.cycle_volume_right - this.cycle_volume_right_remaining;
  }

  team_builders_award_one_count(): number {
    return this.enrollmentsUpTo(this.team_builders_award_one);
  }

  team_builders_award_two_count(): number {
    return this.enrollmentsUpTo(this.team_builders_award_two);
  }

  private enrollmentsUpTo(required: number): number {
    return this.team_builders_enrollments >= required ? required : this.team_builders_enrollments;
  }
}

import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { ProgramConfig } from '@marlo/core/classes/programs/program-config';
import { ProgramEntry } from '@marlo/core/classes/programs/program-entry';
import { Report } from '@marlo/core/classes/reports/report';
import { RISING_STAR } from '@marlo/core/constants/programs/program-configs';
import { ProgramTableType, ProgramWidgets } from '@marlo/core/constants/programs/program-enums';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { amountOf } from '@marlo/core/services/programs/program-figures';
import { PeriodStatusTypes, firstDayOf, getPeriodStatus } from '@marlo/core/services/programs/program-months';
import { ProgramsService } from '@marlo/core/services/programs/programs.service';
import { ProgramsFacade } from '@marlo/core/store/facades/programs.facade';
import { formatDay } from '@marlo/core/utils/dates';
import { follow } from '@marlo/core/utils/follow';
import { periodOf } from '@marlo/core/utils/month-period';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { openReport } from '../../reporting/open-report';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ProgramMonthSelectorComponent } from '../program-month-selector/program-month-selector.component';
import { PeriodProgressBarchartComponent } from '../sections/period-progress-barchart/period-progress-barchart.component';
import { ProgramAchievementsComponent } from '../sections/program-achievements/program-achievements.component';
import { ProgramBonusSponsorProgressComponent } from '../sections/program-bonus-sponsor-progress/program-bonus-sponsor-progress.component';
import { ProgramBonusesComponent } from '../sections/program-bonuses/program-bonuses.component';
import { ProgramMilestonesComponent } from '../sections/program-milestones/program-milestones.component';
import { ProgramOptionsRequirementsComponent } from '../sections/program-options-requirements/program-options-requirements.component';
import { ProgramPointsBreakdownComponent } from '../sections/program-points-breakdown/program-points-breakdown.component';
import { ProgramProgressBarchartComponent } from '../sections/program-progress-barchart/program-progress-barchart.component';
import { ProgramPsqvProgressComponent } from '../sections/program-psqv-progress/program-psqv-progress.component';
import { ProgramRequirementsComponent } from '../sections/program-requirements/program-requirements.component';
import { ProgramRewardsComponent } from '../sections/program-rewards/program-rewards.component';
import { ProgramTitlesComponent } from '../sections/program-titles/program-titles.component';
import { ProgramVqxAchievementComponent } from '../sections/program-vqx-achievement/program-vqx-achievement.component';
import { ProgramVqxRewardsComponent } from '../sections/program-vqx-rewards/program-vqx-rewards.component';

/** The sections that a programme's configuration lists, for the whole run or for one month. */
@Component({
  selector: 'program-progress',
  imports: [
    PeriodProgressBarchartComponent,
    ProgramAchievementsComponent,
    ProgramBonusSponsorProgressComponent,
    ProgramBonusesComponent,
    ProgramMilestonesComponent,
    ProgramMonthSelectorComponent,
    ProgramOptionsRequirementsComponent,
    ProgramPointsBreakdownComponent,
    ProgramProgressBarchartComponent,
    ProgramPsqvProgressComponent,
    ProgramRequirementsComponent,
    ProgramRewardsComponent,
    ProgramTitlesComponent,
    ProgramVqxAchievementComponent,
    ProgramVqxRewardsComponent,
    TranslationRootModule,
    UiKitMobileModule,
  ],
  templateUrl: './program-progress.component.html',
  styleUrl: './program-progress.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramProgressComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly programsFacade = inject(ProgramsFacade);
  private readonly programsService = inject(ProgramsService);

  readonly programEntry = input.required<ProgramEntry>();
  readonly programConfig = input<ProgramConfig>();

  protected readonly kinds = ProgramWidgets;
  protected readonly optionTable = ProgramTableType.Option;

  /** The chosen month as yyyymm, or 0 for the whole run. */
  protected readonly period = signal(0);
  protected readonly widgets = computed(() => this.getWidgets(this.programEntry(), this.period()));
  protected readonly isPeriodCompleted = computed(() => getPeriodStatus(this.period()) === PeriodStatusTypes.Completed);
  private readonly programGoals = follow(() => this.programEntry().id, this.programsFacade.getProgramGoals$);
  /** Nobody knows until the goals are in. */
  protected readonly periodHasGoal = computed(() => {
    const goals = this.programGoals();
    return goals && !!amountOf(goals.find(goal => goal.period === this.period())?.set_goal);
  });

  private readonly program = computed(() => this.programEntry().program);
  protected readonly programPeriodType = computed(() => this.programsService.getProgramPeriodType(this.program()));
  protected readonly programDuration = computed(() => this.programsService.getProgramMonthDuration(this.program()));
  private readonly longDateFormat = computed(() => this.programsService.getProgramLongDateFormat(this.program()));

  private readonly programStartPeriod = computed(() => this.programEntry().user_program_start_date ?? '');
  protected readonly programStartMonth = computed(() => periodOf(this.programStartPeriod()) % 100);
  protected readonly programStartYear = computed(() => Math.floor(periodOf(this.programStartPeriod()) / 100));
  private readonly programEndPeriod = computed(() =>
    this.program().name === RISING_STAR.id
      ? String(this.programsService.getCurrentPeriod())
      : this.programEntry().user_program_end_date,
  );

  /** From the start of the run to the last day of the chosen month, or of the run's last one. */
  protected readonly dateRange = computed(() => {
    // as the date is written: the phone's zone could move it into another month
    const lastMonth = this.period() || Number(this.programEndPeriod()?.replace('-', '').slice(0, 6));
    const end = lastMonth ? firstDayOf(lastMonth).endOf('month').toDate() : null;
    return [this.programStartPeriod(), end]
      .map(date => formatDay(date, this.longDateFormat()))
      .filter(Boolean)
      .join(' - ');
  });

  setPeriod(period: number): void {
    this.period.set(period);
  }

  openReport(report: Report): void {
    void openReport(this.modalService, report);
  }

  getWidgets({ config }: ProgramEntry, period?: number): readonly ProgramWidgets[] {
    return (period ? config?.periodWidgets : config?.programWidgets) ?? [];
  }
}

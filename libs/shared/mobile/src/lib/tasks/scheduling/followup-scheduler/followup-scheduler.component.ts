import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, computed, viewChild } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { FollowupSchedulerBaseComponent } from '@marlo/core/components/tasks/followup-scheduler.base';
import { ScheduledType } from '@marlo/core/components/tasks/scheduled-type';
import { TaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { SchedulerComponent } from '../../../common/scheduler/scheduler.component';

const FOLLOWUP_PROMPT = 'followup-scheduler.message.prompt';
const PROMPTS: Partial<Record<TaskType, string>> = {
  [TaskType.Followup]: FOLLOWUP_PROMPT,
  [TaskType.CampaignFollowup]: FOLLOWUP_PROMPT,
  [TaskType.Reachout]: 'followup-scheduler.message.prompt-reachout',
  [TaskType.Reconnect]: 'followup-scheduler.message.prompt-reconnect',
};

/** The date pad: ready-made dates, a calendar, and the answers that need no date. */
@Component({
  selector: 'followup-scheduler',
  imports: [AvatarTextComponent, SchedulerComponent, TranslationRootModule, TranslocoDatePipe],
  templateUrl: './followup-scheduler.component.html',
  styleUrl: './followup-scheduler.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FollowupSchedulerComponent extends FollowupSchedulerBaseComponent {
  private readonly pad = viewChild.required<ElementRef<HTMLElement>>('pad');

  /** Days, weeks and months: a line each. */
  protected readonly presets = [
    [
      { type: ScheduledType.Today, label: 'today' },
      { type: ScheduledType.Tomorrow, label: 'tomorrow' },
      { type: ScheduledType.TwoDays, label: '2_days' },
    ],
    [
      { type: ScheduledType.NextWeek, label: 'next_week' },
      { type: ScheduledType.TwoWeeks, label: 'in_2_weeks' },
    ],
    [
      { type: ScheduledType.NextMonth, label: 'next_month' },
      { type: ScheduledType.ThreeMonths, label: 'in_3_months' },
    ],
  ];

  readonly showsCalendar = computed(() => this.showCustomDate() || this.showAlreadyDoneCustomDate());

  /** Only that for a follow-up stays above the calendar of what is already done. */
  protected readonly prompt = computed(() => {
    const type = this.taskType();
    const prompt = this.snooze() ? 'followup-scheduler.message.snooze' : type && PROMPTS[type];
    const isShown = this.showPrompt() && (!this.showAlreadyDoneCustomDate() || prompt === FOLLOWUP_PROMPT);
    return isShown ? prompt : undefined;
  });

  constructor() {
    super();
    // the tapped control goes with its view; keyboards and screen readers must not lose their place
    let showedCalendar = false;
    afterRenderEffect(() => {
      if (this.showsCalendar() !== showedCalendar) {
        showedCalendar = !showedCalendar;
        this.pad().nativeElement.focus();
      }
    });
  }

  protected closeCalendar(): void {
    if (this.showCustomDate()) {
      this.handleShowCustomDatepicker(false);
    } else {
      this.showAlreadyDoneCustomDate.set(false);
    }
  }

  /** The day that was picked in this calendar, while it is the choice. */
  protected dayOf(calendar: ScheduledType): Date | null | undefined {
    return this.selected() === calendar && this.highlighted() === calendar ? this.dateModel() : undefined;
  }
}

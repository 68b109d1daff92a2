import { ChangeDetectionStrategy, Component, EventEmitter, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Task } from '@marlo/core/classes/tasks/task';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TodayService } from '@marlo/core/services/common/today.service';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { DateValue, dayStart } from '@marlo/core/utils/calendar-day';
import { dayjs, formatDay } from '@marlo/core/utils/dates';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { LearningProgressChartComponent } from '../learning-progress-chart/learning-progress-chart.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { Store } from '@ngrx/store';
import { getTasksStatus } from '@marlo/core/store/selectors/tasks.selectors';
import { LearningTaskComponent } from '../learning-task/learning-task.component';

enum TabType {
  TASKS = 'tasks',
  PROGRESS = 'progress',
}

/** In days of the calendar: counted in hours, a change of the clocks would shift it. */
export function calculateDiffDays(dateTo: DateValue, today = dayStart()): number {
  return dayjs(dateTo).startOf('day').diff(today, 'day');
}

/** The firm's learning programme: the tasks to do today, and how far the user has come. */
@Component({
  selector: 'learning-tasks-modal',
  imports: [
    EmptyStateComponent,
    LearningProgressChartComponent,
    LearningTaskComponent,
    MarloTabComponent,
    MarloTabsComponent,
    ModalLayoutComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  templateUrl: './learning-tasks-modal.component.html',
  styles: `
    @use 'screen';
    @use 'list-row';

    .screen {
      gap: var(--space-2);
    }

    .countdown {
      padding: var(--space-4);
      border-radius: var(--border-radius-primary);
      background: var(--brand-tint);
      font-weight: var(--font-weight-medium);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningTasksModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly today = inject(TodayService).today;

  /** The opener's: a task asks for the daily list by it. */
  readonly openDaily = input<EventEmitter<void>>();

  protected readonly tabs = TabType;
  protected readonly theme = ModalColourTheme.Prospects;
  protected readonly activeTab = signal(TabType.TASKS);
  protected readonly tasksStatus = inject(Store).selectSignal(getTasksStatus);
  protected readonly learningTasks$ = toSignal(this.tasksQuery.getLearningTasksForUser(), { initialValue: [] });
  protected readonly todaysLearningTasks$ = toSignal(this.tasksQuery.getTodaysLearningTasksForUser(), {
    initialValue: [],
  });
  private readonly marloUser = toSignal(inject(MarloUserQuery).getMarloUser$);
  protected readonly mlm$ = computed(() => this.marloUser()?.getPartnerMLM());

  protected readonly countdown = computed(() => {
    const date = this.marloUser()?.learning_important_date;
    return date ? { days: calculateDiffDays(date, this.today()), date: formatDay(date) } : undefined;
  });

  setActiveTab(tab: TabType): void {
    this.activeTab.set(tab);
  }

  openTask(task: Task): void {
    void this.modalService.open(
      () =>
        import('../learning-task-pad-modal/learning-task-pad-modal.component').then(
          m => m.LearningTaskPadModalComponent,
        ),
      { task, marloUser: this.marloUser()!, goToDaily: this.openDaily() },
    );
  }
}

import { Directive, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, of } from 'rxjs';
import { TaskType } from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import { holdUnderFinger } from '../../utils/hold-under-finger';
import { TodayService } from '../../services/common/today.service';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';
import { PartnerFacade } from '../../store/facades/partner.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { DailyIntensity } from './daily-intensity';
import { DailyTaskGroup } from './daily-task-group';
import { Store } from '@ngrx/store';
import { getDayStatus } from '../../store/selectors/tasks.selectors';
import { getCompletedGroups, getDailyGroups } from './daily-groups';

/** Changes of the daily intensity that follow sooner are dropped: each saves the user and refills the day. */
const DAILY_TYPE_LOCK_MS = 1000;

/** The behaviour behind the daily list: the day's groups, its progress and its intensity. */
@Directive()
export abstract class DailyBaseComponent {
  protected readonly userFacade = inject(UserFacade);
  protected readonly tasksQuery = inject(TasksQuery);
  private readonly onboardingFacade = inject(OnboardingFacade);
  private readonly partnerFacade = inject(PartnerFacade);
  private readonly dailyIntensity = inject(DailyIntensity);

  readonly marloUser = toSignal(this.userFacade.marloUser$.pipe(filter(user => !!user)));
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  readonly partnerSyncLoading = toSignal(this.onboardingFacade.partnerSyncLoading$);
  readonly partnerSyncSuccess = toSignal(this.onboardingFacade.partnerSyncSuccess$);
  readonly partnerSyncError = toSignal(this.onboardingFacade.partnerSyncError$);
  readonly partnerAsyncTaskID = toSignal(this.partnerFacade.partnerAsyncTaskID$);
  readonly partnerSyncComplete = toSignal(this.partnerFacade.partnerSyncComplete$);

  protected readonly tasksStatus = inject(Store).selectSignal(getDayStatus);
  readonly learningTasks$ = toSignal(this.tasksQuery.getLearningTasksForUser(), { initialValue: [] });
  readonly todaysLearningTasks$ = toSignal(this.tasksQuery.getTodaysLearningTasksForUser(), { initialValue: [] });
  readonly hasUncompletedLearningTasks = computed(() => this.learningTasks$().some(task => !task.completed));

  private readonly tasksForUser = toSignal(this.tasksQuery.getTasksForUser().pipe(holdUnderFinger()), {
    initialValue: [],
  });

  private readonly today = inject(TodayService).today;

  /** The day's groups; none until a user is known. */
  readonly allTasks = computed<DailyTaskGroup[]>(() => {
    const user = this.marloUser();
    return user ? getDailyGroups(this.tasksForUser(), user.daily_type, this.today()) : [];
  });
  /** The same for a tile list, as a stream of its own for each change. */
  readonly allTodayTasks$ = computed(() => of(this.allTasks()));
  readonly tasksCompletedToday$ = computed(() => getCompletedGroups(this.tasksForUser(), this.today()));

  readonly totalUncompletedTasksCount = computed(() => sum(this.allTasks(), group => group.tasks));
  readonly totalCompletedTasksCount = computed(() => sum(this.allTasks(), group => group.completedTasks));
  readonly totalAllCompletedTasksCount = computed(() =>
    sum(this.tasksCompletedToday$(), group => group.completedTasks),
  );

  /** In per cent, not rounded. */
  readonly todayProgress = computed(() => {
    const completed = this.totalCompletedTasksCount();
    const all = completed + this.totalUncompletedTasksCount();
    return all ? (completed / all) * 100 : 0;
  });

  /** Set by a screen that shows one group alone. */
  readonly selectedTaskTypeOrCampaignID = signal<string | undefined>(undefined);
  readonly showCompleted = signal(false);

  private isChangeDailyTypeAllowed = true;

  protected readonly tasksType = TaskType;
  protected readonly dailyTypes = DailyType;

  constructor() {
    effect(() => {
      const id = this.selectedTaskTypeOrCampaignID();
      const groups = this.showCompleted() ? this.tasksCompletedToday$() : this.allTasks();
      if (id && this.marloUser() && !groups.some(group => group.id === id)) {
        untracked(() => this.goBack());
      }
    });
  }

  changeDailyType(dailyType: DailyType): void {
    const user = this.marloUser();
    if (!user || !this.isChangeDailyTypeAllowed) {
      return;
    }
    this.isChangeDailyTypeAllowed = false;
    setTimeout(() => (this.isChangeDailyTypeAllowed = true), DAILY_TYPE_LOCK_MS);
    this.dailyIntensity.change(user, dailyType);
  }

  /** The group that the screen shows has gone. */
  protected abstract goBack(): void;

  trackByFunction(index: number, item?: { id: string }): string | number {
    return item ? item.id : index;
  }
}

function sum(groups: readonly DailyTaskGroup[], list: (group: DailyTaskGroup) => unknown[]): number {
  return groups.reduce((total, group) => total + list(group).length, 0);
}

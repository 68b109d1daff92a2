import { Signal, computed, inject } from '@angular/core';
import { of } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TeamCareTaskType } from '../../constants/task-types';
import { TrendingUsersService } from '../../services/team/trending-users.service';
import { TrendingUsersFacade } from '../../store/facades/trending-users.facade';
import { follow } from '../../utils/follow';
import { getPercentage } from '../../utils/percentage';

/** How the team member of a team-care task is doing: the latest week against the one four weeks before. */
export class TaskPerformance {
  private readonly trendingUsersFacade = inject(TrendingUsersFacade);
  private readonly trendingUsersService = inject(TrendingUsersService);

  readonly showPerfGraph = computed(() => TeamCareTaskType.includes(this.task().task_type));

  private readonly months = follow(
    () => this.showPerfGraph() && this.contact()?.user_id,
    userId => (userId ? this.trendingUsersFacade.getTrendingUsersPerformanceByUserId$(userId) : of(undefined)),
  );

  readonly prevWeek = computed(() => this.months()?.[0].series.at(-1));
  readonly currentWeek = computed(() => this.months()?.[1].series.at(-1));
  readonly getPercentage = getPercentage;

  constructor(
    private readonly task: Signal<Task>,
    private readonly contact: Signal<Contact | undefined>,
  ) {}

  getAvgOrderSize(...figures: Parameters<TrendingUsersService['averageOrderSize']>): number | string {
    return this.trendingUsersService.averageOrderSize(...figures);
  }

  getFloor(value: number): string {
    return value.toFixed(2);
  }
}

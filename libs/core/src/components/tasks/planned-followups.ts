import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { filledIn } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { rescheduleTask } from '../../services/tasks/task-rules';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { timeOf } from '../../utils/calendar-day';
import { Outcome } from '../../utils/outcome';

interface Completion {
  followupId?: Promise<string | undefined>;
}

/** One completion, one follow-up: if it is undone and repeated, the follow-up of the first time moves while it is open. */
@Injectable({ providedIn: 'root' })
export class PlannedFollowups {
  private readonly tasksFacade = inject(TasksFacade);
  private readonly storedTasks = inject(Store).selectSignal(selectEntitiesTask);
  /** By the completed task, since the app was started. */
  private readonly completions = new Map<string, Completion>();

  plan(followup: Task, completed: Task): Promise<Outcome<Task>> {
    const completion = this.completions.get(completed.id) ?? {};
    this.completions.set(completed.id, completion);
    const earlier = completion.followupId;
    const add = () => this.tasksFacade.addTask(filledIn(completion, followup));
    const planned = earlier?.then(id => this.move(id, followup) ?? add()) ?? add();
    completion.followupId = planned.then(outcome => (outcome.ok ? outcome.value.id : earlier));
    return planned;
  }

  /** Ends when the follow-up has been created, if one is on its way. */
  arrivalOf(completed: Task): Promise<unknown> | undefined {
    return this.completions.get(completed.id)?.followupId;
  }

  private move(id = '', { dateAssigned }: Task): Promise<Outcome<Task>> | undefined {
    const planned = this.storedTasks()[id];
    return planned && !planned.completed && !planned.skipped
      ? this.tasksFacade.updateTask(rescheduleTask(planned, new Date(timeOf(dateAssigned))))
      : undefined;
  }
}

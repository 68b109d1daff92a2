import { Pipe, PipeTransform, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { TaskLabel } from '../classes/task-label';
import { TaskType } from '../constants/task-types';
import { UserFacade } from '../store/facades/user.facade';
import { TasksQuery } from '../store/queries/tasks.query';

/** What a group of tasks is called: by its kind, or by its campaign's name. */
@Pipe({ name: 'taskTypeOrCampaignLabel' })
export class TaskTypeOrCampaignLabelPipe implements PipeTransform {
  private readonly userFacade = inject(UserFacade);
  private readonly tasksQuery = inject(TasksQuery);

  transform(group: { taskType: TaskType; campaignID?: string }, plural = false): Observable<string> {
    return group.campaignID
      ? this.tasksQuery.getCampaignByCampaignID(group.campaignID).pipe(map(campaign => campaign?.name ?? ''))
      : this.userFacade.marloUser$.pipe(
          map(user => TaskLabel.getTaskActivityTitle(group.taskType, user?.partner_mlm, plural)),
        );
  }
}

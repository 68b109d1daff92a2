import { Injectable, Pipe, PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Observable, combineLatest, map, of } from 'rxjs';
import { TaskLabel } from '../classes/tasks/task-label';
import { CampaignTaskTypes, TaskType } from '../constants/task-types';
import { UserFacade } from '../store/facades/user.facade';
import { TasksQuery } from '../store/queries/tasks.query';

/** What a group of tasks is called: by its kind, or by its campaign's name. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'taskTypeOrCampaignLabel' })
export class TaskTypeOrCampaignLabelPipe implements PipeTransform {
  private readonly userFacade = inject(UserFacade);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly transloco = inject(TranslocoService);

  transform(
    { taskType, campaignID }: { taskType: TaskType; campaignID?: string | null },
    plural = false,
  ): Observable<string> | null {
    const campaignName$ = this.tasksQuery
      .getCampaignByCampaignID(campaignID)
      .pipe(map(campaign => campaign?.name ?? ''));
    if (CampaignTaskTypes.includes(taskType)) {
      return campaignID ? campaignName$ : null;
    }
    return combineLatest([
      this.userFacade.marloUser$,
      campaignID ? campaignName$ : of(''),
      this.transloco.selectTranslation(),
    ]).pipe(
      map(([user, campaignName]) => {
        const title =
          TaskLabel.getTaskActivityTitle(taskType, user?.partner_mlm, plural) || this.transloco.translate(taskType);
        return campaignName ? `${title} ${campaignName}` : title;
      }),
    );
  }
}

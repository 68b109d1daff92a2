/*
 * Ties the campaign actions to the back end: it loads campaigns and sends what is created, changed
 * or deleted, and answers with success or error actions. Creating and deleting also touch the
 * tasks, because a campaign's tasks live in a part of the store of their own. Deletion runs in two
 * steps, the tasks first and the campaign only after they have gone through. A refusal of any of
 * the three writes ends in the same general notice.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { from, map, switchMap, throwError } from 'rxjs';
import { Campaign } from '../../classes/tasks/campaign';
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';
import { CampaignsService } from '../../services/campaigns/campaigns.service';
import { endedTasks } from '../../services/tasks/task-rules';
import { ofAction } from '../actions/action';
import * as actions from '../actions/campaigns.actions';
import {
  AddManyTasksSuccess,
  DeleteManyTask,
  DeleteManyTaskSuccess,
  LoadLatestTasks,
  UpdateManyTask,
  UpdateManyTaskSuccess,
} from '../actions/tasks.actions';
import { errorNotice } from '../error-notice';
import { loadEffects } from '../loads/load-effects';
import { campaignLoads } from '../reducers/campaigns.reducer';
import { getCampaignsLastLoaded, getCampaignsLoaded, getCampaignsState } from '../selectors/campaigns.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';
import { writeEffect } from '../changes/write-effects';
import { Writes } from '../changes/writes';
import { Outcome, allOutcomes } from '../../utils/outcome';

@Injectable()
export class CampaignsEffect {
  private readonly actions$ = inject(Actions);
  private readonly campaignsService = inject(CampaignsService);
  private readonly writes = inject(Writes);
  private readonly allTasks = inject(Store).selectSignal(selectAllTasks);

  private readonly loads = loadEffects(campaignLoads, {
    all: user => this.campaignsService.listCampaigns(user),
    latest: (user, since) => this.campaignsService.listCampaignsSinceDate(user, since),
    getLoaded: getCampaignsLoaded,
    getLastLoaded: getCampaignsLastLoaded,
  });
  readonly loadAllCampaigns$ = this.loads.all$;
  readonly loadLatestCampaigns$ = this.loads.latest$;
  readonly loadLatestCampaignsOrAll$ = this.loads.latestOrAll$;

  readonly createCampaignAndTasks$ = writeEffect(actions.CreateCampaignAndTasks, {
    call: ({ campaign }, user) => this.campaignsService.createCampaignWithTasks(campaign, user),
    // The answer may come without tasks. Then the latest tasks are loaded instead, so that the new
    // ones still reach the store.
    success: ([campaign, tasks]) => [
      new actions.CreateCampaignAndTasksSuccess(campaign),
      tasks ? new AddManyTasksSuccess(Task.newArrayFromObjects(tasks)) : new LoadLatestTasks(),
    ],
    error: error => new actions.CreateCampaignAndTasksError(error),
  });

  readonly updateCampaign$ = writeEffect(actions.UpdateCampaign, {
    call: ({ campaign }, user) => this.campaignsService.updateCampaign(campaign, user),
    success: campaign => new actions.UpdateCampaignSuccess(campaign),
    // The campaign from the request goes along with the error here, unlike in the create and
    // delete effects.
    error: (error, { campaign }) => new actions.UpdateCampaignError(error, campaign),
    slice: getCampaignsState,
  });

  /**
   * Its open reach-outs go with it, and go first: a list that is left can be deleted again, but nobody could open tasks
   * without one. What was done stays in the contacts' history, and what the seller has planned is still to be done.
   */
  readonly deleteCampaign$ = writeEffect(actions.DeleteCampaign, {
    // A failed clearing arrives as an outcome and not as a thrown error, so it is thrown here.
    // Otherwise the campaign would be deleted while its tasks were still there.
    call: ({ campaign }, user) =>
      from(this.clear(campaign)).pipe(
        switchMap(outcome =>
          outcome.ok ? this.campaignsService.deleteCampaign(campaign, user) : throwError(() => outcome.error),
        ),
      ),
    success: campaign => new actions.DeleteCampaignSuccess(campaign),
    error: error => new actions.DeleteCampaignError(error),
  });

  /** The editor has closed by now. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CreateCampaignAndTasksError, actions.UpdateCampaignError, actions.DeleteCampaignError),
      map(() => errorNotice()),
    ),
  );

  /**
   * Works on the tasks as the store holds them at this moment. With one completed task, one
   * campaign follow-up and three other open tasks, the completed one is left alone, the follow-up
   * is detached, and the three go through endedTasks.
   */
  private clear({ id }: Campaign): Promise<Outcome<unknown>> {
    const openTasks = this.allTasks().filter(task => task.campaign_id === id && !task.completed);
    const isPlanned = ({ task_type }: Task) => task_type === TaskType.CampaignFollowup;
    // Detached copies no longer carry the campaign's id, so a second attempt at the deletion does
    // not pick them up again.
    const followups = openTasks
      .filter(isPlanned)
      .map(task => new Task({ ...task, task_type: TaskType.Followup, campaign_id: null }));
    const { deleted, skipped } = endedTasks(openTasks.filter(task => !isPlanned(task)));
    // Neither write waits for the other, and both are sent even if their lists are empty.
    return allOutcomes([
      this.writes.send(new UpdateManyTask([...followups, ...skipped]), UpdateManyTaskSuccess),
      this.writes.send(new DeleteManyTask(deleted), DeleteManyTaskSuccess),
    ]);
  }
}

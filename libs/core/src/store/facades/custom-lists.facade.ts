import { Injectable, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { Campaign } from '../../classes/tasks/campaign';
import { CampaignTasks, hasCampaignUpdated, updateTasksForCampaign } from '../../services/campaigns/campaign-rules';
import { ReachOutsUnderWay } from '../../services/campaigns/reach-outs-under-way';
import { NOTHING_TO_DO, Outcome, RecordGone, stepByStep } from '../../utils/outcome';
import * as actions from '../actions/campaigns.actions';
import { Writes } from '../changes/writes';
import { selectTasksByCampaign } from '../queries/task-joins';
import { selectEntitiesCampaign } from '../selectors/campaigns.selectors';
import { TasksFacade } from './tasks.facade';

/** Changes the user's campaigns, which the app calls custom lists. */
@Injectable({ providedIn: 'root' })
export class CustomListsFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly reachOutsUnderWay = inject(ReachOutsUnderWay);
  private readonly campaigns = this.store.selectSignal(selectEntitiesCampaign);
  private readonly tasks = this.store.selectSignal(selectTasksByCampaign);

  private readonly sent = signal<readonly Campaign[]>([]);
  /** New lists that the back end has yet to answer for. */
  readonly coming = this.sent.asReadonly();

  loadLatestCampaignsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestCampaignsOrAll());
  }

  createCustomListAndTasks(campaign: Campaign): Promise<Outcome<Campaign>> {
    this.sent.update(lists => [...lists, campaign]);
    return this.writes
      .send(
        new actions.CreateCampaignAndTasks(new Campaign(campaign)),
        actions.CreateCampaignAndTasksSuccess,
        'campaign',
      )
      .finally(() => this.sent.update(lists => lists.filter(other => other !== campaign)));
  }

  updateCustomList(campaign: Campaign): Promise<Outcome<Campaign>> {
    return this.writes.send(
      new actions.UpdateCampaign(new Campaign(campaign)),
      actions.UpdateCampaignSuccess,
      'campaign',
    );
  }

  /**
   * Saves a list, then who joins and leaves it, then its last day, as stored by then, in all its tasks. By comparing the list with its
   * people, the next save finds what has not arrived.
   */
  updateCustomListAndTasks(campaign: Campaign, people: Partial<CampaignTasks> = {}): Promise<Outcome<unknown>> {
    const { created = [], kept = [], removed = [] } = people;
    const [returning, leaving] = [kept, removed].map(tasks => new Set(tasks.map(({ id }) => id)));
    const stored = () => this.campaigns()[campaign.id];
    // as they are by then: somebody may have been reached on another device
    const tasks = () => this.tasks().get(campaign.id) ?? [];
    const act = stepByStep(
      async () => {
        const before = stored();
        return before && !hasCampaignUpdated(before, campaign) ? NOTHING_TO_DO : this.updateCustomList(campaign);
      },
      // nobody joins a list that has been deleted since
      async () => (stored() ? this.tasksFacade.bulkAddTasks([...created]) : { ok: false, error: new RecordGone() }),
      () => this.tasksFacade.bulkRemoveTasks(tasks().filter(task => leaving.has(task.id) && !task.completed)),
      () =>
        this.tasksFacade.updateManyTasks(
          tasks().flatMap(task => updateTasksForCampaign(stored() ?? campaign, [task], returning.has(task.id))),
        ),
    );
    return this.reachOutsUnderWay.during(created, act);
  }

  deleteCustomList(campaign: Campaign): Promise<Outcome<Campaign>> {
    return this.writes.send(new actions.DeleteCampaign(campaign), actions.DeleteCampaignSuccess, 'campaign');
  }
}

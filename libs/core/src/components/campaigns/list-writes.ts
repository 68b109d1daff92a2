import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { changesOf } from '../../classes/record';
import { Campaign } from '../../classes/tasks/campaign';
import { Task } from '../../classes/tasks/task';
import { CampaignTasks, createReachoutTasksForCampaignContact } from '../../services/campaigns/campaign-rules';
import { CampaignsService } from '../../services/campaigns/campaigns.service';
import { unskipTask } from '../../services/tasks/task-rules';
import { CustomListsFacade } from '../../store/facades/custom-lists.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { selectTasksByCampaign } from '../../store/queries/task-joins';
import { getCampaignsState } from '../../store/selectors/campaigns.selectors';
import { selectAllContacts } from '../../store/selectors/contacts.selectors';
import { NOTHING_TO_DO, Outcome, RecordGone, allOutcomes, stepByStep } from '../../utils/outcome';

/** By contact, whether they are to join a list or to leave it. Who stays although the filters have changed has neither. */
type Answers = ReadonlyMap<string | undefined, boolean | undefined>;

const answersOf = ({ created, kept, removed }: CampaignTasks, removes: boolean): Answers =>
  new Map([
    ...[...created, ...kept.filter(task => task.skipped)].map(task => [task.contact_id, true] as const),
    ...removed.map(task => [task.contact_id, removes ? false : undefined] as const),
  ]);

/**
 * Saves custom lists with the tasks that follow. The list goes first, so that every screen reads its new end and filters
 * while its people are still on their way. Who joins and who leaves is worked out when it is sent, by what holds then.
 */
@Injectable({ providedIn: 'root' })
export class ListWrites {
  private readonly campaignsService = inject(CampaignsService);
  private readonly customListsFacade = inject(CustomListsFacade);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly store = inject(Store);
  private readonly lists = this.store.selectSignal(getCampaignsState);
  private readonly contacts = this.store.selectSignal(selectAllContacts);
  private readonly tasks = this.store.selectSignal(selectTasksByCampaign);

  /** New tasks join the store only with the back end's answer. Until then nobody must get a second one. */
  private readonly coming = new Set<Task>();
  /** By list, who could not join or leave: its next save sends them. */
  private readonly refused = new Map<string, Answers>();

  /** A list's tasks, with those that are on their way. */
  tasksOf(id: string): Task[] {
    return [...(this.tasks().get(id) ?? []), ...[...this.coming].filter(task => task.campaign_id === id)];
  }

  /**
   * Adds somebody, whether or not the filters take them. Yields false if there is nothing to send: they are there already,
   * or the list is no more.
   */
  async add(campaign: Campaign, contact: Contact): Promise<boolean> {
    const tasks = this.tasksOf(campaign.id).filter(({ contact_id }) => contact_id === contact.id);
    if (tasks.some(({ skipped }) => !skipped)) {
      return false;
    }
    const task = new Task({ ...createReachoutTasksForCampaignContact(campaign, contact), created_by_marlo: false });
    // another device may have deleted the list or moved its end: the answer tells
    const { ok } = await this.during([task], this.customListsFacade.updateCustomList(campaign));
    const list = this.lists().entities[campaign.id];
    if (!ok || !list) {
      return false;
    }
    task.date_expired = list.date_expired;
    void (tasks.length
      ? this.tasksFacade.updateTask(unskipTask(tasks[0]))
      : this.during([task], this.tasksFacade.addTask(task)));
    return true;
  }

  /** `people` are those of whom the user has been told, `removes` whether those leave whom the filters don't take any more. */
  update(campaign: Campaign, people: CampaignTasks, removes: boolean): Promise<Outcome<unknown>> {
    const { id } = campaign;
    const answers = answersOf(people, removes);
    const { id: _id, ...changes } = changesOf(campaign);
    return stepByStep(
      async () => {
        const saved = Object.keys(changes).length
          ? await this.customListsFacade.updateCustomList(campaign)
          : NOTHING_TO_DO;
        if (!saved.ok) {
          // the next save may take its filters and end along
          this.refused.set(id, new Map([...(this.refused.get(id) ?? []), ...answers]));
        }
        return saved;
      },
      () => this.updateTasks(id, answers),
    );
  }

  private async updateTasks(id: string, answers: Answers): Promise<Outcome<unknown>> {
    const [list, refused] = [this.lists().entities[id], this.refused.get(id)];
    if (!list) {
      return { ok: false, error: new RecordGone() };
    }
    this.refused.delete(id);
    const agreed = new Map([...(refused ?? []), ...answers]);
    const { created, kept, removed } = this.dueTasks(list, agreed);
    const [returning, leaving] = [new Set(kept), new Set(removed)];
    const changed = (this.tasks().get(id) ?? [])
      .filter(task => !leaving.has(task))
      .flatMap(task => this.campaignsService.updateTasksForCampaign(list, [task], returning.has(task)));
    if (!created.length && !removed.length && !changed.length) {
      return NOTHING_TO_DO;
    }
    // side by side: who leaves is gone from all screens before others have joined
    const outcome = await allOutcomes([
      this.tasksFacade.endTasks(removed),
      this.during(created, this.tasksFacade.bulkAddTasks(created)),
      this.tasksFacade.updateManyTasks(changed),
    ]);
    if (!outcome.ok) {
      this.refused.set(id, new Map([...answersOf(this.dueTasks(list, agreed), true), ...(this.refused.get(id) ?? [])]));
    }
    return outcome;
  }

  /** What is still to be done of what the user has agreed to. */
  private dueTasks(list: Campaign, agreed: Answers): CampaignTasks {
    const tasks = this.tasksOf(list.id);
    const { created, kept, removed } = this.campaignsService.compareTasks(list, this.contacts(), tasks);
    return {
      created: created.filter(task => agreed.get(task.contact_id)),
      kept: kept.filter(task => agreed.get(task.contact_id)),
      removed: removed.filter(task => task.id && agreed.get(task.contact_id) === false),
    };
  }

  private during<T>(tasks: readonly Task[], write: Promise<T>): Promise<T> {
    tasks.forEach(task => this.coming.add(task));
    return write.finally(() => tasks.forEach(task => this.coming.delete(task)));
  }
}

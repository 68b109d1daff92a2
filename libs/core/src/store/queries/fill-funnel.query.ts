import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { first, lastValueFrom, switchMap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { DAILY_MAXES } from '../../constants/daily-maxes';
import { TaskType } from '../../constants/task-types';
import { TasksService } from '../../services/tasks/tasks.service';
import { DateValue, timeOf } from '../../utils/calendar-day';
import { Abandoned, NOTHING_TO_DO, Outcome, allOutcomes, stepByStep } from '../../utils/outcome';
import { UpdateManyContact, UpdateManyContactSuccess } from '../actions/contacts.actions';
import { AddManyTasks, AddManyTasksSuccess, UpdateManyTask, UpdateManyTaskSuccess } from '../actions/tasks.actions';
import { selectAllContacts, selectEntitiesContact } from '../selectors/contacts.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { isFirstScreen } from '../slices/early-actions';
import { WriteQueue } from '../changes/write-queue';
import { Writes } from '../changes/writes';
import { selectTasksByContact } from './task-joins';
import { TasksQuery } from './tasks.query';

/** The reach-outs of a day when nothing else is asked for. */
export const FILL_FUNNEL_REACHOUT_MAX = 5;

const { Prospect, No_Contact_Type } = ContactType;

const TURN = 'funnel';
const ABANDONED = { ok: false, error: new Abandoned() } as const;

/**
 * Keeps the day's list of reach-outs full: it makes prospects of contacts without a type, and takes its own
 * reach-outs back when there are too many.
 */
@Injectable({ providedIn: 'root' })
export class FillFunnelQuery {
  private readonly store = inject(Store);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly tasksService = inject(TasksService);
  private readonly writes = inject(Writes);
  private readonly queue = inject(WriteQueue);

  private readonly marloUser = this.store.selectSignal(getMarloUser);
  private readonly tasks = this.store.selectSignal(selectAllTasks);
  private readonly contacts = this.store.selectSignal(selectAllContacts);
  private readonly tasksByContact = this.store.selectSignal(selectTasksByContact);
  private readonly contactsById = this.store.selectSignal(selectEntitiesContact);

  /** Right after a start, the most promising contacts may be still to come. */
  private readonly allRecords$ = this.store.select(isFirstScreen).pipe(first(isFirst => !isFirst));

  private lastWish?: object;

  fillFunnelWithReachoutsForUserIfSet(): void {
    const isSet = () => !!this.marloUser()?.fill_funnel;
    if (isSet()) {
      this.fill(() => this.userMaximum(), isSet);
    }
  }

  /** As many as the user's daily intensity says. */
  fillFunnelWithReachoutsForUser(): void {
    this.fill(() => this.userMaximum());
  }

  fillFunnelWithReachouts(maxNumber = FILL_FUNNEL_REACHOUT_MAX): void {
    this.fill(() => maxNumber);
  }

  /** Takes back what the app has made. */
  unfillFunnel(): Promise<Outcome<unknown>> {
    this.lastWish = undefined;
    return this.inTurn(() => this.removeFunnelTasks(this.getTodaysReachouts(), this.contacts()));
  }

  /** The first `maxNum` of the app's own, or all. Whoever was written to may still answer, and is not taken off. */
  removeFunnelTasks(tasks: readonly Task[], contacts: readonly Contact[], maxNum?: number): Promise<Outcome<unknown>> {
    return this.withdraw(tasks.filter(isUnbegun).slice(0, maxNum || undefined), contacts);
  }

  removeFunnelTask(task: Task, contact?: Contact): void {
    void this.withdraw([task], contact ? [contact] : []);
  }

  private userMaximum(): number {
    const dailyType = this.marloUser()?.daily_type;
    return (dailyType && DAILY_MAXES[dailyType]?.[TaskType.Reachout]) || FILL_FUNNEL_REACHOUT_MAX;
  }

  /** Of several wishes that wait, only the last one counts. */
  private fill(maximum: () => number, isWanted = () => true): void {
    const wish = (this.lastWish = {});
    void this.inTurn(async () => (wish === this.lastWish && isWanted() ? this.bringTo(maximum()) : ABANDONED));
  }

  /** Until a run's writes are answered, the day can't be counted. */
  private inTurn(run: () => Promise<Outcome<unknown>>): Promise<Outcome<unknown>> {
    return lastValueFrom(
      this.queue.inTurn([TURN], () => this.allRecords$.pipe(switchMap(run))),
      { defaultValue: ABANDONED },
    );
  }

  private async bringTo(maxNumber: number): Promise<Outcome<unknown>> {
    const todaysReachouts = this.getTodaysReachouts();
    const missing = maxNumber - todaysReachouts.length;
    if (missing < 0) {
      return this.removeFunnelTasks(todaysReachouts, this.contacts(), -missing);
    }
    return missing > 0 ? this.addReachouts(missing, todaysReachouts) : NOTHING_TO_DO;
  }

  /** Open ones, and those done today. */
  private getTodaysReachouts(): Task[] {
    const reachouts = this.tasksService.getTasksByTaskType(this.tasks(), TaskType.Reachout);
    return this.tasksService.getTodaysAndBeforeTasks(reachouts, false);
  }

  /** Reach-outs taken back earlier return first; the rest are new ones for the most promising contacts. */
  private async addReachouts(missing: number, todaysReachouts: readonly Task[]): Promise<Outcome<unknown>> {
    const reusable = new Map(this.getReusableReachouts().map(task => [task.contact_id!, task]));
    const taken = new Set(todaysReachouts.map(task => task.contact_id));
    const chosenIds = [...new Set([...reusable.keys(), ...getCandidates(this.contacts()).map(({ id }) => id)])]
      .filter(id => !taken.has(id))
      .slice(0, missing);
    const made = { task_type: TaskType.Reachout, date_assigned: new Date(), created_by_marlo: true };
    const reachouts = chosenIds.map(id => reusable.get(id) ?? new Task({ ...made, contact: this.contactsById()[id] }));
    const outcome = await allOutcomes([
      this.writes.send(new UpdateManyTask(reachouts.filter(({ id }) => id)), UpdateManyTaskSuccess),
      this.writes.send(new AddManyTasks(reachouts.filter(({ id }) => !id)), AddManyTasksSuccess),
    ]);
    await this.makeProspects(chosenIds);
    return outcome;
  }

  /** Those of this run's contacts who have a reach-out or a plan: some may have been refused, or begun meanwhile. */
  private makeProspects(contactIds: readonly string[]): Promise<Outcome<unknown>> {
    const reached = new Set(this.getTodaysReachouts().map(task => task.contact_id));
    const contacts = contactIds.flatMap(id => ((reached.has(id) || this.hasPlan(id)) && this.contactsById()[id]) || []);
    return this.saveType(
      contacts.filter(({ contact_type }) => !contact_type),
      Prospect,
    );
  }

  /** Of contacts without news since. One that has expired would not fill the day. */
  private getReusableReachouts(): Task[] {
    const withdrawn = this.tasksService.getMarloSkippedTasks(this.tasks(), TaskType.Reachout).filter(task => {
      const contact = this.contactsById()[task.contact_id ?? ''];
      // whom the user has sorted since would lose that with the next lighter pace
      const mayReturn = contact && (!contact.contact_type || this.staysProspect(contact));
      const hasNews = this.tasksByContact().get(task.contact_id)?.some(isSince(task));
      return mayReturn && !hasNews && !this.tasksQuery.isContactDoNotContact(contact);
    });
    return this.tasksService.getTodaysAndBeforeTasks(withdrawn.map(task => this.tasksService.unskipTask(task)));
  }

  /** Prospects become typeless again, but for those with a status or something that the user has planned. */
  private async withdraw(tasks: readonly Task[], contacts: readonly Contact[]): Promise<Outcome<unknown>> {
    const taskIds = new Set(tasks.map(({ id }) => id));
    const contactIds = new Set(tasks.map(task => task.contact_id));
    const prospects = contacts
      .filter(({ id, contact_type }) => contactIds.has(id) && contact_type === Prospect)
      .filter(contact => !this.staysProspect(contact));
    const outcome = await stepByStep(
      () => this.saveType(prospects, No_Contact_Type),
      () => {
        // the user may have begun or moved one meanwhile
        const unbegun = this.tasks().filter(task => taskIds.has(task.id) && isUnbegun(task));
        const skipped = unbegun.map(task => new Task({ ...this.tasksService.skipTask(task), skipped_by_marlo: true }));
        return this.writes.send(new UpdateManyTask(skipped), UpdateManyTaskSuccess);
      },
    );
    await this.makeProspects(prospects.map(({ id }) => id));
    return outcome;
  }

  private staysProspect({ id, contact_type, prospect_status }: Contact): boolean {
    return contact_type === Prospect && (!!prospect_status || this.hasPlan(id));
  }

  private hasPlan(contactId: string): boolean {
    return !!this.tasksByContact().get(contactId)?.some(isPlannedByUser);
  }

  private async saveType(contacts: readonly Contact[], contact_type: ContactType): Promise<Outcome<unknown>> {
    const changed = contacts.map(contact => contact.withType(contact_type));
    return changed.length ? this.writes.send(new UpdateManyContact(changed), UpdateManyContactSuccess) : NOTHING_TO_DO;
  }
}

const isUnbegun = (task: Task) =>
  task.created_by_marlo && !task.skipped && !task.completed && !task.is_pending && !task.last_communication_method;

/** Those of a custom list are made by the back end, and bear no mark. */
const isPlannedByUser = (task: Task) => (task.created_by_marlo === false || !!task.campaign_id) && !task.skipped;

/** What the user has planned, done or taken off the day after the app took this one back. */
function isSince({ dateSkipped }: Task): (task: Task) => boolean {
  const isLater = (date: DateValue) => timeOf(date ?? null) > timeOf(dateSkipped);
  return task => !task.skipped_by_marlo && [task.created, task.dateCompleted, task.dateSkipped].some(isLater);
}

/** Contacts without a type: the surest guesses at a prospect first, then those least sure to be something else. */
function getCandidates(contacts: readonly Contact[]): Contact[] {
  const untyped = contacts.filter(contact => !contact.contact_type && !contact.do_not_contact);
  const isGuessedProspect = (contact: Contact) => contact.contact_type_guessed === Prospect;
  const certainty = (contact: Contact) => contact.contact_type_guessed_percentage ?? 0;
  return [
    ...untyped
      .filter(contact => isGuessedProspect(contact) && typeof contact.contact_type_guessed_percentage === 'number')
      .sort((a, b) => certainty(b) - certainty(a)),
    ...untyped.filter(contact => !isGuessedProspect(contact)).sort((a, b) => certainty(a) - certainty(b)),
  ];
}

import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { DAILY_MAXES } from '../../constants/daily-maxes';
import { TaskType } from '../../constants/task-types';
import { refusedOf } from '../../services/rest/bulk-write';
import { TasksService } from '../../services/tasks/tasks.service';
import { Abandoned } from '../../utils/outcome';
import { ActionClass } from '../actions/action';
import { UpdateManyContact, UpdateManyContactSuccess } from '../actions/contacts.actions';
import { AddManyTasks, AddManyTasksSuccess, UpdateManyTask, UpdateManyTaskSuccess } from '../actions/tasks.actions';
import { sessionEnd$ } from '../loads/load-effects';
import { selectAllContacts, selectEntitiesContact } from '../selectors/contacts.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { Writes } from '../changes/writes';
import { TasksQuery } from './tasks.query';

/** The reach-outs of a day when nothing else is asked for. */
export const FILL_FUNNEL_REACHOUT_MAX = 5;

const { Prospect, No_Contact_Type } = ContactType;

/** Counts the day, and gives the writes that it has begun. */
type Run = () => Promise<unknown>[];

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

  private readonly marloUser = this.store.selectSignal(getMarloUser);
  private readonly tasks = this.store.selectSignal(selectAllTasks);
  private readonly contacts = this.store.selectSignal(selectAllContacts);
  private readonly contactsById = this.store.selectSignal(selectEntitiesContact);

  /** Until a run's writes are answered, the day can't be counted: the last wish waits for them. */
  private isRunning = false;
  private waiting?: Run;

  constructor() {
    sessionEnd$(inject(Actions)).subscribe(() => (this.waiting = undefined));
  }

  fillFunnelWithReachoutsForUserIfSet(): void {
    if (this.marloUser()?.fill_funnel) {
      this.fillFunnelWithReachoutsForUser();
    }
  }

  /** As many as the user's daily intensity says. */
  fillFunnelWithReachoutsForUser(): void {
    const dailyType = this.marloUser()?.daily_type;
    this.fillFunnelWithReachouts(dailyType ? DAILY_MAXES[dailyType]?.[TaskType.Reachout] : undefined);
  }

  fillFunnelWithReachouts(maxNumber = FILL_FUNNEL_REACHOUT_MAX): void {
    this.inTurn(() => {
      const todaysReachouts = this.getTodaysReachouts();
      const missing = maxNumber - todaysReachouts.length;
      if (missing < 0) {
        return this.withdraw(ownOpenTasks(todaysReachouts, -missing), this.contacts());
      }
      return missing > 0 ? this.addReachouts(missing, todaysReachouts) : [];
    });
  }

  unfillFunnel(): void {
    this.inTurn(() => this.withdraw(ownOpenTasks(this.getTodaysReachouts()), this.contacts()));
  }

  /** Takes back open reach-outs that the app made: the first `maxNum` of them, or all. */
  removeFunnelTasks(tasks: readonly Task[], contacts: readonly Contact[], maxNum?: number): void {
    this.withdraw(ownOpenTasks(tasks, maxNum), contacts);
  }

  removeFunnelTask(task: Task, contact?: Contact): void {
    this.withdraw([task], contact ? [contact] : []);
  }

  private inTurn(run: Run): void {
    if (this.isRunning) {
      this.waiting = run;
      return;
    }
    const writes = run();
    this.isRunning = writes.length > 0;
    if (this.isRunning) {
      void Promise.allSettled(writes).then(() => this.runWaiting());
    }
  }

  private runWaiting(): void {
    const next = this.waiting;
    this.isRunning = false;
    this.waiting = undefined;
    if (next) {
      this.inTurn(next);
    }
  }

  /** Open ones, and those done today. */
  private getTodaysReachouts(): Task[] {
    const reachouts = this.tasksService.getTasksByTaskType(this.tasks(), TaskType.Reachout);
    return this.tasksService.getTodaysAndBeforeTasks(reachouts, false);
  }

  /** Reach-outs taken back earlier return first; the rest are new ones for the most promising contacts. */
  private addReachouts(missing: number, todaysReachouts: readonly Task[]): Promise<unknown>[] {
    const reused = this.getReusableReachouts().slice(0, missing);
    const taken = new Set([...todaysReachouts, ...reused].map(task => task.contact_id));
    const chosen = getCandidates(this.contacts())
      .filter(contact => !taken.has(contact.id))
      .slice(0, missing - reused.length);
    const newTasks = chosen.map(
      contact => new Task({ task_type: TaskType.Reachout, date_assigned: new Date(), contact, created_by_marlo: true }),
    );
    const prospects = [...reused.flatMap(task => this.contactOf(task) ?? []), ...chosen];

    // without a reach-out, nobody would look after a new prospect
    const undo = (refused: readonly Task[]) => this.giveTypesBack(refused, Prospect, No_Contact_Type);
    return [
      this.saveTasks(new UpdateManyTask(reused), UpdateManyTaskSuccess, undo),
      this.saveTasks(new AddManyTasks(newTasks), AddManyTasksSuccess, undo),
      this.saveType(prospects, Prospect),
    ];
  }

  /** As they are when brought back; one that has expired since would not fill the day. */
  private getReusableReachouts(): Task[] {
    const withdrawn = this.tasksService.getMarloSkippedTasks(this.tasks(), TaskType.Reachout).filter(task => {
      const contact = this.contactOf(task);
      return contact && !contact.contact_type && !this.tasksQuery.isContactDoNotContact(contact);
    });
    return this.tasksService.getTodaysAndBeforeTasks(withdrawn.map(task => this.tasksService.unskipTask(task)));
  }

  private contactOf(task: Task): Contact | undefined {
    return this.contactsById()[task.contact_id ?? task.contact?.id ?? ''];
  }

  /** Prospects become typeless again; a type that the user has given them since stays. */
  private withdraw(tasks: readonly Task[], contacts: readonly Contact[]): Promise<unknown>[] {
    const skipped = tasks.map(task => new Task({ ...this.tasksService.skipTask(task), skipped_by_marlo: true }));
    const contactIds = new Set(tasks.map(task => task.contact_id));
    const prospects = contacts.filter(({ id, contact_type }) => contactIds.has(id) && contact_type === Prospect);
    const undo = (refused: readonly Task[]) =>
      this.giveTypesBack(
        refused.filter(task => prospects.some(({ id }) => id === task.contact_id)),
        No_Contact_Type,
        Prospect,
      );
    return [
      this.saveTasks(new UpdateManyTask(skipped), UpdateManyTaskSuccess, undo),
      this.saveType(prospects, No_Contact_Type),
    ];
  }

  private async saveTasks(
    request: UpdateManyTask | AddManyTasks,
    success: ActionClass,
    undo: (refused: readonly Task[]) => Promise<unknown>,
  ): Promise<void> {
    const outcome = await this.writes.send(request, success);
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      await undo(refusedOf(outcome.error, request.tasks));
    }
  }

  private saveType(contacts: readonly Contact[], contact_type: ContactType): Promise<unknown> {
    const changed = contacts.map(contact => new Contact({ ...contact, contact_type }));
    return this.writes.send(new UpdateManyContact(changed), UpdateManyContactSuccess);
  }

  /** For the contacts of refused tasks, as long as they have the type that the run gave them. */
  private async giveTypesBack(refused: readonly Task[], given: ContactType, former: ContactType): Promise<void> {
    const contacts = refused
      .flatMap(task => this.contactOf(task) ?? [])
      .filter(contact => (contact.contact_type ?? No_Contact_Type) === given);
    if (contacts.length) {
      await this.saveType(contacts, former);
    }
  }
}

function ownOpenTasks(tasks: readonly Task[], maxNum?: number): Task[] {
  return tasks.filter(task => task.created_by_marlo && !task.completed).slice(0, maxNum || undefined);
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

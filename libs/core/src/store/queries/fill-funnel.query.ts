import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contact';
import { Task } from '../../classes/task';
import { ContactType } from '../../constants/contact-types';
import { DAILY_MAXES } from '../../constants/daily-maxes';
import { TaskType } from '../../constants/task-types';
import { TasksService } from '../../services/tasks/tasks.service';
import { ofAction } from '../actions/action';
import { UpdateManyContact } from '../actions/contacts.actions';
import { AddManyTasks, AddManyTasksError, AddManyTasksSuccess, UpdateManyTask } from '../actions/tasks.actions';
import { sessionEnd$ } from '../load-effects';
import { selectAllContacts, selectEntitiesContact } from '../selectors/contacts.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { TasksQuery } from './tasks.query';

/** The reach-outs of a day when nothing else is asked for. */
export const FILL_FUNNEL_REACHOUT_MAX = 5;

/**
 * Keeps the day's list of reach-outs full: it makes prospects of contacts without a type, and takes its own
 * reach-outs back when there are too many.
 */
@Injectable({ providedIn: 'root' })
export class FillFunnelQuery {
  private readonly store = inject(Store);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly tasksService = inject(TasksService);

  private readonly marloUser = this.store.selectSignal(getMarloUser);
  private readonly tasks = this.store.selectSignal(selectAllTasks);
  private readonly contacts = this.store.selectSignal(selectAllContacts);
  private readonly contactsById = this.store.selectSignal(selectEntitiesContact);

  /** Until new reach-outs are in, the day can't be counted: the last wish waits for them. */
  private isCreating = false;
  private waiting?: () => void;

  constructor() {
    const actions$ = inject(Actions);
    actions$.pipe(ofAction(AddManyTasksSuccess, AddManyTasksError)).subscribe(() => {
      const next = this.waiting;
      this.reset();
      next?.();
    });
    actions$.pipe(ofAction(AddManyTasksError)).subscribe(({ tasks }) => this.giveTypesBack(tasks));
    sessionEnd$(actions$).subscribe(() => this.reset());
  }

  fillFunnelWithReachoutsForUserIfSet(): void {
    if (this.marloUser()?.fill_funnel) {
      this.fillFunnelWithReachoutsForUser();
    }
  }

  /** As many as the user's daily intensity says. */
  fillFunnelWithReachoutsForUser(): void {
    const dailyType = this.marloUser()?.daily_type;
    this.fillFunnelWithReachouts(dailyType && DAILY_MAXES[dailyType]?.[TaskType.Reachout]);
  }

  fillFunnelWithReachouts(maxNumber = FILL_FUNNEL_REACHOUT_MAX): void {
    this.whenCounted(() => {
      const todaysReachouts = this.getTodaysReachouts();
      const missing = maxNumber - todaysReachouts.length;
      if (missing > 0) {
        this.addReachouts(missing, todaysReachouts);
      } else if (missing < 0) {
        this.removeFunnelTasks(todaysReachouts, this.contacts(), -missing);
      }
    });
  }

  unfillFunnel(): void {
    this.whenCounted(() => this.removeFunnelTasks(this.getTodaysReachouts(), this.contacts()));
  }

  /** Takes back open reach-outs that the app made: the first `maxNum` of them, or all. */
  removeFunnelTasks(tasks: readonly Task[], contacts: readonly Contact[], maxNum?: number): void {
    const own = tasks.filter(task => task.created_by_marlo && !task.completed);
    this.withdraw(own.slice(0, maxNum || own.length), contacts);
  }

  removeFunnelTask(task: Task, contact?: Contact): void {
    this.withdraw([task], contact ? [contact] : []);
  }

  private whenCounted(work: () => void): void {
    if (this.isCreating) {
      this.waiting = work;
    } else {
      work();
    }
  }

  private reset(): void {
    this.isCreating = false;
    this.waiting = undefined;
  }

  /** Open ones, and those done today. */
  private getTodaysReachouts(): Task[] {
    const reachouts = this.tasksService.getTasksByTaskType(this.tasks(), TaskType.Reachout);
    return this.tasksService.getTodaysAndBeforeTasks(reachouts, false);
  }

  /** Reach-outs taken back earlier return first; the rest are new ones for the most promising contacts. */
  private addReachouts(missing: number, todaysReachouts: readonly Task[]): void {
    const reused = this.getReusableReachouts().slice(0, missing);
    const taken = new Set([...todaysReachouts, ...reused].map(task => task.contact_id));
    const chosen = getCandidates(this.contacts())
      .filter(contact => !taken.has(contact.id))
      .slice(0, missing - reused.length);
    const newTasks = chosen.map(
      contact => new Task({ task_type: TaskType.Reachout, date_assigned: new Date(), contact, created_by_marlo: true }),
    );
    const prospects = [...reused.flatMap(task => this.contactOf(task) ?? []), ...chosen];

    this.isCreating = newTasks.length > 0;
    this.store.dispatch(new UpdateManyTask(reused));
    this.store.dispatch(new AddManyTasks(newTasks));
    this.store.dispatch(new UpdateManyContact(prospects.map(contact => withType(contact, ContactType.Prospect))));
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
    return this.contactsById()[task.contact_id ?? ''];
  }

  private withdraw(tasks: readonly Task[], contacts: readonly Contact[]): void {
    const contactIds = new Set(tasks.map(task => task.contact_id));
    this.store.dispatch(
      new UpdateManyTask(tasks.map(task => new Task({ ...this.tasksService.skipTask(task), skipped_by_marlo: true }))),
    );
    this.removeTypes(contacts.filter(contact => contactIds.has(contact.id)));
  }

  /** Without a reach-out, nobody would look after the new prospects. */
  private giveTypesBack(refused: readonly Task[]): void {
    const own = refused.filter(task => task.created_by_marlo);
    if (own.length) {
      this.removeTypes(own.flatMap(task => this.contactsById()[task.contact?.id ?? ''] ?? []));
    }
  }

  /** Prospects become typeless again; a type that the user has given them since stays. */
  private removeTypes(contacts: readonly Contact[]): void {
    const prospects = contacts.filter(contact => contact.contact_type === ContactType.Prospect);
    this.store.dispatch(
      new UpdateManyContact(prospects.map(contact => withType(contact, ContactType.No_Contact_Type))),
    );
  }
}

function withType(contact: Contact, contact_type: ContactType): Contact {
  return new Contact({ ...contact, contact_type });
}

/** Contacts without a type: the surest guesses at a prospect first, then those least sure to be something else. */
function getCandidates(contacts: readonly Contact[]): Contact[] {
  const untyped = contacts.filter(contact => !contact.contact_type && !contact.do_not_contact);
  const isGuessedProspect = (contact: Contact) => contact.contact_type_guessed === ContactType.Prospect;
  const certainty = (contact: Contact) => contact.contact_type_guessed_percentage ?? 0;
  return [
    ...untyped
      .filter(contact => isGuessedProspect(contact) && typeof contact.contact_type_guessed_percentage === 'number')
      .sort((a, b) => certainty(b) - certainty(a)),
    ...untyped.filter(contact => !isGuessedProspect(contact)).sort((a, b) => certainty(a) - certainty(b)),
  ];
}

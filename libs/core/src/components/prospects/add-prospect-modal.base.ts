import { DestroyRef, Directive, inject, model, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { filledIn } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { ProspectWithoutTask } from '../../services/contacts/prospect-without-task';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { NOTHING_TO_DO, Outcome, allOutcomes, stepByStep } from '../../utils/outcome';
import { sameItems } from '../../utils/same-items';
import { Saving } from '../../utils/saving';
import { noteBelow } from '../../utils/texts';
import type { NoteTarget } from '../tasks/add-note-tags-modal.base';
import { DateChoice } from '../tasks/date-choice';
import { newestRecord } from '../common/newest-record';
import { AddProspectStep } from './add-prospect-step';

/**
 * Records a prospect with a first reach-out, a note and tags, and a follow-up where the reach-out is already done.
 * Each write leaves out what is stored, so a second try after a refusal sends only what is missing.
 */
@Directive()
export abstract class AddProspectModalBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksQuery = inject(TasksQuery);

  /** A stored contact, or one that is still to be created. */
  readonly contact = model(new Contact());
  readonly step = model(AddProspectStep.ContactDetails);

  readonly contactInfoValid = signal(false);
  readonly followupDate = signal<Date | undefined>(undefined);
  readonly note = signal('');
  /** The very object of `contact`, `reachoutDraft` or `followupDraft`. */
  readonly noteAttachedType = signal<NoteTarget | undefined>(undefined);

  /** The note editor tells its targets apart by identity, so these stand for the two tasks throughout. */
  protected readonly reachoutDraft = new Task({ task_type: TaskType.Reachout, created_by_marlo: false });
  protected readonly followupDraft = new Task({ task_type: TaskType.Followup, created_by_marlo: false });
  /** The reach-out and the follow-up, once they are stored. */
  readonly task = signal<Task | undefined>(undefined);
  readonly nextTask = signal<Task | undefined>(undefined);

  private readonly created = signal<Contact | undefined>(undefined);
  protected readonly currentContact = newestRecord(selectEntitiesContact, () => this.created() ?? this.contact());
  private readonly currentTask = newestRecord(selectEntitiesTask, this.task);
  private readonly currentNextTask = newestRecord(selectEntitiesTask, this.nextTask);
  /** A copy, while the user has changed tags since the last save. */
  protected readonly tagged = signal<Contact | undefined>(undefined);

  protected readonly saving = new Saving();
  private readonly choice = new DateChoice();
  /** What has been added to the profile from here. */
  private profileNote = '';
  /** The notes of the reach-out and the follow-up before this visit of the note step. */
  private earlierNotes: (string | undefined)[] = [];
  private followupAdded?: Promise<Outcome<Task>>;

  abstract close(): void;
  protected abstract announceProspect(): void;
  protected abstract announceFollowup(date: Date): void;

  showReachoutScheduler(): void {
    this.step.set(AddProspectStep.ReachoutScheduler);
  }

  setDate(date: Date, alreadyDone = false): void {
    this.choice.set(date, alreadyDone);
    this.showNoteTags();
  }

  handleAlreadyDoneChange(): void {
    this.choice.markDone();
  }

  showNoteTags(): void {
    this.step.set(AddProspectStep.AddNoteTags);
  }

  updateTags(tags: readonly string[]): void {
    this.tagged.update(copy => new Contact({ ...(copy ?? this.currentContact()), tags: [...tags] }));
  }

  updateNoteAttachedType(item: NoteTarget | undefined): void {
    this.noteAttachedType.set(item);
  }

  /** The first visit of the note step. */
  save(): void {
    const writes = () =>
      stepByStep(
        () => this.createProspect(),
        () => this.saveAll(() => this.addReachout(), ContactType.Prospect),
      );
    if (this.choice.alreadyDone()) {
      this.saving.run(writes, () => {
        this.announceProspect();
        this.endNote();
        this.goTo(AddProspectStep.FollowupScheduler);
      });
    } else {
      this.saving.once(writes, () => {
        this.announceProspect();
        this.close();
      });
    }
  }

  setFollowupDate(date: Date): void {
    if (this.followupAdded) {
      return;
    }
    this.followupDate.set(date);
    this.step.set(AddProspectStep.FollowupFinalize);
    void this.addFollowup().then(({ ok }) => {
      if (!ok && this.step() === AddProspectStep.FollowupFinalize) {
        this.goTo(AddProspectStep.FollowupScheduler);
      }
    });
  }

  /** Every later visit of the note step. */
  saveFollowup(): void {
    this.saving.run(
      () => this.saveAll(() => this.addFollowup()),
      () => {
        this.endNote();
        this.goTo(AddProspectStep.FollowupFinalize);
      },
    );
  }

  /** The next visit of the note step has a note of its own: what is stored stays where it is. */
  private endNote(): void {
    this.note.set('');
    this.profileNote = '';
    this.earlierNotes = [this.currentTask()?.notes, this.currentNextTask()?.notes];
  }

  private goTo(step: AddProspectStep): void {
    if (!this.destroyRef.destroyed) {
      this.step.set(step);
    }
  }

  /** A refused type or tag keeps nothing else back. */
  private saveAll(addTask: () => Promise<Outcome<unknown>>, type?: ContactType): Promise<Outcome<unknown>> {
    return allOutcomes([this.saveContact(type), stepByStep(addTask, () => this.saveNote())]);
  }

  /** With the reach-out, unless that is refused. */
  private async createProspect(): Promise<Outcome<unknown>> {
    if (this.currentContact().id) {
      return NOTHING_TO_DO;
    }
    const contact = this.currentContact();
    const { tags } = this.tagged() ?? contact;
    const prospect = new Contact({ ...contact, tags, contact_type: ContactType.Prospect });
    const reachout = this.newReachout();
    const added = await this.contactsFacade.addProspectAndReachout(filledIn(this, prospect), reachout);
    if (added.ok) {
      this.created.set(added.value);
      this.tagged.set(undefined);
      this.task.set(await firstValueFrom(this.tasksQuery.getLastCreatedTaskForContact(added.value.id)));
    } else if (added.error instanceof ProspectWithoutTask) {
      this.created.set(added.error.contact);
      this.tagged.set(undefined);
    }
    return added;
  }

  private async addReachout(): Promise<Outcome<unknown>> {
    if (this.task()) {
      return NOTHING_TO_DO;
    }
    const reachout = new Task({ ...this.newReachout(), contact_id: this.currentContact().id });
    const added = await this.tasksFacade.addTask(reachout);
    this.task.set(added.ok ? added.value : undefined);
    return added;
  }

  private newReachout(): Task {
    const reachout = this.choice.applyTo(this.reachoutDraft);
    if (this.note() && this.noteAttachedType() !== this.contact()) {
      reachout.notes = this.note();
    }
    return reachout;
  }

  /** Whoever asks while the follow-up is under way waits for that one. */
  private addFollowup(): Promise<Outcome<Task>> {
    const date = this.followupDate()!;
    const followup = new Task({ ...this.followupDraft, date_assigned: date, contact_id: this.currentContact().id });
    return (this.followupAdded ??= this.tasksFacade.addTask(filledIn(this, followup)).then(added => {
      if (added.ok) {
        this.nextTask.set(added.value);
        this.announceFollowup(date);
      } else {
        this.followupAdded = undefined;
      }
      return added;
    }));
  }

  private async saveContact(contact_type = this.currentContact().contact_type): Promise<Outcome<unknown>> {
    const stored = this.currentContact();
    const tagged = this.tagged() ?? stored;
    if (contact_type === stored.contact_type && sameItems(tagged.tags, stored.tags)) {
      return NOTHING_TO_DO;
    }
    const updated = await this.contactsFacade.updateContact(tagged.withType(contact_type));
    if (updated.ok) {
      this.tagged.set(undefined);
    }
    return updated;
  }

  private async saveNote(): Promise<Outcome<unknown>> {
    const [notes, target, contact] = [this.note(), this.noteAttachedType(), this.currentContact()];
    const isFollowup = target === this.followupDraft;
    const task = isFollowup ? this.currentNextTask() : target === this.reachoutDraft ? this.currentTask() : undefined;
    if (!notes.trim() || (!task && notes === this.profileNote)) {
      return NOTHING_TO_DO;
    }
    if (task) {
      const all = noteBelow(this.earlierNotes[isFollowup ? 1 : 0], notes);
      return all === task.notes ? NOTHING_TO_DO : this.tasksFacade.updateTask(new Task({ ...task, notes: all }));
    }
    const added = await this.contactsFacade.addContactNote(new ContactNote({ contact_id: contact.id, contact, notes }));
    this.profileNote = added.ok ? notes : this.profileNote;
    return added;
  }
}

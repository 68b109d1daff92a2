import { DestroyRef, Directive, inject, model, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { mergeEditedTags } from '../../services/contacts/contact-tags';
import { ProspectWithoutTask } from '../../services/contacts/prospect-without-task';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { NOTHING_TO_DO, Outcome, stepByStep } from '../../utils/outcome';
import { sameItems } from '../../utils/same-items';
import { Saving } from '../../utils/saving';
import type { NoteTarget } from '../tasks/add-note-tags-modal.base';
import { DateChoice } from '../tasks/date-choice';
import { newestRecord } from '../tasks/newest-record';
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
  /** The very object of `contact`, `reachoutDraft` or `nextTask`. */
  readonly noteAttachedType = signal<NoteTarget | undefined>(undefined);

  /** The note editor tells its targets apart by identity, so this one stands for the reach-out throughout. */
  protected readonly reachoutDraft = new Task({ task_type: TaskType.Reachout, created_by_marlo: false });
  /** The reach-out and the follow-up, once they are stored. */
  readonly task = signal<Task | undefined>(undefined);
  readonly nextTask = signal<Task | undefined>(undefined);

  private readonly created = signal<Contact | undefined>(undefined);
  protected readonly currentContact = newestRecord(selectEntitiesContact, () => this.created() ?? this.contact());
  private readonly currentTask = newestRecord(selectEntitiesTask, this.task);
  private readonly currentNextTask = newestRecord(selectEntitiesTask, this.nextTask);
  /** None while the user has changed no tag since the last save. */
  protected readonly tagsEdit = signal<{ before: readonly string[]; after: readonly string[] } | undefined>(undefined);

  protected readonly saving = new Saving();
  private readonly choice = new DateChoice();
  private contactNote?: ContactNote;
  private followupAdded?: Promise<Outcome<Task>>;

  abstract close(): void;
  protected abstract announceProspect(): void;
  protected abstract announceFollowup(date: Date): void;

  showReachoutScheduler(): void {
    this.step.set(AddProspectStep.ReachoutScheduler);
  }

  setDate(date: Date, alreadyDone = false): void {
    this.choice.set(date, alreadyDone);
    this.step.set(AddProspectStep.AddNoteTags);
  }

  handleAlreadyDoneChange(): void {
    this.choice.markDone();
  }

  updateTags(after: readonly string[]): void {
    this.tagsEdit.update(edit => ({ before: edit?.before ?? this.currentContact().tags, after }));
  }

  updateNoteAttachedType(item: NoteTarget | undefined): void {
    this.noteAttachedType.set(item);
  }

  /** The first visit of the note step. */
  save(): void {
    const writes = () =>
      stepByStep(
        () => this.addReachout(),
        () => this.saveTags(),
        () => this.saveNote(),
      );
    if (this.choice.alreadyDone()) {
      this.saving.run(writes, () => {
        this.announceProspect();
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
      () =>
        stepByStep(
          () => this.addFollowup(),
          () => this.saveTags(),
          () => this.saveNote(),
        ),
      () => this.goTo(AddProspectStep.FollowupFinalize),
    );
  }

  private goTo(step: AddProspectStep): void {
    if (!this.destroyRef.destroyed) {
      this.step.set(step);
    }
  }

  private async addReachout(): Promise<Outcome<unknown>> {
    if (this.task()) {
      return NOTHING_TO_DO;
    }
    const prospect = new Contact({ ...this.taggedContact(), contact_type: ContactType.Prospect });
    const reachout = this.choice.applyTo(this.reachoutDraft);
    if (this.note() && this.noteAttachedType() !== this.contact()) {
      reachout.notes = this.note();
    }
    if (!prospect.id) {
      return this.createProspect(prospect, reachout);
    }
    return stepByStep(
      () => this.updateContact(prospect),
      async () => {
        const added = await this.tasksFacade.addTask(new Task({ ...reachout, contact_id: prospect.id }));
        this.task.set(added.ok ? added.value : undefined);
        return added;
      },
    );
  }

  private async createProspect(prospect: Contact, reachout: Task): Promise<Outcome<unknown>> {
    const added = await this.contactsFacade.addProspectAndReachout(prospect, reachout);
    if (added.ok) {
      this.created.set(added.value);
      this.tagsEdit.set(undefined);
      this.task.set(await firstValueFrom(this.tasksQuery.getLastCreatedTaskForContact(added.value.id)));
    } else if (added.error instanceof ProspectWithoutTask) {
      this.created.set(added.error.contact);
      this.tagsEdit.set(undefined);
    }
    return added;
  }

  /** Whoever asks while the follow-up is under way waits for that one. */
  private addFollowup(): Promise<Outcome<Task>> {
    const date = this.followupDate()!;
    const followup = new Task({
      task_type: TaskType.Followup,
      date_assigned: date,
      contact_id: this.currentContact().id,
      created_by_marlo: false,
    });
    return (this.followupAdded ??= this.tasksFacade.addTask(followup).then(added => {
      if (added.ok) {
        this.nextTask.set(added.value);
        this.announceFollowup(date);
      } else {
        this.followupAdded = undefined;
      }
      return added;
    }));
  }

  private async saveTags(): Promise<Outcome<unknown>> {
    const contact = this.taggedContact();
    return sameItems(contact.tags, this.currentContact().tags) ? NOTHING_TO_DO : this.updateContact(contact);
  }

  private async saveNote(): Promise<Outcome<unknown>> {
    const [notes, target, contact] = [this.note(), this.noteAttachedType(), this.currentContact()];
    if (target !== this.contact()) {
      const task = target === this.reachoutDraft ? this.currentTask() : this.currentNextTask();
      return !task || (task.notes ?? '') === notes
        ? NOTHING_TO_DO
        : this.tasksFacade.updateTask(new Task({ ...task, notes }));
    }
    if (!notes.trim() || notes === this.contactNote?.notes) {
      return NOTHING_TO_DO;
    }
    const note = new ContactNote({ contact_id: contact.id, contact, notes });
    const added = await this.contactsFacade.addContactNote(note);
    if (added.ok) {
      this.contactNote = note;
    }
    return added;
  }

  private async updateContact(contact: Contact): Promise<Outcome<unknown>> {
    const updated = await this.contactsFacade.updateContact(contact);
    if (updated.ok) {
      this.tagsEdit.set(undefined);
    }
    return updated;
  }

  private taggedContact(): Contact {
    const [contact, edit] = [this.currentContact(), this.tagsEdit()];
    return edit ? new Contact({ ...contact, tags: mergeEditedTags(edit.before, edit.after, contact.tags) }) : contact;
  }
}

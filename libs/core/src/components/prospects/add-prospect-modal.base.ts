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
import { mergeLists } from '../../utils/merge-lists';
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
  /** None while the user has changed no tag since the last save. */
  protected readonly tagsEdit = signal<{ before: readonly string[]; after: readonly string[] } | undefined>(undefined);

  protected readonly saving = new Saving();
  private readonly choice = new DateChoice();
  protected readonly reachoutDate = this.choice.date;
  /** What the note's field held when its step opened. */
  private storedNote = '';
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
        () => this.saveContact(),
        () => this.saveNote(),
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
      () =>
        stepByStep(
          () => this.addFollowup(),
          () => this.saveContact(),
          () => this.saveNote(),
        ),
      () => {
        this.endNote();
        this.goTo(AddProspectStep.FollowupFinalize);
      },
    );
  }

  private goTo(step: AddProspectStep): void {
    if (!this.destroyRef.destroyed) {
      this.step.set(step);
    }
  }

  /** The next visit of the note step is about the follow-up: what was written before stays where it is. */
  private endNote(): void {
    this.storedNote = this.currentNextTask()?.notes ?? '';
    this.note.set(this.storedNote);
  }

  private async addReachout(): Promise<Outcome<unknown>> {
    if (this.task()) {
      return NOTHING_TO_DO;
    }
    const reachout = this.choice.applyTo(this.reachoutDraft);
    if (this.note() && this.noteAttachedType() !== this.contact()) {
      reachout.notes = this.note();
    }
    const { id } = this.currentContact();
    if (!id) {
      return this.createProspect(
        new Contact({ ...this.taggedContact(), contact_type: ContactType.Prospect }),
        reachout,
      );
    }
    return stepByStep(
      () => this.saveContact(ContactType.Prospect),
      async () => {
        const added = await this.tasksFacade.addTask(filledIn(this, new Task({ ...reachout, contact_id: id })));
        this.task.set(added.ok ? added.value : undefined);
        return added;
      },
    );
  }

  private async createProspect(prospect: Contact, reachout: Task): Promise<Outcome<unknown>> {
    const added = await this.contactsFacade.addProspectAndReachout(filledIn(this, prospect), filledIn(this, reachout));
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
    const [stored, tagged] = [this.currentContact(), this.taggedContact()];
    if (contact_type === stored.contact_type && sameItems(tagged.tags, stored.tags)) {
      return NOTHING_TO_DO;
    }
    const updated = await this.contactsFacade.updateContact(new Contact({ ...tagged, contact_type }));
    if (updated.ok) {
      this.tagsEdit.set(undefined);
    }
    return updated;
  }

  private saveNote(): Outcome<unknown> | Promise<Outcome<unknown>> {
    const [notes, target, contact] = [this.note(), this.noteAttachedType(), this.currentContact()];
    const isFollowup = target === this.followupDraft;
    const task = isFollowup ? this.currentNextTask() : target === this.reachoutDraft ? this.currentTask() : undefined;
    // only the follow-up's note has stood in the field before, so no other can be emptied there
    if (notes === this.storedNote || notes === task?.notes || !(notes.trim() || isFollowup)) {
      return NOTHING_TO_DO;
    }
    return task
      ? this.tasksFacade.updateTask(new Task({ ...task, notes }))
      : this.contactsFacade.addContactNote(new ContactNote({ contact_id: contact.id, contact, notes }));
  }

  private taggedContact(): Contact {
    const [contact, edit] = [this.currentContact(), this.tagsEdit()];
    return edit ? new Contact({ ...contact, tags: mergeLists(edit.before, edit.after, contact.tags) }) : contact;
  }
}

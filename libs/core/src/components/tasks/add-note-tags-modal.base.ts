import { Directive, computed, inject, input, linkedSignal, model } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { filledIn } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserOrdersFacade } from '../../store/facades/user-orders.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { selectEntitiesUserOrders } from '../../store/selectors/user-orders.selectors';
import { Abandoned, Outcome, isOfDeleted } from '../../utils/outcome';
import { noteBelow } from '../../utils/texts';
import { isDeleted, newestRecord } from '../common/newest-record';

/** What a note can belong to. */
export type NoteTarget = Contact | Task | UserOrder;

/** What the user has entered and the back end has not taken. */
export interface UnsavedNoteTags {
  note: string;
  /** The copy whose tags were refused. */
  tagged?: Contact;
  target?: NoteTarget;
  /** Where it was filled in first. */
  form?: object;
}

/** The last step after an activity with a contact: a note, and the contact's tags. */
@Directive()
export abstract class AddNoteTagsModalBaseComponent {
  private readonly store = inject(Store);
  private readonly transloco = inject(TranslocoService);
  protected readonly contactsFacade = inject(ContactsFacade);
  protected readonly tasksFacade = inject(TasksFacade);
  protected readonly userFacade = inject(UserFacade);
  private readonly userOrdersFacade = inject(UserOrdersFacade);

  readonly contact = model<Contact>();
  /** The task that was just scheduled, added or completed. */
  readonly task = input<Task>();
  /** A task that was created after `task`. */
  readonly followupTask = input<Task | null>();
  /** A customer's order that was just recorded. */
  readonly userOrder = input<UserOrder>();
  /** Set when the modal comes back for a second try. */
  readonly unsaved = input<UnsavedNoteTags>();

  readonly note = linkedSignal(() => this.unsaved()?.note ?? '');
  private readonly newestContact = newestRecord(selectEntitiesContact, this.contact);
  /** A copy, once the user has changed tags. */
  private readonly tagged = linkedSignal(() => this.unsaved()?.tagged);
  protected readonly tags = computed(() => (this.tagged() ?? this.newestContact())?.tags);
  /** The very object of `contact`, `task`, `followupTask` or `userOrder`. */
  readonly noteAttachedType = linkedSignal(() => this.unsaved()?.target);
  readonly marloUser = toSignal(this.userFacade.marloUser$);

  private readonly storedTasks = this.store.selectSignal(selectEntitiesTask);
  private readonly storedOrders = this.store.selectSignal(selectEntitiesUserOrders);
  private readonly isTaskDeleted = isDeleted(selectEntitiesTask, this.task);
  private readonly isFollowupDeleted = isDeleted(selectEntitiesTask, this.followupTask);
  /** What can take the note besides the contact. */
  protected readonly originalItem = computed(
    () => this.userOrder() ?? (this.isTaskDeleted() ? undefined : this.task()),
  );
  protected readonly newItem = computed(() => (this.isFollowupDeleted() ? undefined : this.followupTask()));
  private readonly form = computed((): object => this.unsaved()?.form ?? this);
  private isSent = false;

  /** Closes without going on. */
  abstract dismissModal(): void;
  /** Closes and goes on to the next step. */
  abstract navigate(): void;

  updateTags(tags: readonly string[]): void {
    this.tagged.update(copy => new Contact({ ...(copy ?? this.newestContact()), tags: [...tags] }));
  }

  updateNoteAttachedType(target: NoteTarget | undefined): void {
    this.noteAttachedType.set(target);
  }

  /** Closes at once; the wait for the back end outlives the modal. */
  save(): void {
    const contact = this.contact();
    if (!contact || this.isSent) {
      return;
    }
    this.isSent = true;
    void this.send(contact);
    const goesOn = (this.task()?.completed || this.userOrder()) && !this.unsaved();
    if (goesOn) {
      this.navigate();
    } else {
      this.dismissModal();
    }
  }

  /** For a modal that can give the user a second try. */
  protected offerAgain?(unsaved: UnsavedNoteTags): unknown;

  private async send(contact: Contact): Promise<void> {
    const [note, tagged, target, user] = [this.note(), this.tagged(), this.noteAttachedType(), this.marloUser()];
    const writes = [this.writeNote(note, target), this.contactsFacade.updateContact(tagged ?? contact)] as const;
    if (user) {
      // for the tags that were used last
      void this.userFacade.updateUser(user);
    }

    const outcomes = await Promise.all(writes);
    const isOver = outcomes.some(outcome => outcome?.ok === false && outcome.error instanceof Abandoned);
    // no further try could succeed for a contact that has been deleted, and a notice says so
    if (isOver || (!outcomes[1].ok && isOfDeleted(outcomes[1].error))) {
      return;
    }
    const [isNoteRefused, isContactRefused] = outcomes.map(outcome => outcome?.ok === false);
    if (isNoteRefused || (isContactRefused && tagged)) {
      const unsaved = { note: isNoteRefused ? note : '', tagged: isContactRefused ? tagged : undefined };
      this.offerAgain?.({ ...unsaved, target, form: this.form() });
    } else if (!isContactRefused) {
      this.userFacade.notifyUser(this.transloco.translate('saved_notes_and_tags'));
    }
  }

  private writeNote(notes: string, target: NoteTarget | undefined): Promise<Outcome<unknown>> | undefined {
    if (!notes || !target?.id) {
      return undefined;
    }
    if (target instanceof Contact) {
      const newNote = new ContactNote({ contact_id: target.id, contact: target, notes });
      return this.contactsFacade.addContactNote(filledIn(this.form(), newNote));
    }
    if (target instanceof Task) {
      const task = this.storedTasks()[target.id] ?? target;
      return this.tasksFacade.updateTask(new Task({ ...task, notes: noteBelow(task.notes, notes) }));
    }
    const order = this.storedOrders()[target.id] ?? target;
    return this.userOrdersFacade.updateUserOrder(new UserOrder({ ...order, notes: noteBelow(order.notes, notes) }));
  }
}

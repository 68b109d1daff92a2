import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, input, signal } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactNote } from '@marlo/core/classes/contacts/contact-note';
import { filledIn } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import type { NoteTarget } from '@marlo/core/components/tasks/add-note-tags-modal.base';
import { newestRecord } from '@marlo/core/components/common/newest-record';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { NOTHING_TO_DO, Outcome, allOutcomes } from '@marlo/core/utils/outcome';
import { Saving } from '@marlo/core/utils/saving';
import { noteBelow } from '@marlo/core/utils/texts';
import { AvatarTextComponent } from '../../common/avatar-text/avatar-text.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { AddNoteTagsComponent } from '../../tasks/doing/add-note-tags/add-note-tags.component';

/** The last step after an order's task: a note and tags. It closes once they are stored; the store tells of a refusal. */
@Component({
  selector: 'marlo-complete-order-modal',
  imports: [AddNoteTagsComponent, AvatarTextComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout
      [text]="'save' | transloco"
      [disabled]="!!note() && !noteAttachedType()"
      [busy]="saving.busy()"
      (callback)="editor.addTypedTag(); save()"
    >
      <div class="screen" [inert]="saving.busy()">
        <avatar-text
          isMobile
          size="medium"
          [contact]="contact()"
          [message]="'add_a_note_to_your_order_with_name' | translocoHtml: { name: name() }"
        />
        <add-note-tags
          #editor
          [originalItem]="task()"
          [contact]="contact()"
          [(noteModel)]="note"
          (tagsModelChange)="updateTags($event)"
          (noteAttachedModelChange)="updateNoteAttachedType($event)"
        />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompleteOrderModalComponent {
  private readonly contactService = inject(ContactService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly modalService = inject(MarloModalService);
  private readonly tasksFacade = inject(TasksFacade);

  readonly task = input.required<Task>();
  readonly contact = input.required<Contact>();

  readonly note = signal('');
  private readonly currentTask = newestRecord<Task>(selectEntitiesTask, this.task);
  private readonly currentContact = newestRecord<Contact>(selectEntitiesContact, this.contact);
  /** A copy, while the user has changed tags since the last save. */
  private readonly tagged = signal<Contact | undefined>(undefined);
  /** The very object of `task` or `contact`. */
  readonly noteAttachedType = signal<NoteTarget | undefined>(undefined);

  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly saving = new Saving();
  /** What has been added to the profile from here: a second try leaves it out. */
  private profileNote = '';

  updateTags(tags: readonly string[]): void {
    this.tagged.update(copy => new Contact({ ...(copy ?? this.currentContact()), tags: [...tags] }));
  }

  updateNoteAttachedType(type: NoteTarget | undefined): void {
    this.noteAttachedType.set(type);
  }

  save(): void {
    const notes = this.note();
    const isForContact = this.noteAttachedType() === this.contact();
    const task = new Task(this.currentTask());
    if (notes && !isForContact) {
      task.notes = noteBelow(task.notes, notes);
    }
    this.saving.once<unknown>(
      () =>
        allOutcomes([
          this.saveContact(),
          this.tasksFacade.updateTask(task),
          this.addToProfile(isForContact ? notes : ''),
        ]),
      () => !this.destroyRef.destroyed && this.modalService.dismissUntilMilestone(),
    );
  }

  private async saveContact(): Promise<Outcome<unknown>> {
    const saved = await this.contactsFacade.updateContact(this.tagged() ?? this.contact());
    this.tagged.update(copy => (saved.ok ? undefined : copy));
    return saved;
  }

  private async addToProfile(notes: string): Promise<Outcome<unknown>> {
    if (!notes || notes === this.profileNote) {
      return NOTHING_TO_DO;
    }
    const contact = this.contact();
    const note = new ContactNote({ contact_id: contact.id, contact, notes });
    const added = await this.contactsFacade.addContactNote(filledIn(this, note));
    this.profileNote = added.ok ? notes : '';
    return added;
  }
}

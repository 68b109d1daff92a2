import {
  ChangeDetectionStrategy,
  Component,
  OnInit,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  model,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskLabel } from '@marlo/core/classes/tasks/task-label';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import type { NoteTarget } from '@marlo/core/components/tasks/add-note-tags-modal.base';
import { TaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { Store } from '@ngrx/store';
import { askForNote } from '../../../common/text-modal/ask-for-note';
import { TagsEditorComponent } from '../../../contacts/editing/tags-editor/tags-editor.component';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** Collects a note, what it belongs to, and tags. Saving is up to the host. */
@Component({
  selector: 'add-note-tags',
  imports: [TagsEditorComponent, TranslationRootModule],
  templateUrl: './add-note-tags.component.html',
  styleUrl: './add-note-tags.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddNoteTagsComponent implements OnInit {
  private readonly contactService = inject(ContactService);
  private readonly modalService = inject(MarloModalService);
  private readonly transloco = inject(TranslocoService);

  readonly contact = input<Contact>();
  /** What the activity was about. */
  readonly originalItem = input<Task | UserOrder>();
  /** A task that the activity has created. */
  readonly newItem = input<Task | null>();
  /** For many contacts at once: no choice of a target, and no tags to begin with. */
  readonly bulkActions = input(false, { transform: booleanAttribute });
  readonly noteModel = model('');
  /** Tags to show in place of the contact's. */
  readonly tagsModel = input<readonly string[]>();
  /** The target to begin with, in place of the usual one. */
  readonly noteAttachedModel = input<NoteTarget>();

  readonly tagsModelChange = output<string[]>();
  /** The very object that was handed in; told at the start, too. */
  readonly noteAttachedModelChange = output<NoteTarget | undefined>();

  private readonly tagsEditor = viewChild.required(TagsEditorComponent);
  private readonly allContacts = inject(Store).selectSignal(selectAllContacts);
  private readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());

  protected readonly noteAttachedType = signal<NoteTarget | undefined>(undefined);
  protected readonly contactTags = computed(() => this.contactService.getContactsUserTags(this.allContacts()));
  protected readonly tags = computed(
    () => this.tagsModel() ?? (this.bulkActions() ? [] : (this.contact()?.tags ?? [])),
  );

  private readonly originalItemMessage = computed(() => this.titleOf(this.originalItem()));
  private readonly newItemMessage = computed(() =>
    this.newItem()?.task_type === TaskType.Followup && this.mlm()
      ? this.transloco.translate('scheduled_followup')
      : this.titleOf(this.newItem()),
  );
  protected readonly options = computed(() => {
    const contact = this.contact();
    const name = this.contactService.firstNameInText(contact);
    return [
      { target: this.originalItem(), label: this.originalItemMessage() },
      { target: this.newItem() ?? undefined, label: this.newItemMessage() },
      {
        target: contact?.rawFirstName() || contact?.rawLastName() ? contact : undefined,
        label: this.transloco.translate('add_note_to_profile.button', { name }),
      },
    ].filter(({ target }) => target);
  });

  constructor() {
    // the chosen one may be deleted meanwhile
    effect(() => {
      const targets = this.options().map(({ target }) => target);
      if (targets.length && !targets.includes(untracked(this.noteAttachedType))) {
        untracked(() => this.selectNoteAttachedType(this.usualTarget()));
      }
    });
  }

  ngOnInit(): void {
    this.selectNoteAttachedType(this.noteAttachedModel() ?? this.usualTarget());
  }

  /** Hosts call it before they save: a tag that is typed but not yet added is meant all the same. */
  addTypedTag(): void {
    this.tagsEditor().addTag();
  }

  protected async presentTextModal(): Promise<void> {
    this.noteChange((await askForNote(this.modalService, this.noteModel())) ?? this.noteModel());
  }

  protected noteChange(note: string): void {
    this.noteModel.set(note);
  }

  protected selectNoteAttachedType(target: NoteTarget | undefined): void {
    this.noteAttachedType.set(target);
    this.noteAttachedModelChange.emit(target);
  }

  protected onUpdatedTags(tags: string[]): void {
    this.tagsModelChange.emit(tags);
  }

  private usualTarget(): NoteTarget | undefined {
    return this.newItem() ?? this.originalItem() ?? this.contact();
  }

  private titleOf(item: Task | UserOrder | null | undefined): string {
    const mlm = this.mlm();
    return item && 'task_type' in item && item.task_type && mlm
      ? TaskLabel.getTaskActivityTitle(item.task_type, mlm.id) || this.transloco.translate('task')
      : this.transloco.translate('order');
  }
}

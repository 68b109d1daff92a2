import { Directive, OnInit, computed, inject, input, model, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { translate } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { Values, changedValues, sending } from '../../../classes/record';
import { ContentType, ReservedContentNames } from '../../../constants/content-types';
import { NonIntegratedCustomerCareTaskTypes, TaskType } from '../../../constants/task-types';
import { LanguageService } from '../../../services/locale/language.service';
import { confirmedRecord } from '../../../store/changes/record-changes';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { ContentFacade } from '../../../store/facades/content.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { getContentsState } from '../../../store/selectors/contents.selectors';
import { Outcome } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';
import { ErrorLine } from '../items/error-line';
import { folderChoices } from '../items/filings';
import { newestContent } from '../items/newest-content';
import { TeamLibrary, teamCopyOf } from '../items/team-library';
import { AddContentStep as Step } from './add-content-steps';
import { ContentAttachmentBase, getAttachmentTypeByContentCategory } from './content-attachment.base';
import { ContentSaver } from './content-saver';
import { Filer } from './filer';

const DEFAULT_LANGUAGE = 'English';

/** The two buttons under a step; their texts are keys. */
export interface StepActions {
  text: string;
  action(): void;
  disabled: boolean;
  cancelText: string;
  cancel(): void;
  tourMarker: string;
}

/** Adds an own item to the library, or edits one: first its attachment, then its details, and on the way a new folder. */
@Directive()
export abstract class AddContentModalBaseComponent extends ContentAttachmentBase implements OnInit {
  private readonly contentFacade = inject(ContentFacade);
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly filer = inject(Filer);
  private readonly teamLibrary = inject(TeamLibrary);

  readonly content = input<Content>();
  readonly editing = input(false);
  readonly currentStep = model(Step.TYPE);

  protected readonly Step = Step;
  private readonly contents = inject(Store).selectSignal(getContentsState);
  /** The stored item as the back end had it when the editor was opened, and what was shown beyond that. */
  private confirmed?: Content;
  private readonly unconfirmed = signal<Values<Content>>({});
  private readonly saver = new ContentSaver();
  private readonly saving = new Saving();
  private readonly savingCategory = new Saving();
  private readonly folders = toSignal(this.contentFoldersFacade.userFolders$, { initialValue: [] });
  private readonly folderItems = toSignal(this.contentFoldersFacade.folderItems$, { initialValue: [] });

  readonly availableLanguages = inject(LanguageService).languages;
  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  private readonly newest = newestContent(() => (this.editing() ? this.content() : undefined));
  /** The stored item with all that the editor has shown of it, which a save lays the changes over; none when adding. */
  readonly editingContent = computed(() => {
    const newest = this.newest();
    return newest && sending(newest, this.unconfirmed());
  });

  readonly detailsForm = new FormGroup({
    name: new FormControl('', { nonNullable: true, validators: Validators.required }),
    text: new FormControl('', { nonNullable: true }),
    task_type: new FormControl<TaskType | null>(null),
    language: new FormControl<string | null>(DEFAULT_LANGUAGE),
  });
  private readonly detailsStatus = toSignal(this.detailsForm.statusChanges);
  /** When adding: a copy goes into the team library. */
  readonly isTeamContent = signal(false);
  readonly selectedFolder = signal<ContentFolder | undefined>(undefined);
  readonly isSaving = this.saving.busy;

  readonly newCategoryForm = new FormGroup({
    categoryName: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  readonly newCategoryIsLoading = this.savingCategory.busy;
  readonly categoryErrorMessage = new ErrorLine();

  /** The app knows such an item by its name. */
  readonly isBuiltIn = computed(() =>
    Object.values<unknown>(ReservedContentNames).includes(this.editingContent()?.name),
  );

  readonly mlmTaskTypes = computed(() => {
    const mlm = this.mlm();
    const afterSale = mlm?.integration ? (mlm.ordersTaskTypes ?? []) : NonIntegratedCustomerCareTaskTypes;
    const own = this.editingContent()?.task_type;
    return mlm ? [...new Set([...mlm.prospectingTaskTypes, ...afterSale, ...(own ? [own] : [])])] : [];
  });

  readonly foldersWithAvailability = computed(() =>
    folderChoices(this.editingContent(), this.folders(), this.folderItems()),
  );

  readonly canSaveContent = computed(
    () =>
      !this.isSaving() &&
      this.detailsStatus() === 'VALID' &&
      this.editingContent()?.content_type !== ContentType.PartnerContent,
  );

  readonly modalActions = computed((): Record<Step, StepActions> => ({
    [Step.TYPE]: {
      text: 'next',
      action: () => this.finalizeContentTypeSelection(),
      disabled: !this.contentAttachmentValid(),
      cancelText: 'skip',
      cancel: () => this.skipAttachment(),
      tourMarker: 'content_upload_button',
    },
    [Step.DETAILS]: {
      text: 'save',
      action: () => this.saveContent(),
      disabled: !this.canSaveContent(),
      cancelText: 'cancel',
      cancel: () => this.dismissModal(false),
      tourMarker: 'content_save_button',
    },
    [Step.CREATE_CATEGORY]: {
      text: 'add_category',
      action: () => this.createNewCategory(),
      disabled: false,
      cancelText: 'cancel',
      cancel: () => this.leaveCategoryStep(),
      tourMarker: 'category_create_button',
    },
  }));

  abstract dismissModal(updated: boolean): void;
  abstract notifyCreated(): void;
  abstract notifyUpdated(): void;

  ngOnInit(): void {
    this.newCategoryForm.setValue({ categoryName: translate('content_category.message.untitled') });
    const content = this.editingContent();
    if (content) {
      this.confirmed = confirmedRecord(this.contents(), content.key) ?? content;
      this.unconfirmed.set(changedValues<Content>(content, this.confirmed));
      const { name, text, task_type = null, language = null } = content;
      this.detailsForm.setValue({ name: name ?? '', text: text ?? '', task_type, language });
      this.selectedAttachmentType.set(getAttachmentTypeByContentCategory(content));
      this.keepsStoredAttachment.set(true);
      this.currentStep.set(Step.DETAILS);
    }
  }

  finalizeContentTypeSelection(): void {
    if (this.contentAttachmentValid()) {
      this.currentStep.set(Step.DETAILS);
    }
  }

  selectFolder(folder: ContentFolder | undefined): void {
    this.selectedFolder.set(folder);
  }

  /** After a refusal, of which the store tells, everything stays as it was typed. */
  saveContent(): void {
    if (!this.canSaveContent()) {
      return;
    }
    const isUpdating = !!this.editingContent();
    this.saving.once(
      () => this.performSaveContent(),
      () => {
        if (isUpdating) {
          this.notifyUpdated();
        } else {
          this.notifyCreated();
        }
        this.dismissModal(isUpdating);
      },
    );
  }

  createNewCategory(): void {
    this.newCategoryForm.markAllAsTouched();
    if (this.newCategoryForm.invalid) {
      return;
    }
    this.savingCategory.run(
      () => this.contentFoldersFacade.addFolder(this.newCategoryForm.getRawValue().categoryName),
      folder => {
        this.selectFolder(folder);
        this.addContentToCategory(this.editingContent());
        this.leaveCategoryStep();
      },
      () => this.categoryErrorMessage.show('content_category.message.error.generic'),
    );
  }

  private async performSaveContent(): Promise<Outcome<Content>> {
    const picture = this.newFile();
    const teamCategory = this.isTeamContent() && this.getTeamCategoryTypeByAttachmentType();
    const stored = this.editingContent();
    const fields = { ...this.typedFields(), ...(await this.attachmentFields(stored)) };
    const saved = await (stored
      ? this.saver.update(new Content({ ...stored, ...fields }), picture)
      : this.saver.add(fields, picture));
    if (!saved.ok) {
      return saved;
    }
    this.addContentToCategory(saved.value);
    if (stored?.content_type === ContentType.UserContent) {
      // as the editor was opened, so that a second try finds the changes too
      const copied = await this.teamLibrary.updateCopy(saved.value, this.confirmed ?? stored);
      return copied.ok ? saved : copied;
    }
    if (stored || !teamCategory) {
      return saved;
    }
    const copy = await this.contentFacade.addTeamContent({ ...teamCopyOf(saved.value), category: teamCategory });
    this.addContentToCategory(copy.ok ? copy.value : undefined);
    return copy;
  }

  /** Of a stored item only those that the user has changed: a refresh may have brought others. */
  private typedFields(): Values<Content> {
    return Object.fromEntries(
      Object.entries(this.detailsForm.controls)
        .filter(([, control]) => !this.editingContent() || control.dirty)
        .map(([field, { value }]) => [field, value]),
    );
  }

  private addContentToCategory(content: Content | undefined): void {
    const folder = this.selectedFolder();
    if (content && folder) {
      void this.filer.file(content, folder);
    }
  }

  private skipAttachment(): void {
    this.removeAttachment();
    this.currentStep.set(Step.DETAILS);
  }

  private leaveCategoryStep(): void {
    this.newCategoryForm.reset();
    this.categoryErrorMessage.clear();
    this.currentStep.update(step => (step === Step.CREATE_CATEGORY ? Step.DETAILS : step));
  }
}

/*
 * Prepares what the add-and-edit dialog for library items shows on mobile. Step, folder and
 * attachment state come from the inherited signals, and the computed values here turn them into
 * headings, a preview picture, a link address and a list of folders. A picked file takes its own
 * path: an effect turns it into an object URL, keeps that in a signal, and the preview reads it
 * from there. The remaining methods connect the dialog to the outside, by answering its opener,
 * opening links and showing toasts.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, signal } from '@angular/core';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { translate } from '@jsverse/transloco';
import { ContentFolder } from '@marlo/core/classes/content/content-folder';
import { AddContentModalBaseComponent } from '@marlo/core/components/content/editing/add-content-modal.base';
import { AddContentStep, ContentAttachmentType } from '@marlo/core/components/content/editing/add-content-steps';
import { CoreModule } from '@marlo/core/modules/core.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { plainText } from '@marlo/core/utils/texts';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { PictureDropZoneComponent } from '../../../common/picture-drop-zone/picture-drop-zone.component';
import { TextFieldComponent } from '../../../common/text-field/text-field.component';
import { ToastService } from '../../../common/toast/toast.service';
import { OwnModal } from '../../../services/own-modal';
import { FolderNameFieldComponent } from '../folder-name-field/folder-name-field.component';

/**
 * NONE has no entry because it can't be picked. The compiler doesn't check this list against the
 * enum, so a new attachment type has to be entered here by hand.
 */
const KINDS = [
  { type: ContentAttachmentType.IMAGE, icon: 'image', text: 'add-content-message.upload_image' },
  { type: ContentAttachmentType.VIDEO, icon: 'video', text: 'add-content-message.add_video' },
  { type: ContentAttachmentType.URL, icon: 'chain', text: 'add-content-message.add_link' },
  { type: ContentAttachmentType.PDF, icon: 'pdf', text: 'add-content-message.add_pdf' },
];

/**
 * Record demands a text for each member of the enum, NONE included, so a new attachment type fails
 * to compile until it has one.
 */
const LEADS: Record<ContentAttachmentType, string> = {
  [ContentAttachmentType.NONE]: 'add-content-message.attach-content',
  [ContentAttachmentType.IMAGE]: 'add-content-message.upload_image_desc',
  [ContentAttachmentType.VIDEO]: 'add-content-message.add_video_desc',
  [ContentAttachmentType.URL]: 'add-content-message.add_link_desc',
  [ContentAttachmentType.PDF]: 'add-content-message.add_pdf_desc',
};

@Component({
  selector: 'add-content-modal',
  imports: [
    CoreModule,
    FolderNameFieldComponent,
    FormsModule,
    ModalLayoutComponent,
    NgTemplateOutlet,
    PictureDropZoneComponent,
    ReactiveFormsModule,
    TextFieldComponent,
    UiKitMobileModule,
  ],
  providers: [OwnModal],
  templateUrl: './add-content-modal.component.html',
  styleUrl: './add-content-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddContentModalComponent extends AddContentModalBaseComponent {
  /**
   * The component provides OwnModal itself, so each dialog gets a handle of its own. The type
   * argument is spelled out because the injection token can't carry it.
   */
  readonly ownModal = inject<OwnModal<boolean>>(OwnModal);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly toastService = inject(ToastService);

  /** Stands over the first step, without its markup. */
  readonly title = input('');

  protected readonly theme = ModalColourTheme.Content;
  /**
   * Follows the order in which AddContentStep declares its members, so moving one there moves it
   * here.
   */
  protected readonly steps = Object.values(AddContentStep);
  protected readonly kinds = KINDS;
  protected readonly leads = LEADS;
  protected readonly plainTitle = computed(() => plainText(this.title()));
  /**
   * DETAILS is the one heading that changes, between adding and editing; that dependency is why
   * this is computed and not a constant like LEADS.
   */
  protected readonly headings = computed(() => ({
    [AddContentStep.TYPE]: 'add-content.message.choose_content',
    [AddContentStep.DETAILS]: this.editing() ? 'add-content.message.heading-edit' : 'add-content.message.heading-add',
    [AddContentStep.CREATE_CATEGORY]: 'create_new_category',
  }));

  /**
   * Becomes undefined once the stored attachment is no longer kept, which makes picture and
   * address fall through to the new input without any reset.
   */
  private readonly stored = computed(() => (this.keepsStoredAttachment() ? this.editingContent() : undefined));
  private readonly pickedPicture = signal('');
  /**
   * A fresh pick wins over the stored picture. The chain uses || because "no pick" is an empty
   * string, which ?? would let through: '' with a stored 'a.png' gives 'a.png'.
   */
  protected readonly picture = computed(() => this.pickedPicture() || this.stored()?.getImageURL() || '');
  /**
   * Here the stored value wins, the other way round from picture: an item without url but with
   * file_url 'a.pdf' gives 'a.pdf', and newURL counts when both are empty.
   */
  protected readonly address = computed(() => this.stored()?.url || this.stored()?.file_url || this.newURL());

  /** A folder that was made here stays on offer, though it holds an edited item at once. */
  protected readonly offeredFolders = computed(() =>
    this.foldersWithAvailability()
      .filter(({ folder, isAvailable }) => isAvailable || this.isSameFolder(folder, this.selectedFolder()))
      .map(({ folder }) => folder),
  );

  constructor() {
    super();
    // Object URLs keep their file in memory until they are revoked. The cleanup runs before the
    // next pick is handled and when the component is destroyed, and each run revokes the address
    // that it made itself. The effect reads newFile alone, so writing pickedPicture doesn't start
    // it again.
    effect(onCleanup => {
      const file = this.newFile();
      const address = file ? URL.createObjectURL(file) : '';
      this.pickedPicture.set(address);
      onCleanup(() => address && URL.revokeObjectURL(address));
    });
  }

  dismissModal(updated: boolean): void {
    this.ownModal.dismiss(updated);
  }

  openContentLink(link: string): void {
    void this.openLinksService.openLink(link);
  }

  notifyCreated(): void {
    this.toast(translate('created_content!'));
  }

  notifyUpdated(): void {
    this.toast(translate('updated_content'));
  }

  /** A refresh brings new records of the same folders. */
  protected isSameFolder(a: ContentFolder | undefined, b: ContentFolder | undefined): boolean {
    // Two absent folders count as the same, as undefined equals undefined.
    return a?.id === b?.id;
  }

  private toast(message: string): void {
    this.toastService.show(message, [{ text: translate('ok') }]);
  }
}

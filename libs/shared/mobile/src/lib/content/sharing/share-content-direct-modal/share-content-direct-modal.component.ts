import { ChangeDetectionStrategy, Component, OnInit, computed, inject, input, linkedSignal } from '@angular/core';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { ContentID } from '@marlo/core/classes/content/content-link';
import { newestRecord } from '@marlo/core/components/common/newest-record';
import { ContentType, ReservedContentNames } from '@marlo/core/constants/content-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentQuery } from '@marlo/core/store/queries/content.query';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { follow } from '@marlo/core/utils/follow';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../../common/loader/loader.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ModalSectionHeaderComponent } from '../../../common/modal-section-header/modal-section-header.component';
import { MessageEditorComponent } from '../message-editor/message-editor.component';
import { RecipientFieldComponent, pickRecipient } from '../recipient-field/recipient-field.component';
import { ShareContentScreenBase } from '../share-content-screen.base';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { Store } from '@ngrx/store';
import { getContentsStatus } from '@marlo/core/store/selectors/contents.selectors';
import { SharePreviewComponent } from '../share-preview/share-preview.component';

/** Shares a given item with one contact: the opener's, or one whom the user picks here. */
@Component({
  selector: 'share-content-direct-modal',
  imports: [
    EmptyStateComponent,
    LoaderComponent,
    MessageEditorComponent,
    ModalLayoutComponent,
    ModalSectionHeaderComponent,
    RecipientFieldComponent,
    SharePreviewComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  templateUrl: './share-content-direct-modal.component.html',
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShareContentDirectModalComponent extends ShareContentScreenBase implements OnInit {
  private readonly contentQuery = inject(ContentQuery);

  readonly contentId = input.required<ContentID>();
  /** Items of other kinds may have the same number. */
  readonly contentType = input<ContentType>();

  readonly content = follow(
    () => ({ id: this.contentId(), type: this.contentType() }),
    ({ id, type }) => this.contentQuery.getContentByContentID(id, type),
  );
  protected readonly contentsStatus = inject(Store).selectSignal(getContentsStatus);
  private readonly chosenContact = linkedSignal(this.contact);
  protected readonly recipient = newestRecord(selectEntitiesContact, this.chosenContact);

  protected readonly isContentPDF = computed(() => this.isOfCategory('pdf'));
  protected readonly isContentLink = computed(() => this.isOfCategory('link'));
  protected readonly isContentVideo = computed(() => this.isOfCategory('video'));

  ngOnInit(): void {
    this.selectContact();
  }

  async presentContactSelectModal(): Promise<void> {
    const contact = this.isInUse ? undefined : await pickRecipient(this.modalService);
    if (contact) {
      this.chosenContact.set(contact);
      this.selectContact();
    }
  }

  selectContact(): void {
    const content = this.content();
    this.teardown();
    if (content) {
      this.selectContent(content);
    }
  }

  /** The footer's button leads to whatever is still missing. */
  protected goOn(): void {
    if (!this.recipient()) {
      void this.presentContactSelectModal();
    } else if (this.selectedContactContent()) {
      void this.openShareContentContactModal();
    } else {
      this.selectContact();
    }
  }

  protected override ownText({ url }: ContactContent): string | undefined {
    const content = this.content();
    if (content?.name !== ReservedContentNames.SolutionTool || content.text) {
      return undefined;
    }
    const contactName = this.contactService.plainFirstName(this.recipient());
    const key = contactName ? 'defaultText' : 'withoutName';
    return this.transloco.translate(`share-solution-tool.placeholder.${key}`, { contactName, url });
  }

  private isOfCategory(medium: string): boolean {
    return !!this.content()?.category?.endsWith(`_${medium}`);
  }
}

import { ChangeDetectionStrategy, Component, OnInit, inject } from '@angular/core';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { RecommendedCartBaseComponent } from '@marlo/core/components/carts/recommended-cart.base';
import { PreparedShare } from '@marlo/core/components/sharing/prepared-share';
import { ContentType } from '@marlo/core/constants/content-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { ShareService } from '@marlo/core/services/platform/share.service';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../common/loader/loader.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ModalSectionHeaderComponent } from '../../common/modal-section-header/modal-section-header.component';
import { ToastService } from '../../common/toast/toast.service';
import { MessageEditorComponent } from '../../content/sharing/message-editor/message-editor.component';
import {
  RecipientFieldComponent,
  pickRecipient,
} from '../../content/sharing/recipient-field/recipient-field.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';

/** Makes a link of a cart and its options as soon as it opens, and sends it to one contact. */
@Component({
  selector: 'recommended-cart-share-modal',
  imports: [
    EmptyStateComponent,
    LoaderComponent,
    MessageEditorComponent,
    ModalLayoutComponent,
    ModalSectionHeaderComponent,
    RecipientFieldComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './recommended-cart-share-modal.component.html',
  styleUrl: './recommended-cart-share-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartShareModalComponent extends RecommendedCartBaseComponent implements OnInit {
  private readonly contactService = inject(ContactService);
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly shareService = inject(ShareService);
  private readonly toastService = inject(ToastService);

  protected readonly share = new PreparedShare(() => this.chosenContact()?.id);
  protected readonly theme = ModalColourTheme.RecommendedCarts;

  ngOnInit(): void {
    this.shareCart();
  }

  async presentContactSelectModal(): Promise<void> {
    const contact = await pickRecipient(this.modalService);
    if (contact) {
      this.selectContact(contact);
    }
  }

  async copyToClipboard(): Promise<void> {
    this.notify(await this.shareService.copy(this.sharedCartLink()));
  }

  async presentShareOptions(): Promise<void> {
    const [content, contact, contactContent] = [this.cart(), this.chosenContact(), this.share.record()];
    if (this.sharedCartError()) {
      return this.toastService.show(this.sharedCartError());
    }
    if (!content || !this.shared()) {
      return;
    }
    if (!contact) {
      return this.canSelectContact() ? this.presentContactSelectModal() : undefined;
    }
    if (!contactContent) {
      return this.selectSharedCart();
    }
    const result = await this.modalService.open(
      () =>
        import('../recommended-cart-share-actions-modal/recommended-cart-share-actions-modal.component').then(
          m => m.RecommendedCartShareActionsModalComponent,
        ),
      { content, contactContent, contact, marloUser: this.marloUser(), task: this.task() },
      { cssClass: 'mini-pad-modal', answersEarly: true },
    );
    if (result?.copied) {
      this.notify(true);
    }
    if (result?.shared) {
      this.modalService.dismissUntilMilestone();
    }
  }

  close(): void {
    this.ownModal.dismiss();
  }

  protected override tied(): void {
    this.selectSharedCart();
  }

  selectSharedCart(sharedCart = this.sharedCart()): void {
    const [contact_id, shared_cart_content_id] = [this.chosenContact()?.id, sharedCart?.id];
    const content_type = ContentType.SharedCartContent;
    void this.share.prepare(new ContactContent({ id: '', content_type, contact_id, shared_cart_content_id }));
  }

  private notify(isCopied: boolean): void {
    const name = this.contactService.nameInText(this.chosenContact());
    const copied = name ? 'message_for_contact_name_copied_to_clipboard' : 'this_link_has_been_copied_to_your_keyboard';
    this.toastService.show(this.transloco.translate(isCopied ? copied : 'not_copied', { name }));
  }
}

import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { Content } from '@marlo/core/classes/content/content';
import { RecommendedCart } from '@marlo/core/classes/orders/recommended-cart';
import { MarloNotification } from '@marlo/core/classes/user/marlo-notification';
import { CartLinks } from '@marlo/core/components/content/items/cart-links';
import { ContentItemBaseComponent } from '@marlo/core/components/content/items/content-item.base';
import { TeamLibrary } from '@marlo/core/components/content/items/team-library';
import { SocialContentPlatform } from '@marlo/core/constants/content-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { ShareService, lacksShareSheet } from '@marlo/core/services/platform/share.service';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { openCartDetails } from '../../../carts/open-carts';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { openAddContent } from '../../editing/open-editing';
import { openShareContentDirect } from '../../sharing/open-sharing';
import { TeamSharingTexts } from '../team-sharing-texts';

/** An item of the library with all that can be done to it. It is 176 px high, and as wide as its host allows. */
@Component({
  selector: 'content-item',
  imports: [ContentNamePipe, TranslationRootModule, UiKitMobileModule],
  templateUrl: './content-item.component.html',
  styleUrl: './content-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentItemComponent extends ContentItemBaseComponent {
  private readonly cartLinks = inject(CartLinks);
  private readonly marloFacade = inject(MarloFacade);
  private readonly modalService = inject(MarloModalService);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly shareService = inject(ShareService);
  private readonly teamLibrary = inject(TeamLibrary);
  private readonly teamSharingTexts = inject(TeamSharingTexts);
  private readonly toastService = inject(ToastService);

  private readonly sharing = this.savingPerItem();

  /** A link for sharing is being made. */
  readonly loading = computed(() => this.sharing().busy());
  private readonly imageURL = computed(() => this.content().getImageURL());
  /** Emptied when it can't be loaded. */
  protected readonly picture = linkedSignal(this.imageURL);
  protected readonly icon = computed(() => (this.isRecommendedCart() ? 'cart-outline' : this.getContentIcon()));

  toggleCard(): void {
    this.cardActive.update(isActive => !isActive);
  }

  async viewContent(): Promise<void> {
    if (this.isRecommendedCart() || this.isPersonalWebsite()) {
      return this.shareWith();
    }
    const content = this.content();
    const contentFolder = this.currentFolder();
    const result = await this.modalService.open(
      () =>
        import('../content-details-modal/content-details-modal.component').then(m => m.ContentDetailsModalComponent),
      { content, contentFolder, canEdit: this.isEditable() },
    );
    if (result?.isEditing) {
      this.edit(content);
    } else if (result?.removeFromFolder) {
      this.removeFromFolder(content, contentFolder);
    }
  }

  /** With a contact. */
  shareWith(): void {
    if (this.isRecommendedCart()) {
      this.openRecommendedCartModal();
    } else {
      this.openShareContentDirectModal();
    }
  }

  openRecommendedCartModal(): void {
    const cart = this.content() as RecommendedCart;
    void openCartDetails(this.modalService, { cart, canSelectCart: false, canSelectContact: true });
  }

  openShareContentDirectModal(): void {
    void openShareContentDirect(this.modalService, this.content());
  }

  /** To another app, or through the firm's own page. */
  shareTo(): void {
    const link = this.externalShareToLink();
    this.cardActive.set(false);
    if (link) {
      void this.openLinksService.openLink(link);
    } else if (this.isRecommendedCart()) {
      this.shareRecommendedCartToSocial();
    } else {
      this.sharing().run(
        () => this.contentFacade.shareSocialContent(this.content(), SocialContentPlatform.Mobile),
        // the sheet adds the link by itself
        ({ text, url }) => this.openShareSheet((text ?? '').replace(url ?? '', ''), url),
      );
    }
  }

  edit(content: Content = this.content()): void {
    this.cardActive.set(false);
    void openAddContent(this.modalService, { content, editing: true });
  }

  openSelectFolderModal(): void {
    this.cardActive.set(false);
    void this.modalService.open(
      () =>
        import('../content-item-select-folder/content-item-select-folder.component').then(
          m => m.ContentItemSelectFolderComponent,
        ),
      { content: this.content() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  async openRemoveContentFromFolderModal(): Promise<void> {
    const content = this.content();
    const folder = this.currentFolder();
    const isConfirmed = await this.modalService.open(
      () =>
        import('../content-item-remove-from-folder/content-item-remove-from-folder.component').then(
          m => m.ContentItemRemoveFromFolderComponent,
        ),
      {},
      { cssClass: 'mini-pad-modal' },
    );
    if (isConfirmed) {
      this.removeFromFolder(content, folder);
    }
  }

  async shareContentToggleConfirmationModal(): Promise<void> {
    const content = this.content();
    const share = content.hidden;
    this.cardActive.set(false);
    if (await this.modalService.confirm(this.teamSharingTexts.question(content, share))) {
      const { ok } = await (share ? this.teamLibrary.share(content) : this.teamLibrary.unShare(content));
      if (ok) {
        const message = this.teamSharingTexts.message(content, share);
        this.marloFacade.sendMarloNotification(new MarloNotification({ message }));
      }
    }
  }

  private shareRecommendedCartToSocial(): void {
    const user = this.marloUser();
    if (user) {
      this.sharing().run(
        () => this.cartLinks.create(this.content(), user),
        url => this.openShareSheet('', url),
        () => this.notifyOfFailure(),
      );
    }
  }

  /** Not for a user who has moved on meanwhile. Without a share sheet, the message is copied. */
  private openShareSheet(text: string, url: string | undefined): void {
    if (!this.destroyRef.destroyed) {
      this.shareService.share({ text, url: url || undefined }).catch(async error => {
        if (!lacksShareSheet(error)) {
          console.error('Error', error);
        }
        const isCopied = await this.shareService.copy(url && !text.includes(url) ? `${text} ${url}`.trim() : text);
        this.toastService.show(translate(isCopied ? 'contact_invite.copied' : 'not_copied'));
      });
    }
  }
}

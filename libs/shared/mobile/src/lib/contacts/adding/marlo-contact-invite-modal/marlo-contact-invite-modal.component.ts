/*
 * Shares the invitation message that the base class holds, and closes the modal when sharing
 * succeeds. The text is also copied to the clipboard at the start, so a failed share can end in
 * advice that fits the copy's outcome, with the modal still open.
 */
import { ChangeDetectionStrategy, Component, ErrorHandler, inject, signal } from '@angular/core';
import { ContactInviteModalBaseComponent } from '@marlo/core/components/contacts/contact-invite-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ShareService, lacksShareSheet } from '@marlo/core/services/platform/share.service';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** Invites one contact to the user's team, by a message that carries their personal link. */
@Component({
  selector: 'marlo-contact-invite-modal',
  imports: [AvatarTextComponent, ModalLayoutComponent, TranslationRootModule],
  templateUrl: './marlo-contact-invite-modal.component.html',
  styles: `
    @use 'field';
    @use 'question';

    .field__label {
      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactInviteModalComponent extends ContactInviteModalBaseComponent {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly modalService = inject(MarloModalService);
  private readonly shareService = inject(ShareService);

  protected readonly theme = ModalColourTheme.TeamCare;
  protected readonly isSharing = signal(false);
  /** A text key: what to do where there is no share sheet. */
  protected readonly advice = signal('');

  async share(): Promise<void> {
    // A second tap while sharing is under way is ignored.
    if (this.isSharing()) {
      return;
    }
    this.isSharing.set(true);
    const text = this.message();
    // Started before sharing and not awaited, so that sharing still begins directly from the
    // user's tap, which browsers require.
    const copying = this.shareService.copy(text);
    try {
      // A falsy result is no error: the modal stays open and no advice is set.
      if (await this.shareService.share({ text, subject: this.transloco.translate('invite') })) {
        this.close();
      }
    } catch (error) {
      // A missing share sheet is an expected case and isn't reported. Either kind of failure leads
      // to the advice below.
      if (!lacksShareSheet(error)) {
        this.errorHandler.handleError(error);
      }
      void copying.then(isCopied => this.advice.set(isCopied ? 'contact_invite.copied' : 'contact_invite.copy'));
    } finally {
      // Released on success and failure alike, so the user can try again.
      this.isSharing.set(false);
    }
  }

  close(): void {
    this.modalService.dismissUntilMilestone();
  }
}

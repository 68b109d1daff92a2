/*
 * Runs a single request through Saving and turns its outcome into a toast and a closed sheet.
 * Subclasses supply the request and the key for success; a failure always gets the generic
 * message.
 */
import { Directive, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { Outcome } from '@marlo/core/utils/outcome';
import { Saving } from '@marlo/core/utils/saving';
import { ToastService } from '../common/toast/toast.service';
import { OwnModal } from '../services/own-modal';

/** A sheet that sends one request about the account's deletion. It stays until the answer, and closes with it. */
@Directive()
export abstract class DeletionSheetBase {
  /**
   * Has to be provided by each subclass, since it finds the modal from that component's own
   * element.
   */
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);
  protected readonly userFacade = inject(UserFacade);
  protected readonly saving = new Saving();

  readonly marloUser = input.required<MarloUser>();

  close(): void {
    if (!this.saving.busy()) {
      this.ownModal.dismiss();
    }
  }

  protected send(request: () => Promise<Outcome<MarloUser>>, successKey: string, afterSuccess?: () => void): void {
    this.saving.once(
      request,
      () => {
        // The toast and the dismissal come first, so the follow-up step starts with this sheet
        // already told to close.
        this.closeWith(successKey);
        afterSuccess?.();
      },
      () => this.closeWith('global.error.generic'),
    );
  }

  /**
   * Dismisses directly, because close() does nothing while saving is busy.
   */
  private closeWith(key: string): void {
    this.toastService.show(this.transloco.translate(key));
    this.ownModal.dismiss();
  }
}

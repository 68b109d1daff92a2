import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { MarloUser } from '@marlo/core/classes/marlo-user';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { Saving } from '@marlo/core/utils/saving';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { ToastService } from '../../common/toast/toast.service';
import { OwnModal } from '../../services/own-modal';

/** Takes back a deletion that is still pending. */
@Component({
  selector: 'cancel-account-deletion-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="'account_deletion.cancel_account_deletion' | transloco">
        <p class="screen__lead">{{ 'account_deletion.cancel_account_deletion.prompt' | transloco }}</p>
      </action-sheet-block>
      <action-sheet-block custom>
        <action-sheet-button
          danger
          icon="icon-refund"
          [subtext]="'account_deletion.keep_account' | transloco"
          [text]="(isCancelling() ? 'canceling' : 'cancel') | transloco"
          [disabled]="isCancelling()"
          (click)="cancelAccountDeletion()"
        />
        <action-sheet-button icon="icon-cross" [text]="'no_thanks' | transloco" [disabled]="isCancelling()" (click)="close()" />
      </action-sheet-block>
    </action-sheet>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CancelAccountDeletionModalComponent {
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);
  private readonly saving = new Saving();

  readonly marloUser = input.required<MarloUser>();

  protected readonly isCancelling = this.saving.busy;

  cancelAccountDeletion(): void {
    this.saving.once(
      () => this.userFacade.cancelAccountDeletion(this.marloUser()),
      () => this.closeWith('account_deletion.cancel_account_deletion.success'),
      () => this.closeWith('global.error.generic'),
    );
  }

  close(): void {
    if (!this.isCancelling()) {
      this.ownModal.dismiss();
    }
  }

  private closeWith(key: string): void {
    this.toastService.show(this.transloco.translate(key));
    this.ownModal.dismiss();
  }
}

/*
 * Asks whether a pending deletion is to be taken back, and sends the request if so. The base class
 * runs the request, shows the toast and closes the sheet, whether it worked or not. While the
 * request runs both buttons are disabled, and the sheet's own cancel event is ignored by the
 * base's close().
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../services/own-modal';
import { DeletionSheetBase } from '../deletion-sheet.base';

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
          icon="icon-refund"
          [text]="(isCancelling() ? 'processing_ellipsis' : 'account_deletion.cancel_account_deletion') | transloco"
          [disabled]="isCancelling()"
          (click)="cancelAccountDeletion()"
        />
        <action-sheet-button
          icon="icon-cross"
          [text]="'no_thanks' | transloco"
          [disabled]="isCancelling()"
          (click)="close()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CancelAccountDeletionModalComponent extends DeletionSheetBase {
  /**
   * The very signal that close() checks, so the buttons and the sheet can't disagree about whether
   * a request is running.
   */
  protected readonly isCancelling = this.saving.busy;

  /**
   * Passes no follow-up step, so a success ends with the toast and the closed sheet.
   */
  cancelAccountDeletion(): void {
    this.send(
      () => this.userFacade.cancelAccountDeletion(this.marloUser()),
      'account_deletion.cancel_account_deletion.success',
    );
  }
}

/*
 * Has the user confirm with a check box that the account is to go, then sends the request through
 * the base class. The box unlocks the delete button, and a running request locks both buttons.
 * After a success the base shows a toast and dismisses this sheet, and the goodbye modal is
 * opened; after a failure the sheet closes with an error toast and no goodbye.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { CheckRowComponent } from '../check-row/check-row.component';
import { DeletionSheetBase } from '../deletion-sheet.base';
import { GoodbyeModalComponent } from '../goodbye-modal/goodbye-modal.component';

/** Asks whether the account really is to go, and has it marked for deletion. */
@Component({
  selector: 'delete-account-modal',
  imports: [ActionSheetModule, CheckRowComponent, FormsModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="'account_deletion.delete_account' | transloco">
        <p class="screen__lead">{{ 'account_deletion.prompt' | transloco }}</p>
      </action-sheet-block>
      <div class="list">
        <check-row [label]="'account_deletion.acknowledgement' | transloco" [(ngModel)]="userAgreed" />
      </div>
      <action-sheet-block custom>
        <action-sheet-button
          danger
          icon="icon-delete"
          [text]="(loading() ? 'deleting' : 'delete') | transloco"
          [subtext]="loading() ? null : ('this_is_irreversible' | transloco)"
          [disabled]="loading() || !userAgreed()"
          (click)="deleteAccountFlow()"
        />
        <action-sheet-button
          icon="icon-cross"
          [text]="'no_thanks' | transloco"
          [disabled]="loading()"
          (click)="close()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  styles: `
    @use '../options';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DeleteAccountModalComponent extends DeletionSheetBase {
  private readonly modalService = inject(MarloModalService);

  /**
   * Also swaps the delete button's text and takes away its warning while the request runs.
   */
  protected readonly loading = this.saving.busy;
  /**
   * Starts unticked for each sheet, and taking the tick away locks the button again.
   */
  protected readonly userAgreed = signal(false);

  /**
   * The click is bound to the button's host element, while disabled is an input of that component,
   * so the consent is checked again before anything is sent.
   */
  deleteAccountFlow(): void {
    if (this.userAgreed()) {
      this.deleteAccount(this.marloUser());
    }
  }

  /**
   * The goodbye modal is passed as the step after success, which send() runs once it has asked
   * this sheet to close.
   */
  private deleteAccount(user: MarloUser): void {
    this.send(
      () => this.userFacade.deleteUser(user),
      'account_deletion.success',
      () => this.openGoodbyeModal(),
    );
  }

  /** Its code comes with this sheet's: the sign-out must not depend on another load. */
  private openGoodbyeModal(): void {
    // The modal gets no inputs, and a tap on the backdrop doesn't close it.
    void this.modalService.open(() => Promise.resolve(GoodbyeModalComponent), {}, { backdropDismiss: false });
  }
}

/*
 * Offers the account's further actions as a sheet: changing the password, notification settings,
 * and deleting the account or taking that back. Each method opens its modal through the modal
 * service with a lazy import, so a modal's code is fetched only once it is asked for. What differs
 * is the options: the two plain settings and the cancelling modal carry a closeFirst callback that
 * dismisses this sheet, while the deletion question carries none. The user and the kind of login
 * are signals for the template.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { MLMAuthorizationType } from '@marlo/core/constants/firms/mlm';
import { CoreModule } from '@marlo/core/modules/core.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';

/** The sheet of the account's further settings. */
@Component({
  selector: 'extended-settings-modal',
  imports: [ActionSheetModule, CoreModule],
  providers: [OwnModal],
  templateUrl: './extended-settings-modal.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExtendedSettingsModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  /**
   * Undefined until the query first emits, which hasPassword has to allow for.
   */
  private readonly mlm$ = toSignal(inject(MarloUserQuery).getMarloUserMLM());
  /**
   * The arrow function looks up close only when it is called, so this one object can serve both
   * plain settings modals.
   */
  private readonly inItsPlace = { closeFirst: () => this.close(), showBackdrop: false };
  /** A question that waits for the server is left only by its buttons. */
  private readonly asQuestion = { cssClass: 'mini-pad-modal', backdropDismiss: false };

  protected readonly deletionFlag = FeatureFlagType.isAccountDeletion_mobile;
  protected readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  /**
   * A missing firm record compares as false, so the user counts as having no password to change
   * until the record is there.
   */
  protected readonly hasPassword = computed(() => this.mlm$()?.authorizationType === MLMAuthorizationType.Credentials);

  presentChangePassword(): void {
    void this.modalService.open(
      () =>
        import('../change-password-modal/change-password-modal.component').then(m => m.ChangePasswordModalComponent),
      {},
      this.inItsPlace,
    );
  }

  presentNotificationSettings(): void {
    void this.modalService.open(
      () =>
        import('../../notifications/notification-settings-modal/notification-settings-modal.component').then(
          m => m.NotificationSettingsModalComponent,
        ),
      {},
      this.inItsPlace,
    );
  }

  /**
   * No closeFirst is passed, so this sheet is not asked to go before the question is answered.
   */
  openDeleteAccountModal(marloUser: MarloUser): void {
    void this.modalService.open(
      () => import('../delete-account-modal/delete-account-modal.component').then(m => m.DeleteAccountModalComponent),
      { marloUser },
      this.asQuestion,
    );
  }

  /**
   * The spread copies the question's options before closeFirst is added, so the object that the
   * deletion modal also uses stays as it is.
   */
  openCancelAccountDeletionModal(marloUser: MarloUser): void {
    void this.modalService.open(
      () =>
        import('../cancel-account-deletion-modal/cancel-account-deletion-modal.component').then(
          m => m.CancelAccountDeletionModalComponent,
        ),
      { marloUser },
      { ...this.asQuestion, closeFirst: () => this.close() },
    );
  }

  close(): void {
    this.ownModal.dismiss();
  }
}

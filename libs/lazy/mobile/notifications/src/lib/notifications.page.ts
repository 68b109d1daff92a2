/*
 * Leads a user through the question about push notifications and stores the answer in the user
 * record. softPrompt() asks in a dialog of the app; only a yes goes on to hardPrompt(), which asks
 * for the phone's permission. Each outcome is written by saveStatus() as a different status:
 * subscribed, refused by the phone, or put off. The step signal moves to Step2 once the user is
 * subscribed, and the other signals tell the template about a refusal or a departure. Entering the
 * page puts all three back to their start.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { translate } from '@jsverse/transloco';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { NotificationsStatus } from '@marlo/core/constants/user-enums';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { PushService } from '@marlo/core/services/platform/push.service';
import { StorageSyncFacade } from '@marlo/core/store/facades/storage-sync.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { filter } from 'rxjs';

enum Steps {
  Step1 = 'step1',
  Step2 = 'step2',
}

/** Asks for push notifications: in the app's own words first, because the phone lets it ask only once. */
@Component({
  selector: 'notifications-page',
  imports: [PrimaryButtonComponent, TranslationRootModule],
  templateUrl: './notifications.page.html',
  styles: `
    @use 'first-day';
    @use 'mixins';

    .refusal {
      @include mixins.warning-note;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class NotificationsPage extends ShownPageBase {
  private readonly modalService = inject(MarloModalService);
  private readonly platform = inject(PlatformService);
  private readonly push = inject(PushService);
  private readonly router = inject(Router);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly userFacade = inject(UserFacade);

  protected readonly steps = Steps;
  readonly step = signal(Steps.Step1);
  protected readonly marloUser = toSignal(this.userFacade.marloUser$);
  /**
   * Falls back to "marlo" until a user has been loaded. The value is a translation key, which
   * softPrompt() translates before putting it into the message.
   */
  protected readonly appName = computed(() => this.marloUser()?.getPartnerMLM().appName ?? 'marlo');
  protected readonly isRefusedByPhone = signal(false);
  /**
   * True while "later" is being saved, and still true after a success, as the page is then on its
   * way out.
   */
  protected readonly isLeaving = signal(false);

  ionViewWillEnter(): void {
    this.step.set(Steps.Step1);
    this.isRefusedByPhone.set(false);
    this.isLeaving.set(false);
    // Runs for each user record that arrives while the page is shown, so a visit can call
    // initializeOneSignal() more than once.
    this.userFacade.marloUser$.pipe(filter(Boolean), this.untilLeft()).subscribe(() => void this.initializeOneSignal());
  }

  /** An iPhone may have been allowed in its settings since the user said no. */
  async initializeOneSignal(): Promise<void> {
    // The subscription is asked for only after start() has finished.
    await this.push.start();
    // All three must hold to skip the question: an iPhone, an active subscription and a status
    // already stored. With no status yet, the page stays at Step1 so that an answer still gets
    // saved.
    if (this.platform.isIOS && (await this.push.isSubscribed()) && this.marloUser()?.push_notification_status) {
      this.step.set(Steps.Step2);
    }
  }

  async softPrompt(): Promise<void> {
    // The result has three cases: true for allow, false for later, and no answer, which changes
    // nothing. The dialog's code is loaded when it is first needed.
    const isAllowed = await this.modalService.open(
      () =>
        import('@marlo/shared/common/confirmation-modal/confirmation-modal.component').then(
          m => m.ConfirmationModalComponent,
        ),
      {
        heading: translate('allow_notifications'),
        modalText: translate('notifications_prompt_message', { appName: translate(this.appName()) }),
        confirmationText: translate('allow'),
        cancelText: translate('later'),
      },
      { cssClass: 'mini-pad-modal' },
    );
    // a second tap has no answer, and is no "later"
    if (isAllowed === false) {
      await this.notRightNow();
    } else if (isAllowed) {
      await this.hardPrompt();
    }
  }

  /**
   * A refusal keeps the user on the page. The flag is set before saving, so the template can react
   * without waiting for the server.
   */
  async hardPrompt(): Promise<void> {
    if (await this.push.ensurePermission()) {
      await this.subscribe();
    } else {
      this.isRefusedByPhone.set(true);
      await this.saveStatus(NotificationsStatus.PushHardFail);
    }
  }

  /**
   * Moves on only when the status has been stored; after a failed save the page stays and can be
   * used again.
   */
  async notRightNow(): Promise<void> {
    this.isLeaving.set(true);
    if (await this.saveStatus(NotificationsStatus.PushSoftFail)) {
      this.moveToSignupComplete();
    } else {
      this.isLeaving.set(false);
    }
  }

  moveToSignupComplete(): void {
    // Replaces the history entry, so going back doesn't lead to the question again.
    void this.router.navigate(['/app'], { replaceUrl: true });
  }

  /** Without a stored answer the guard leads back here, so the question must be there again. */
  private async subscribe(): Promise<void> {
    // Step2 shows before the save has finished and is taken back if the save fails.
    this.step.set(Steps.Step2);
    if (!(await this.saveStatus(NotificationsStatus.PushSubscribed))) {
      this.step.set(Steps.Step1);
    }
  }

  private async saveStatus(push_notification_status: NotificationsStatus): Promise<boolean> {
    // Builds a new record from the current one with just the status changed; the record in the
    // signal is left as it is. The local state is saved whether or not the update succeeded, and
    // the caller learns the outcome from ok.
    const { ok } = await this.userFacade.updateUser(new MarloUser({ ...this.marloUser(), push_notification_status }));
    // the tab host pauses saving: a start with the former record would ask again
    this.storageSyncFacade.manualSaveState();
    return ok;
  }
}

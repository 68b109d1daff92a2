import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { AuthenticationProvider } from '@marlo/core/constants/authentication';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { BadgeService } from '@marlo/core/services/platform/badge.service';
import { BrowserService } from '@marlo/core/services/platform/browser.service';
import { FilesService } from '@marlo/core/services/platform/files.service';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { PushService } from '@marlo/core/services/platform/push.service';
import { SupportChatService } from '@marlo/core/services/platform/support-chat.service';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { StorageSyncFacade } from '@marlo/core/store/facades/storage-sync.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { STORAGE_DATABASE } from '@marlo/core/store/storage/key-value-storage';
import { clearSavedState } from '@marlo/core/store/storage/storage-sync';
import { SkeletonTaskListComponent } from '@marlo/shared/common/skeleton-task-type-list/skeleton-task-type-list.component';
import { delay, filter, firstValueFrom, timer } from 'rxjs';

/** How long an iPhone shows the provider's page, which does not lead back there. */
export const EXTERNAL_AUTH_LOGOUT_MS = 2500;

/** No step that hangs keeps the user signed in; the next start drops what is left in the storage. */
const STEP_LIMIT_MS = 1500;

/** Every sign-out ends here: nothing of the user stays on the phone. */
@Component({
  selector: 'logout',
  imports: [SkeletonTaskListComponent],
  template: `<skeleton-task-type-list />`,
  styles: `
    :host {
      display: grid;
      place-content: center;
      background: var(--background-primary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class LogoutPage implements OnInit {
  private readonly route = inject(ActivatedRoute);
  private readonly openLinks = inject(OpenLinksService);
  private readonly badge = inject(BadgeService);
  private readonly browser = inject(BrowserService);
  private readonly files = inject(FilesService);
  private readonly supportChat = inject(SupportChatService);
  private readonly marloFacade = inject(MarloFacade);
  private readonly marloUserService = inject(MarloUserService);
  private readonly platform = inject(PlatformService);
  private readonly push = inject(PushService);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly userFacade = inject(UserFacade);
  private readonly destroyRef = inject(DestroyRef);

  private isClearing = false;

  ngOnInit(): void {
    this.storageSyncFacade.resumeSave();
    this.route.queryParamMap
      // once the navigation that led here has ended
      .pipe(delay(0), takeUntilDestroyed(this.destroyRef))
      .subscribe(params => void (params.get('finalizeLogout') ? this.clearSessionAndRedirect() : this.performLogout()));
  }

  private async performLogout(): Promise<void> {
    try {
      if (this.marloUserService.getAuthenticationProvider() === AuthenticationProvider.Gigya) {
        await this.logoutGigya();
      }
    } catch (error) {
      console.error('An error occurred during logout.', error);
    }
    await this.clearSessionAndRedirect();
  }

  /** Ends the session with the provider, who would else sign the same user in again. */
  private async logoutGigya(): Promise<void> {
    const { isIOS, isNative, resume$ } = this.platform;
    const url = this.marloUserService.getLoginAuthConfig(AuthenticationProvider.Gigya)?.getLogoutUrl(isIOS);
    if (!isNative || !url || !(await this.openLinks.openProviderPage(url))) {
      return;
    }
    if (isIOS) {
      await firstValueFrom(timer(EXTERNAL_AUTH_LOGOUT_MS));
      this.browser.close().catch(console.error);
    } else {
      // the provider's link brings `finalizeLogout`; whoever comes back without it is signed out as well
      await firstValueFrom(resume$);
    }
  }

  private async clearSessionAndRedirect(): Promise<void> {
    if (!this.isClearing) {
      this.isClearing = true;
      await Promise.all([
        attempt(() => this.supportChat.logout(), 'Failed to sign out of the support chat.'),
        attempt(() => this.push.logout(), 'Failed to end the push messages.'),
        attempt(() => this.badge.set(0), 'Failed to clear the badge.'),
        attempt(() => this.files.deleteExports(), 'Failed to delete the exported files.'),
      ]);
      await this.clearStorage();
      // a fresh start leaves nothing in memory either
      location.replace('/login');
    }
  }

  private async clearStorage(): Promise<void> {
    await attempt(clearSavedState, 'Failed to clear storage.');
    this.marloFacade.logout();
    await attempt(() => firstValueFrom(this.userFacade.marloUser$.pipe(filter(user => !user))), 'Failed to sign out.');
    // the sign-out itself has been saved, first with all of the old state
    this.storageSyncFacade.pauseSave();
    await attempt(async () => {
      await clearSavedState();
      indexedDB.deleteDatabase(STORAGE_DATABASE);
      console.log('Storaged finished clearing.');
    }, 'Failed to clear storage.');
  }
}

async function attempt(step: () => Promise<unknown>, failure: string): Promise<void> {
  try {
    await Promise.race([step(), firstValueFrom(timer(STEP_LIMIT_MS))]);
  } catch (error) {
    console.error(failure, error);
  }
}

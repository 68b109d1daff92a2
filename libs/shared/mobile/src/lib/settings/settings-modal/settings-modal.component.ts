/*
 * Frames the user's settings in tabs and ties the modal's button to whichever profile form is
 * rendered. View queries find that form, and shownProfile makes one source of them for the
 * button's disabled and busy states, while buttonFn starts the saving. A new avatar takes a path
 * of its own: it is uploaded at once, without waiting for the button. The account's further
 * settings open as a separate modal.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { CoreModule } from '@marlo/core/modules/core.module';
import { AppVersionService } from '@marlo/core/services/platform/app-version.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { from } from 'rxjs';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { UploadProfilePictureComponent } from '../../contacts/editing/upload-profile-picture/upload-profile-picture.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { AppPreferencesComponent } from '../app-preferences/app-preferences.component';
import { LegalLinksComponent } from '../legal-links/legal-links.component';
import { ProfileComponent } from '../profile/profile.component';
import { VqProfileComponent } from '../vq-profile/vq-profile.component';

/**
 * The key of the tab that is open at first. The class repeats it as a field because a template can
 * reach only members.
 */
const PROFILE = 'PROFILE';

/** The user's profile and preferences, and the way to the account's further settings. */
@Component({
  selector: 'settings-modal',
  imports: [
    AppPreferencesComponent,
    AvatarComponent,
    CoreModule,
    LegalLinksComponent,
    MarloTabComponent,
    MarloTabsComponent,
    ModalLayoutComponent,
    ProfileComponent,
    UploadProfilePictureComponent,
    VqProfileComponent,
  ],
  templateUrl: './settings-modal.component.html',
  styleUrl: './settings-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SettingsModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly userFacade = inject(UserFacade);

  private readonly picture = viewChild(UploadProfilePictureComponent);
  private readonly profile = viewChild(ProfileComponent);
  private readonly vqProfile = viewChild(VqProfileComponent);
  /**
   * Each query gives undefined while its component is not rendered, so this falls through to the
   * other form, or to undefined when neither is there.
   */
  private readonly shownProfile = computed(() => this.vqProfile() ?? this.profile());

  protected readonly PROFILE = PROFILE;
  protected readonly rewardsFlag = FeatureFlagType.isRecognitionRewardsProfile_mobile;
  protected readonly activeTab = signal(PROFILE);
  protected readonly buttonText = 'update';
  protected readonly buttonDisabled = computed(() => this.getButtonDisabled());
  /**
   * Without a form the chain ends in undefined, which the double negation turns into false.
   */
  protected readonly isSaving = computed(() => !!this.shownProfile()?.saving.busy());
  protected readonly marloUser = toSignal(this.userFacade.marloUser$);
  /**
   * The empty text stands until the version number has been delivered.
   */
  protected readonly versionNumber = toSignal(from(inject(AppVersionService).getVersionNumber()), { initialValue: '' });

  setTab(tab: string): void {
    this.activeTab.set(tab);
  }

  /** Saves the form that shows: it stays, also if its flag changes meanwhile. */
  buttonFn(): void {
    // A form that is not rendered is skipped by the optional call. The template has to render one
    // form at a time, since both would be saved if both were there.
    this.vqProfile()?.saveUserWithRewards();
    this.profile()?.saveUser();
  }

  /**
   * A missing image ends the method without an upload. After a refused upload the avatar is set
   * back to the picture's own address; otherwise it would go on showing an image that was not
   * stored.
   */
  async checkForAvatarImage(image: Blob | null | undefined): Promise<void> {
    if (image && !(await this.userFacade.updateUserProfileImage(image)).ok) {
      // Read only after the upload, because the picture component may no longer be rendered by
      // then.
      const picture = this.picture();
      picture?.avatarImage.set(picture.pictureURL);
    }
  }

  /**
   * No closeFirst is passed, so this modal is not asked to close before the sheet opens.
   */
  openExtendedSettingsModal(): void {
    void this.modalService.open(
      () =>
        import('../extended-settings-modal/extended-settings-modal.component').then(
          m => m.ExtendedSettingsModalComponent,
        ),
      {},
      { cssClass: 'mini-pad-modal' },
    );
  }

  private getButtonDisabled(): boolean {
    // Only an explicit false disables the button. With no form rendered the chain gives undefined,
    // and the button stays enabled.
    return this.shownProfile()?.isValid() === false;
  }
}

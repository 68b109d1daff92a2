import { ChangeDetectionStrategy, Component, DestroyRef, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { textControl, validEmail } from '@marlo/core/components/contacts/contact-validators';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { OutsideAppsService } from '@marlo/core/services/platform/outside-apps.service';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { StorageSyncFacade } from '@marlo/core/store/facades/storage-sync.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { Saving } from '@marlo/core/utils/saving';
import { isWebAddress } from '@marlo/core/utils/web-address';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';
import { TextFieldComponent } from '../../../common/text-field/text-field.component';
import { OwnModal } from '../../../services/own-modal';

/** Asks for the e-mail account's address, and sends the user to its provider to give their consent. */
@Component({
  selector: 'email-contacts-import',
  imports: [
    EmptyStateComponent,
    ModalLayoutComponent,
    PrimaryButtonComponent,
    ReactiveFormsModule,
    TextFieldComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './email-contacts-import.component.html',
  styles: `
    @use 'question';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmailContactsImportComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly links = inject(OpenLinksService);
  private readonly outsideApps = inject(OutsideAppsService);
  private readonly ownModal = inject(OwnModal);
  private readonly platform = inject(PlatformService);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly userFacade = inject(UserFacade);

  protected readonly mlm = toSignal(this.userFacade.marloUserMLM$);
  protected readonly email = toSignal(this.userFacade.nylasImportedEmail$);
  protected readonly emailForm = new FormGroup({ email: textControl(Validators.required, validEmail) });
  protected readonly getEmailContactsAuthURLError = signal(false);
  protected readonly asking = new Saving();
  protected isClosed = false;

  startEmailImport(): void {
    if (this.emailForm.invalid) {
      return;
    }
    const { email } = this.emailForm.getRawValue();
    this.userFacade.setNylasImportedEmail(email);
    // the phone may end the app while the browser is open
    this.storageSyncFacade.manualSaveState();
    this.asking.run(
      () => this.contactsFacade.getEmailContactsAuthURL(email),
      url => this.isClosed || this.destroyRef.destroyed || this.openConsentPage(url),
      () => this.getEmailContactsAuthURLError.set(true),
    );
  }

  private openConsentPage(url: string): void {
    if (!isWebAddress(url)) {
      this.getEmailContactsAuthURLError.set(true);
      return;
    }
    if (this.platform.isNative) {
      this.outsideApps.open(url);
    } else {
      // this long after the tap, a browser would block a new window
      void this.links.openProviderPage(url);
    }
    this.ownModal.dismiss();
  }
}

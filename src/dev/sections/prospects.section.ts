/*
 * Starts the prospecting modals and lets the user change their own picture. The buttons go through
 * the modal service, whereas a selected picture goes straight from the template to the user
 * facade, so it acts on the user's data and not on a local sample.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { UploadProfilePictureComponent } from '@marlo/shared/contacts/editing/upload-profile-picture/upload-profile-picture.component';
import { openProspects } from '@marlo/shared/prospects/prospects-modal/open-prospects';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

@Component({
  selector: 'kit-prospects',
  imports: [UiKitMobileModule, UploadProfilePictureComponent],
  template: `
    <section id="prospects">
      <h2>Prospecting</h2>
      <marlo-button id="open-prospects" type="STANDARD" text="Open the prospects" (onClick)="openProspects()" />
      <marlo-button id="open-invite" type="STANDARD" text="Invite contacts" (onClick)="openInvite()" />
    </section>
    <section id="own-picture">
      <h2>The user's own picture</h2>
      <upload-profile-picture (onSelected)="userFacade.updateUserProfileImage($event)" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ProspectsSection {
  private readonly modalService = inject(MarloModalService);
  /**
   * Protected, not private, because the template calls it directly.
   */
  protected readonly userFacade = inject(UserFacade);

  protected openProspects(): void {
    // Calls the imported function, not this method: without 'this' the name refers to the import,
    // so there is no recursion.
    openProspects(this.modalService);
  }

  protected openInvite(): void {
    // The import sits inside the loader function, so the code of this modal is requested when the
    // loader runs and not with the page.
    void this.modalService.open(() =>
      import('@marlo/shared/contacts/adding/invite-contacts-modal/invite-contacts-modal.component').then(
        m => m.InviteContactsModalComponent,
      ),
    );
  }
}

import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { openContactProfile } from '@marlo/shared/contacts/profile/contact-profile/open-contact-profile';
import { withLatestFrom } from 'rxjs';
import { getContactIdByPartnerId } from './contact-by-partner-id';
import { DeeplinkBase } from './deeplink.base';

/** A link to a contact, by its id in the firm's back office: the profile opens over the list of contacts. */
@Component({
  selector: 'deeplink-contact-profile',
  imports: [LoaderComponent, TranslationRootModule],
  templateUrl: './deeplink.page.html',
  styleUrl: './deeplink.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DeeplinkContactProfilePage extends DeeplinkBase {
  private readonly route = inject(ActivatedRoute);
  private readonly contactsFacade = inject(ContactsFacade);

  ionViewWillEnter(): void {
    this.route.params
      .pipe(withLatestFrom(this.contactsFacade.allContacts$), this.untilLeft())
      .subscribe(([params, contacts]) => void this.show(getContactIdByPartnerId(params['contactId'], contacts)));
  }

  private async show(contactID: string | undefined): Promise<void> {
    await this.openContactsModal();
    if (contactID) {
      this.openContactProfileModal(contactID);
    }
  }

  private openContactProfileModal(contactID: string): void {
    void openContactProfile(this.modalService, { contactID }, { contactId: contactID });
  }
}

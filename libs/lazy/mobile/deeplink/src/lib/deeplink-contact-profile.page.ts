import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { openContactProfile } from '@marlo/shared/contacts/profile/contact-profile/open-contact-profile';
import { Observable, combineLatest, first, firstValueFrom, map } from 'rxjs';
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
    this.route.params.pipe(this.untilLeft()).subscribe(({ contactId }) => void this.show(contactId as string));
  }

  private async show(partnerId: string): Promise<void> {
    await this.openContactsModal();
    const list = this.modalService.activeModals.at(-1);
    const contactID = await firstValueFrom(this.findContactId(partnerId));
    // the user may have gone on meanwhile
    if (contactID && list && this.modalService.activeModals.at(-1) === list) {
      void openContactProfile(this.modalService, { contactID });
    }
  }

  /** After a sign-in, and for a new contact, the contacts must come first. None has the id if this run's load lacks it. */
  private findContactId(partnerId: string): Observable<Contact['id'] | undefined> {
    const startedAt = Math.floor(performance.timeOrigin / 1000);
    return combineLatest([this.contactsFacade.allContacts$, this.contactsFacade.contactsLastLoaded$]).pipe(
      map(([contacts, lastLoaded]) => ({
        id: getContactIdByPartnerId(partnerId, contacts),
        isLoaded: Number(lastLoaded) >= startedAt,
      })),
      first(({ id, isLoaded }) => !!id || isLoaded),
      map(({ id }) => id),
    );
  }
}

import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { openContactProfile } from '@marlo/shared/contacts/profile/contact-profile/open-contact-profile';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';

/** A contact's address. Its callers are often modals, so the profile is one too, on top of them. */
@Component({
  selector: 'contact-page',
  template: '',
  host: { class: 'ion-page' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactPage {
  private readonly location = inject(Location);
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);

  private readonly contactID: string = inject(ActivatedRoute).snapshot.params['id'];
  private readonly modalId = `contact-page-${this.contactID}`;
  /** There is a page of the app to step back to, which there isn't after a link or a reload. */
  private readonly cameFromApp = /^\/(app|contact)\//.test(
    String((this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation())?.previousNavigation?.finalUrl),
  );
  private waitsForProfile = false;

  async ionViewWillEnter(): Promise<void> {
    const { contactID } = this;
    const closed = openContactProfile(this.modalService, { contactID }, { id: this.modalId, contactId: contactID });
    if (!this.cameFromApp) {
      // the day goes beneath the profile, and loads what the timeline shows
      void this.router.navigate(['/app'], { replaceUrl: true });
      return;
    }
    this.waitsForProfile = true;
    await closed;
    if (this.waitsForProfile && !this.router.currentNavigation()) {
      this.location.back();
    }
  }

  /** The browser's back button closes the profile. */
  ionViewWillLeave(): void {
    if (this.waitsForProfile) {
      this.waitsForProfile = false;
      void this.modalService.dismiss(undefined, this.modalId);
    }
  }
}

import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ContactDetailsBaseComponent } from '@marlo/core/components/contacts/profile/contact-details.base';
import { TeamCareContactTypes } from '@marlo/core/constants/contacts/contact-types';
import { CoreModule } from '@marlo/core/modules/core.module';
import { phoneLink } from '@marlo/core/utils/phone-numbers';
import { addressLine } from '@marlo/core/utils/texts';
import { mailLink } from '@marlo/core/utils/web-address';
import { MarloToggleComponent } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { openPerformance } from '../../../team/performance-modal/open-performance';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';
import { askForNote } from '../../../common/text-modal/ask-for-note';
import { openContactProfile } from '../contact-profile/open-contact-profile';
import { TimezoneWeatherComponent } from '../timezone-weather/timezone-weather.component';

/** The first tab of a contact's profile. */
@Component({
  selector: 'contact-details',
  imports: [CoreModule, MarloToggleComponent, ModalButtonComponent, TimezoneWeatherComponent],
  templateUrl: './contact-details.component.html',
  styleUrl: './contact-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactDetailsComponent extends ContactDetailsBaseComponent {
  private readonly modalService = inject(MarloModalService);

  protected readonly location = computed(() => this.contact().location());
  protected readonly address = computed(() => {
    const { address1, address2, address3, postal, country } = this.contact();
    return address1 && addressLine(address1, address2, address3, this.location(), postal, country);
  });
  protected readonly socialProfiles = computed(() => {
    const contact = this.contact();
    return [
      { label: 'facebook', icon: 'icon-facebook', id: contact.getFacebookID(), open: () => this.goToFacebook() },
      { label: 'instagram', icon: 'icon-instagram', id: contact.getInstagram(), open: () => this.goToInstagram() },
      { label: 'linkedin', icon: 'icon-linkedin', id: contact.linkedin_id, open: () => this.goToLinkedIn() },
    ].filter(({ id }) => id);
  });
  protected readonly amounts = computed(() => [
    { label: 'lifetime_value', values: this.lifetimeValues() },
    { label: 'average_order_size', values: this.averageOrderSizes() },
  ]);
  /** An imported address must not bring a subject or more recipients with it. */
  protected readonly mailto = computed(() => mailLink(this.contact().getEmail()));
  protected readonly tel = computed(() => phoneLink(this.contact().getPhone() ?? ''));

  protected readonly isTeamMember = computed(() => TeamCareContactTypes.includes(this.contact().contact_type));

  openPerformanceModal(): void {
    openPerformance(this.modalService, this.contact());
  }

  protected openEnrolledByProfile(): void {
    const contactID = this.contact().enroller_contact_id;
    void openContactProfile(this.modalService, { contactID }, { isMilestone: true, contactId: contactID });
  }

  protected async openTextModal(): Promise<void> {
    const contact = this.contact();
    const note = await askForNote(this.modalService, this.refusedNote() ?? contact.notes);
    if (note !== undefined) {
      await this.addNoteToProfile(note, contact);
    }
  }
}

import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { DataGridNameRendererBaseComponent } from '@marlo/core/components/reporting/cells/data-grid-name-renderer.base';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { capitalize } from '@marlo/core/utils/capitalize';
import { openContactProfile } from '../../contacts/profile/contact-profile/open-contact-profile';
import { MarloModalService } from '../../services/marlo-modal.service';
import { PersonCellComponent } from './person-cell.component';

/** A person in the grid; a tap opens the profile. */
@Component({
  selector: 'data-grid-name-renderer',
  imports: [PersonCellComponent],
  template: `
    <person-cell
      [name]="name()"
      [avatarOf]="showAvatar ? contact() : undefined"
      [isTappable]="!!contactId()"
      (tap)="openContactModal(contactId())"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridNameRendererComponent extends DataGridNameRendererBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly contactService = inject(ContactService);

  protected readonly name = computed(() => capitalize(this.contactService.displayFullName(this.contact())));

  async openContactModal(contactID: string): Promise<void> {
    if (contactID) {
      await openContactProfile(this.modalService, { contactID, activeTab: 'DETAILS' });
    }
  }
}

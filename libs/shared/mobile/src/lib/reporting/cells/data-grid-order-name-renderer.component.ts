import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { DataGridOrderNameRendererBaseComponent } from '@marlo/core/components/reporting/cells/data-grid-order-name-renderer.base';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { openOrderDetails } from '../../orders/full-order-details-modal/open-order-details';
import { MarloModalService } from '../../services/marlo-modal.service';
import { PersonCellComponent } from './person-cell.component';

/** Who placed an order; a tap opens the order. */
@Component({
  selector: 'data-grid-order-name-renderer',
  imports: [PersonCellComponent],
  template: `
    <person-cell
      [name]="name()"
      [avatarOf]="contact()"
      [isTappable]="!!partnerOrder()"
      (tap)="openOrderDetailsModal()"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridOrderNameRendererComponent extends DataGridOrderNameRendererBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly contactService = inject(ContactService);

  protected readonly name = computed(() => this.contactService.displayFullName(this.contact()));

  async openOrderDetailsModal(): Promise<void> {
    const [order, contact] = [this.partnerOrder(), this.contact()];
    if (order && contact) {
      await openOrderDetails(this.modalService, { order, contact });
    }
  }
}

import { Directive, signal } from '@angular/core';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { GridCellParams, textAt } from './cell-params';
import { ContactCellBase } from './contact-cell.base';

/** Names who placed a row's order, and finds that order. */
@Directive()
export abstract class DataGridOrderNameRendererBaseComponent extends ContactCellBase {
  partnerOrderId = '';
  readonly partnerOrder = signal<PartnerOrder | undefined>(undefined);

  agInit(params: GridCellParams): void {
    this.setContactNames(params, false);
    this.findContact(params);
    this.getPartnerOrder(params);
  }

  /** The row's own id is the order's. */
  protected override getContactId({ data }: GridCellParams): string {
    return textAt(data, 'contact.id');
  }

  protected override get isNamed(): boolean {
    return !!(this.firstName && this.lastName);
  }

  private getPartnerOrder(params: GridCellParams): void {
    this.partnerOrderId = this.getPartnerOrderId(params);
    if (this.partnerOrderId) {
      this.storedOrder(this.partnerOrderId).subscribe(order => this.partnerOrder.set(order));
    }
  }
}

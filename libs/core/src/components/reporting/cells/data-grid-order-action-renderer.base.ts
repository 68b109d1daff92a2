import { Directive } from '@angular/core';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { Values } from '../../../classes/record';
import { headerKey } from '../../../classes/reports/report-column';
import { GridCellParams } from './cell-params';
import { NamedCellBase } from './named-cell.base';

interface OrderRow extends Values<PartnerOrder> {
  line_items?: { name?: string; picture_url?: string; quantity?: number; unit_price?: number | string }[] | null;
}

/** Finds a row's order, or makes one of the row: a report also lists orders that the user's phone doesn't hold. */
@Directive()
export abstract class DataGridOrderActionRendererBaseComponent extends NamedCellBase {
  contactEmail?: string;
  contactPhone?: string;
  partnerOrderId = '';
  partnerOrder?: PartnerOrder;
  hidePersonalInfo = false;

  agInit(params: GridCellParams): void {
    if (this.hasNameSources(params)) {
      this.setContactNamesBySource(params);
    } else {
      this.setContactNames(params);
    }
    if (params.emailSource || params.phoneSource) {
      this.setContactInfoBySource(params);
    }
    this.createContactByName({ email: this.contactEmail, phone: this.contactPhone });
    this.partnerOrderId = this.getPartnerOrderId(params);
    this.getPartnerOrder(params);
    this.hidePersonalInfo = !!params.hidePersonalInfo;
  }

  private setContactInfoBySource(params: GridCellParams): void {
    this.contactEmail = this.evaluateSourceValue(params.emailSource, params);
    this.contactPhone = this.evaluateSourceValue(params.phoneSource, params);
  }

  private getPartnerOrder(params: GridCellParams): void {
    this.storedOrder(this.partnerOrderId).subscribe(order => {
      this.partnerOrder = order ?? this.createPartnerOrder(params);
    });
  }

  private createPartnerOrder({ data, qvName }: GridCellParams): PartnerOrder {
    const row: OrderRow = data ?? {};
    const { total, total_tax, total_currency, order_date, order_type, status, partner_data } = row;
    const raw = partner_data?.raw_data;
    // the record takes discount and shipping from the back office's data by itself
    const order = new PartnerOrder({
      id: this.partnerOrderId,
      ...{ total, total_tax, total_currency, order_date, order_type, status, partner_data },
      tracking_number: raw?.trackingNumber,
      partnerproductorders: (row.line_items ?? []).map(({ name, picture_url, quantity, unit_price }) => ({
        name,
        picture: picture_url,
        quantity,
        total_currency,
        total: unit_price,
      })),
    });
    if (raw?.qv) {
      const metric_translation_key = headerKey({ field: qvName || 'qv' });
      order.partner_metrics.push({ metric_name: 'qv', metric_value: raw.qv, metric_translation_key });
    }
    return order;
  }
}

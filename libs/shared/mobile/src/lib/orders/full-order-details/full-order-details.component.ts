import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { OrderAddress } from '@marlo/core/classes/orders/partner-order';
import { FormatNumberNational } from '@marlo/core/components/common/format-number-national.component';
import { FullOrderDetailsBase } from '@marlo/core/components/orders/details/full-order-details.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UtilsService } from '@marlo/core/services/common/utils.service';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { formatDay } from '@marlo/core/utils/dates';
import { addressLine } from '@marlo/core/utils/texts';
import { mailLink } from '@marlo/core/utils/web-address';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ToastService } from '../../common/toast/toast.service';
import { openContactProfile } from '../../contacts/profile/contact-profile/open-contact-profile';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OrderLinesComponent } from '../order-lines/order-lines.component';
import { OrderTotalsComponent } from '../order-totals/order-totals.component';

@Component({
  selector: 'full-order-details',
  imports: [AvatarComponent, FormatNumberNational, OrderLinesComponent, OrderTotalsComponent, TranslationRootModule],
  templateUrl: './full-order-details.component.html',
  styleUrl: './full-order-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FullOrderDetailsComponent extends FullOrderDetailsBase {
  private readonly modalService = inject(MarloModalService);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly toastService = inject(ToastService);
  private readonly utilsService = inject(UtilsService);

  protected readonly mailLink = mailLink;

  protected readonly dates = computed(() =>
    [
      { label: 'order_date', text: formatDay(this.order().order_date) },
      { label: 'commission_date', text: formatDay(this.order().commission_date) },
    ].filter(({ text }) => text),
  );
  protected readonly addresses = computed(() =>
    [
      { heading: 'shipping_information', lines: this.showShippingInfo() ? linesOf(this.shippingInfo()) : [] },
      { heading: 'billing_information', lines: this.showBillingInfo() ? linesOf(this.billingInfo()) : [] },
    ].filter(({ lines }) => lines.length),
  );

  openContactModal(): void {
    const contactID = this.contact()?.id;
    if (contactID) {
      void openContactProfile(this.modalService, { contactID });
    }
  }

  async copyOrderValue(value: string | number): Promise<void> {
    const isCopied = await this.utilsService.copyTextToClipboard(String(value));
    this.toastService.show(this.transloco.translate(isCopied ? 'copied_to_your_keyboard' : 'global.error.generic'));
  }

  openOrderLink(url: string): void {
    void this.openLinksService.openLink(url);
  }
}

function linesOf({ address1, address2, city, state, zip, country }: OrderAddress): string[] {
  return [address1, address2, addressLine(city, state, zip), country].filter(Boolean);
}

/*
 * Lists the store's campaigns, followed by two made here whose end dates come from dayStart(). The
 * joined list is built in the template by concat, which leaves the store's array as it is.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { CustomerCareFacade } from '@marlo/core/store/facades/customer-care.facade';
import { dayStart } from '@marlo/core/utils/calendar-day';
import { CampaignItemComponent } from '@marlo/shared/campaigns/campaign-item/campaign-item.component';

@Component({
  selector: 'kit-campaign-rows',
  imports: [CampaignItemComponent],
  template: `
    <section id="campaign-rows">
      <h2>Rows of custom lists</h2>
      <div>
        @for (campaign of stored().concat(ending); track campaign.id) {
          <campaign-item [campaign]="campaign" />
        }
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class CampaignRowsSection {
  /**
   * Until the store emits, the empty initial value leaves just the two rows below.
   */
  protected readonly stored = toSignal(inject(CustomerCareFacade).allCampaigns$, { initialValue: [] });
  /**
   * The ids are what the rows are tracked by, so they must differ from the stored ones. The first
   * name mixes markup, an apostrophe, Japanese and 200 characters of 'long ' to strain the row.
   */
  protected readonly ending = [
    new Campaign({ id: 'today', name: `<b> O'Neil 山田 ${'long '.repeat(40)}`, date_expired: new Date(dayStart()) }),
    new Campaign({ id: 'over', name: 'Spring offer', date_expired: new Date(dayStart(-1)) }),
  ];
}

/*
 * Opens a contact's profile on its activity tab and shows timeline entries of three kinds. The
 * profile is chosen by an id typed into a plain input, with the store's first contact as the
 * fallback. The entries are fixed and go to the same item component, which has to tell their
 * classes apart.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { PartnerOrder } from '@marlo/core/classes/orders/partner-order';
import { SolutionToolResult } from '@marlo/core/classes/contacts/solution-tool-result';
import { ContentType } from '@marlo/core/constants/content-types';
import { selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { openContactProfile } from '@marlo/shared/contacts/profile/contact-profile/open-contact-profile';
import { RecentHistoryItemComponent } from '@marlo/shared/contacts/history/recent-history-item/recent-history-item.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { Store } from '@ngrx/store';

/**
 * Shared by the entries, so differences between them do not come from the date.
 */
const DAY = '2026-03-02';

/**
 * The input is read through its template variable at the moment of the click, so it needs no
 * signal or form. The entries are tracked by index, which suffices for a list that does not
 * change.
 */
@Component({
  selector: 'kit-profile',
  imports: [RecentHistoryItemComponent, UiKitMobileModule],
  template: `
    <section id="profile">
      <h2>A profile</h2>
      <label>The contact's id <input #contact id="contact" placeholder="the first" /></label>
      <marlo-button id="activity" type="STANDARD" text="Open on the timeline" (onClick)="open(contact.value)" />

      <h2>Rarer entries of the timeline</h2>
      @for (entry of entries; track $index) {
        <recent-history-item [contactHistoryItem]="entry" [detailsVisible]="true" />
      }
      <h2>A small one</h2>
      <recent-history-item [contactHistoryItem]="entries[0]" [smallVersion]="true" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ProfileSection {
  private readonly modalService = inject(MarloModalService);
  private readonly contacts = inject(Store).selectSignal(selectAllContacts);

  /**
   * The order matters: the small version at the end of the template shows the first entry, the
   * returned order.
   */
  protected readonly entries = [
    new PartnerOrder({ status: 'returned', order_number: '10482', order_date: DAY, notes: 'The pump was broken.' }),
    new ContactContent({ content_type: ContentType.UserContent, created: DAY, text: 'This made me think of you!' }),
    new SolutionToolResult({
      date_started: DAY,
      product_recommendations: [{ name: 'Night cream' }, { name: 'Serum' }],
    }),
  ];

  protected open(id: string): void {
    // A blank field gives an empty string, which || skips and ?? would keep. With 'abc' typed,
    // that id is used as it stands, without a check that it exists. If the store has no contacts
    // either, the id passed on is undefined.
    void openContactProfile(this.modalService, { contactID: id || this.contacts()[0]?.id, defaultTab: 'ACTIVITY' });
  }
}

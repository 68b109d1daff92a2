/*
 * Opens the dialogs for adding and editing contacts, and shows the details form on the page with a
 * made-up address search. The buttons come from a computed list that waits for a prospect in the
 * store, and each one carries the function that opens its dialog. The form works apart from them,
 * on a contact of its own.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { AddressSearchService } from '@marlo/core/services/platform/address-search.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { CategoriseContactModalComponent } from '@marlo/shared/contacts/editing/categorise-contact-modal/categorise-contact-modal.component';
import { ContactBasicInfoFormComponent } from '@marlo/shared/contacts/editing/contact-basic-info-form/contact-basic-info-form.component';
import { openEditContact } from '@marlo/shared/contacts/editing/edit-contact/open-edit-contact';
import { AddProspectModalComponent } from '@marlo/shared/prospects/add-prospect-modal/add-prospect-modal.component';
import { openReachoutStep } from '@marlo/shared/prospects/add-prospect-modal/open-reachout-step';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';

/**
 * Pick over the public keys lets a plain object stand in for the service, since a class type with
 * private members would refuse it.
 */
const madeUpSearch: Pick<AddressSearchService, keyof AddressSearchService> = {
  isAvailable: true,
  // The city doubles as the id, which is all that getPlace needs to answer. Typing '12 Main'
  // offers '12 Main, Salem, USA' with the id 'Salem', and choosing it yields a place whose
  // locality is 'Salem'.
  suggest: async text => ['Salem', 'Dover'].map(city => ({ id: city, text: `${text}, ${city}, USA` })),
  getPlace: async ({ id }) => ({ address_components: [{ types: ['locality'], long_name: id }] }),
};

@Component({
  selector: 'kit-contact-forms',
  imports: [ContactBasicInfoFormComponent],
  providers: [{ provide: AddressSearchService, useValue: madeUpSearch }],
  template: `
    <section id="contact-forms">
      <h2>Adding and editing a contact</h2>
      <div class="chips">
        @for (opener of openers(); track opener.id) {
          <button type="button" class="chip" [id]="opener.id" (click)="opener.open()">Open {{ opener.id }}</button>
        }
      </div>
      <h2>The details, with an address search</h2>
      <contact-basic-info-form [(contact)]="typed" />
      <p>City: {{ typed.city }}</p>
    </section>
  `,
  styles: `
    @use 'chip';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ContactFormsSection {
  private readonly modals = inject(MarloModalService);
  private readonly contacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });

  /**
   * The form's two-way binding replaces or updates this contact, and the event also marks the view
   * for checking, so the city below it is read again.
   */
  protected typed = new Contact();
  /**
   * Without a prospect the list is empty and no button shows. The customer is looked up only on
   * the tap, so it comes from the contacts of that moment and may be undefined.
   */
  protected readonly openers = computed(() => {
    const { modals } = this;
    const firstOf = (type: ContactType) => this.contacts().find(({ contact_type }) => contact_type === type);
    const contact = firstOf(ContactType.Prospect);
    return contact
      ? [
          { id: 'wizard', open: () => modals.open(async () => AddProspectModalComponent) },
          { id: 'wizard-for-contact', open: () => openReachoutStep(modals, contact) },
          { id: 'categorise', open: () => modals.open(async () => CategoriseContactModalComponent, { contact }) },
          { id: 'edit', open: () => openEditContact(modals, contact) },
          { id: 'edit-customer', open: () => openEditContact(modals, firstOf(ContactType.Customer)) },
        ]
      : [];
  });
}

/*
 * Checks how the contact modals close and what they do before that: the question before a
 * deletion, the three bulk categorizing modals, and the choice of merge partners. The modals run
 * against a store filled with four contacts, while the modal service is replaced and the ways of
 * closing all lead to one shared mock, `close`. A test can thus count closings without knowing
 * which way a modal takes.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { Store } from '@ngrx/store';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MarloModalService } from '../services/marlo-modal.service';
import { OwnModal } from '../services/own-modal';
import { BulkCategorizeContactsModalComponent } from './bulk/bulk-categorize-contacts-modal/bulk-categorize-contacts-modal.component';
import { BulkCategorizeCustomersModalComponent } from './bulk/bulk-categorize-customers-modal/bulk-categorize-customers-modal.component';
import { BulkCategorizeProspectsModalComponent } from './bulk/bulk-categorize-prospects-modal/bulk-categorize-prospects-modal.component';
import { DeleteContactModalComponent } from './editing/delete-contact-modal/delete-contact-modal.component';
import { MergeContactComponent } from './editing/merge-contact/merge-contact.component';
import { ContactNameListComponent } from './list/contact-name-list/contact-name-list.component';

/**
 * The id doubles as the first name, so the expected lists can be written as plain ids.
 */
const ofType = (id: string, contact_type: ContactType) => new Contact({ id, first_name: id, contact_type });
const ann = ofType('ann', ContactType.Maybe_Later);
const close = vi.fn();
const open = vi.fn();

beforeEach(() => {
  const modalService = { open, dismissUntilMilestone: close, dismissAllForContactId: close };
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: modalService }],
  });
  // The mocks live outside the tests, so the calls of one test would otherwise count in the next.
  [close, open].forEach(method => method.mockReset());
  // A component that lists `OwnModal` in its own providers gets its own instance, which a provider
  // in the test module would not replace. Spying on the prototype reaches those instances too.
  vi.spyOn(OwnModal.prototype, 'dismiss').mockImplementation(close);
  const others = [
    ofType('bo', ContactType.Prospect),
    ofType('cy', ContactType.Downline),
    ofType('di', ContactType.Customer),
  ];
  TestBed.inject(Store).dispatch(new LoadAllContactsSuccess([ann, ...others]));
});

it.each([
  ['No, thanks', 0],
  ['Delete', 1],
])('the question before a deletion closes by "%s"', (answer, deletions) => {
  const remove = vi.spyOn(TestBed.inject(ContactsFacade), 'deleteContact');
  render(DeleteContactModalComponent, { contact: ann }).tap(answer);
  // Both answers close once, but only "Delete" deletes: [0, 1] against [1, 1].
  expect([remove.mock.calls.length, close.mock.calls.length]).toEqual([deletions, 1]);
});

it.each<[string, Type<unknown>, string, number]>([
  ['prospects', BulkCategorizeProspectsModalComponent, 'Save', 1],
  ['customers', BulkCategorizeCustomersModalComponent, 'Done', 0],
  ['another type', BulkCategorizeContactsModalComponent, 'Save', 0],
])('the modal that makes %s of many contacts closes once they are stored', async (_, modal, button, next) => {
  const facade = TestBed.inject(ContactsFacade);
  // Plays a successful save by giving back the very value it was handed.
  vi.spyOn(facade, 'updateContacts').mockImplementation(async value => ({ ok: true, value }));
  vi.spyOn(facade, 'bulkCategorizeContacts').mockResolvedValue({ ok: true, value: { contacts: [ann], tasks: [] } });
  // Only the general modal is given a `contactType`. For the others this is `false`, and spreading
  // `false` adds nothing to the inputs.
  const contactType = modal === BulkCategorizeContactsModalComponent && { contactType: ContactType.Prospect };
  const { tap } = render(modal, { contacts: [ann], ...contactType });
  tap(button);
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce());
  // Making prospects leads on to one more modal, the other two cases to none.
  expect(open).toHaveBeenCalledTimes(next);
});

it.each([
  [undefined, ['bo', 'cy', 'di']],
  [ContactType.Downline, ['cy']],
  [ContactType.Customer, ['di']],
])('a contact can be merged with those of the wanted type: %s', (contactMatcherType, offered) => {
  // Ann is in the store as well but is not offered as a partner for herself, so without a wanted
  // type the other three remain.
  const { fixture } = render(MergeContactComponent, { contact: ann, contactMatcherType });
  const list: ContactNameListComponent = fixture.debugElement.query(
    By.directive(ContactNameListComponent),
  ).componentInstance;
  expect(list.contacts().map(({ id }) => id)).toEqual(offered);
});

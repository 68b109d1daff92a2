import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { Store } from '@ngrx/store';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService, OpenOptions } from '../../../services/marlo-modal.service';
import { CategorizeActionSheetComponent } from '../../editing/categorize-action-sheet/categorize-action-sheet.component';
import { ContactListItemComponent } from './contact-list-item.component';

const contact = new Contact({ id: 'mei', first_name: 'Mei' });
const modals = { open: vi.fn(), confirm: vi.fn() };

beforeEach(() => {
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: modals }],
  });
  TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'vessaline' })));
  TestBed.inject(Store).dispatch(new AddContactSuccess(contact));
});

it('the sheet for a contact’s type offers ten choices, from prospect to cancel', () => {
  const { buttonNames } = render(CategorizeActionSheetComponent, { name: 'Mei' });
  const choices = buttonNames().filter(name => name !== 'Close');
  expect([choices.length, choices.at(0), choices.at(-1)]).toEqual([10, 'Prospect', 'Cancel']);
});

it('whoever becomes a customer goes on to their order at once, whatever becomes of the type', async () => {
  const { instance } = render(ContactListItemComponent, { contact });
  const update = vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact').mockReturnValue(new Promise(() => {}));
  modals.open.mockResolvedValueOnce(ContactType.Non_Integrated_Customer);
  await instance.presentCategorizeActionSheet();
  expect(update.mock.calls).toMatchObject([[{ id: 'mei', contact_type: ContactType.Non_Integrated_Customer }]]);
  expect(modals.open).toHaveBeenCalledTimes(2);
});

it.each([
  [{}, false],
  [{ isSelected: true }, false],
  [{ selectable: true }, false],
  [{ selectable: true, isSelected: true }, true],
  [{ multiSelect: true }, true],
])('a contact that a list has left selected is framed in the mode %o: %s', (mode, isFramed) => {
  TestBed.inject(ContactsFacade).setSelectedContacts([contact]);
  const { all } = render(ContactListItemComponent, { contact, ...mode });
  expect(all('.component--selected').length > 0).toBe(isFramed);
});

it('a launcher ends once its modal is on the screen', async () => {
  const { instance } = render(ContactListItemComponent, { contact });
  modals.open.mockImplementation((_load, _inputs, { onShown }: OpenOptions) => {
    onShown!();
    return new Promise(() => {});
  });
  await expect(instance.labelProspect()).resolves.toBeUndefined();
});

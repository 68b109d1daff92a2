import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { allowedContactTypesOf } from '@marlo/core/components/contacts/contact-edit';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { MLM } from '@marlo/core/constants/firms/mlm';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsEffect } from '@marlo/core/store/effects/contacts.effects';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { answerWrites } from '../../../../../../../../src/testing/writes';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { EditContactComponent } from './edit-contact.component';

function store(values: Values<Contact>): Contact {
  const contact = new Contact({ id: 'c', first_name: 'Mei', last_name: 'Lee', ...values });
  TestBed.inject(Store).dispatch(new AddContactSuccess(contact));
  return contact;
}

function edit(stored: Values<Contact>, typed: Record<string, string> = {}, firm: Partial<MLM> = {}) {
  const user = new MarloUser({ pk: 1 });
  vi.spyOn(MarloUser.prototype, 'getPartnerMLM').mockReturnValue({ ...user.getPartnerMLM(), ...firm } as MLM);
  TestBed.inject(Store).dispatch(new GetUserSuccess(user));
  const view = render(EditContactComponent, { contact: store(stored) });
  view.act(() => Object.entries(typed).forEach(([name, text]) => view.instance.form.get(name)!.setValue(text)));
  return view;
}

beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [provideWholeStore([ContactsEffect]), { provide: MarloModalService, useValue: {} }],
  }),
);
afterEach(() => vi.restoreAllMocks());

describe('editing a contact', () => {
  it.each<[Record<string, string>, string]>([
    [{ first_name: '' }, 'Enter a first name.'],
    [{ first_name: 'M' }, 'A first name needs at least 2 letters.'],
    [{ last_name: 'L' }, 'A last name needs at least 2 letters.'],
    [{ email_override: 'mei@home' }, 'Enter an e-mail address like name@example.com.'],
    [{ birthdate_day: '4' }, 'Choose the month.'],
    [{ birthdate_month: '4' }, 'Enter the day.'],
    [{ birthdate_month: '4', birthdate_day: '31' }, "There's no such day."],
    [{ birthdate_month: '4', birthdate_day: '-1' }, "There's no such day."],
    [{ birthdate_month: '2', birthdate_day: '29', birthdate_year: '1985' }, "There's no such day."],
    [{ birthdate_year: '85' }, 'Use 4 digits.'],
    [{ birthdate_year: 'soon' }, 'Use 4 digits.'],
  ])('refuses %j: %s', async (typed, message) => {
    const { tap, texts } = edit({}, typed);
    tap('Save');
    expect(texts('.field__error')).toEqual([message]);
    expect(await answerWrites()).toEqual([]);
  });

  const saidNo = { contact_type: ContactType.Not_Interested, prospect_status: ProspectStatus.NOT_INTERESTED };
  const born = { birth_date: '1985-03-04' };
  it.each<[Values<Contact>, Record<string, string>, object]>([
    [{ email: 'a@b.c' }, { email_override: '' }, { email_override: '' }],
    [{}, { first_name: ' Mei ' }, { first_name: ' Mei ' }],
    [{}, { last_name: '' }, { last_name: '' }],
    [{ email: ' a@b.c ' }, { last_name: 'Li' }, { last_name: 'Li' }],
    [{ last_name: '李' }, { first_name: '김' }, { first_name: '김' }],
    [{ facebook_id: 'Mei', instagram_id: 'mei' }, { instagram_id: '' }, { instagram_id: '' }],
    [{}, { facebook_id_override: 'https://facebook.com/Mei' }, { facebook_id_override: 'mei' }],
    [{ prospect_status: ProspectStatus.HOT }, { contact_type: 'not_interested' }, { prospect_status: 'normal' }],
    [saidNo, { contact_type: 'prospect' }, { contact_type: 'prospect', prospect_status: 'normal' }],
    [saidNo, { contact_type: 'prospect', prospect_status: 'on_fire' }, { prospect_status: 'on_fire' }],
    [born, { birthdate_day: '9' }, { birth_date: '1985-03-09' }],
    [born, { birthdate_year: '', birthdate_month: '2', birthdate_day: '29' }, { birth_date: null, birthdate_day: 29 }],
    [born, { birthdate_day: '', birthdate_month: '' }, { birth_date: null }],
    [
      { birthdate_year: 1985, birthdate_month: 3, birthdate_day: 4 },
      { birthdate_year: '', birthdate_day: '', birthdate_month: '' },
      { birth_date: null, birthdate_year: null, birthdate_month: null, birthdate_day: null },
    ],
    [{ origin: 'manual', phone: '5', email: 'a@b.c' }, { phone_override: '' }, { phone: '' }],
    [{ phone: '5' }, { phone_override: '' }, { phone_override: '' }],
    [{ origin: 'google', phone: '5', email: 'a@b.c' }, { email_override: '' }, { email: '' }],
    [
      { partner_system_id: 'C-1', facebook_id: 'mei', facebook_num_id: '7' },
      { facebook_id_override: '' },
      { facebook_id: '', facebook_num_id: '' },
    ],
  ])('%j with %j is saved as %j', async (stored, typed, saved) => {
    edit(stored, typed).tap('Save');
    const [[, sent]] = (await answerWrites()) as [[string, object]];
    expect(sent).toMatchObject(saved);
  });

  it.each([
    [[], ['Contact updated']],
    [['PATCH contacts'], []],
  ])('saves once, and only what was typed, and after refusing %j says %j', async (refused, toasts) => {
    const { tap } = edit({ ...saidNo, city: 'Salem', email: 'a@b.c', phone: '5' }, { first_name: 'May' });
    tap('Save');
    tap('Save');
    expect(await answerWrites(...refused)).toEqual([['PATCH contacts', { id: 'c', first_name: 'May' }]]);
    expect(
      TestBed.inject(ToastService)
        .toasts()
        .map(({ message }) => message),
    ).toEqual(toasts);
  });

  it.each([
    ['6', 'Dover', { phone_override: '6', city: 'Dover' }],
    // the earlier save may also arrive
    ['5', 'Salem', { phone_override: '5' }],
  ])('sends what it was opened with while that was being saved (%s, %s), and no other change', async (...row) => {
    const [phone_override, city, sent] = row;
    const { tap, instance } = edit({ city: 'Salem', phone: '5' }, { phone_override: '6' });
    tap('Save');
    const contact = new Contact({ ...instance.contact(), do_not_contact: true });
    void TestBed.inject(ContactsFacade).updateContact(contact);
    const next = render(EditContactComponent, { contact });
    await answerWrites('PATCH contacts');
    next.act(() => next.instance.form.patchValue({ phone_override, city }));
    next.tap('Save');
    expect(await answerWrites()).toEqual([['PATCH contacts', { id: 'c', ...sent }]]);
  });

  it.each([
    ['PATCH contacts', ['PATCH contacts']],
    ['PUT contacts', ['PATCH contacts', 'PUT contacts']],
  ])('keeps a chosen picture until all is in: after refusing %s, it sends both again', async (refused, first) => {
    const { instance, tap, fixture } = edit({}, { first_name: 'May' });
    const close = vi.spyOn(instance.ownModal, 'dismiss');
    instance.checkForContactImage(new File(['png'], 'may.png'));
    const save = async (...refusals: string[]) => {
      tap('Save');
      const sent = await answerWrites(...refusals);
      fixture.detectChanges();
      return sent.map(([call]) => call);
    };
    expect([await save(refused), close.mock.calls]).toEqual([first, []]);
    expect([await save(), close.mock.calls]).toEqual([['PATCH contacts', 'PUT contacts'], [[]]]);
  });

  it('puts back what an earlier try has changed, and nothing else', async () => {
    const { instance, tap, act } = edit({ city: 'Salem', phone: '5' }, { city: 'Dover' });
    instance.checkForContactImage(new File(['png'], 'may.png'));
    tap('Save');
    await answerWrites('PUT contacts');
    store({ city: 'Dover', phone: 'changed elsewhere' });
    act(() => instance.form.controls.city.setValue('Salem'));
    tap('Save');
    expect((await answerWrites())[0]).toEqual(['PATCH contacts', { id: 'c', city: 'Salem' }]);
  });

  it.each([
    [ContactType.Customer, true, false],
    [ContactType.Non_Integrated_Customer, true, false],
    [ContactType.Customer, false, true],
    [ContactType.Sponsor_Downline, true, true],
    [undefined, true, true],
  ])('a %s, with a back office: %s, may change type: %s', (contact_type, integration, may) => {
    const firm = { integration, downlineContactTypes: [ContactType.Downline, ContactType.Sponsor_Downline] };
    expect(edit({ contact_type }, {}, firm).all('input[readonly]')).toHaveLength(may ? 0 : 1);
    expect(allowedContactTypesOf(firm as unknown as MLM)).not.toContain(ContactType.Downline);
  });

  it('locks the ways to reach somebody who is not to be contacted, where the firm says so', async () => {
    const typed = { city: 'Salem', phone_override: '6' };
    const { all, tap } = edit({ do_not_contact: true, phone: '5' }, typed, { doNotContactEditingDisabled: true });
    expect(all('input:disabled')).toHaveLength(5);
    tap('Save');
    expect(await answerWrites()).toEqual([['PATCH contacts', { id: 'c', city: 'Salem' }]]);
  });
});

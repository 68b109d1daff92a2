import { Location } from '@angular/common';
import { HttpTestingController } from '@angular/common/http/testing';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerOrder } from '@marlo/core/classes/orders/partner-order';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { SocialService } from '@marlo/core/services/social/social.service';
import { LoadAllContactsSuccess, UpdateContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactContactFacade } from '@marlo/core/store/facades/contact-contact.facade';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { PartnerOrdersFacade } from '@marlo/core/store/facades/partner-orders.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { Action, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TimezoneWeatherComponent } from '../timezone-weather/timezone-weather.component';
import { ContactProfileComponent } from './contact-profile.component';

const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const signIn = (values: Partial<MarloUser> = {}) =>
  dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel', ...values })));

function show(values: Partial<Contact>, inputs = {}) {
  dispatch(new UpdateContactSuccess(new Contact({ id: 'ann', first_name: 'Ann', ...values })));
  const view = render(ContactProfileComponent, { contactID: 'ann', ...inputs });
  const rows = () => view.texts('dt').map((label, index) => `${label}: ${view.texts('dd')[index]}`);
  return { ...view, rows };
}

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: { open: vi.fn() } }],
  });
  signIn();
});
afterEach(() => vi.useRealTimers());

describe("a contact's profile", () => {
  it.each([
    ['/app/daily', true, {}, 'DETAILS'],
    ['/app/team-care', true, { activeTab: 'DETAILS' }, 'ACTIVITY'],
    ['/app/team-care', false, {}, 'DETAILS'],
    ['/app/team-care', true, { defaultTab: 'TAGS' }, 'TAGS'],
  ])('on %s (team member: %s, %j) opens on %s', (path, isMember, inputs, tab) => {
    vi.spyOn(TestBed.inject(Location), 'path').mockReturnValue(path);
    vi.spyOn(TestBed.inject(ContactsFacade), 'isTeamCareTeamMember$').mockReturnValue(of(isMember));
    expect(show({}, inputs).instance.activeTab()).toBe(tab);
  });

  it.each([
    [ContactType.Prospect, true, true],
    [ContactType.Prospect, false, false],
    [ContactType.Customer, true, false],
  ])('for a %s who is not to be contacted (saved: %s), skips follow-ups and bars tasks: %s', async (...row) => {
    const [contact_type, ok, isBarred] = row;
    const skip = vi.spyOn(TestBed.inject(TasksFacade), 'skipFutureFollowups');
    const saving = vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact').mockImplementation(async contact => {
      if (ok) {
        dispatch(new UpdateContactSuccess(contact));
      }
      return ok ? { ok, value: contact } : { ok, error: undefined };
    });
    const { act, all, tap } = show({ contact_type });
    act(() => all('[role=switch]')[0].click());
    await saving.mock.results[0].value;
    expect(skip).toHaveBeenCalledTimes(Number(isBarred));
    tap('Activity');
    expect(all<HTMLButtonElement>('.quick-action')[0].disabled).toBe(isBarred);
  });

  it.each([
    [0, [], false],
    [1, ['Enrolled by: You'], false],
    [2, ['Enrolled by: Bob Ray'], true],
    [undefined, ['Enrolled by: Bob Ray'], false],
  ])('at level %s shows %j', (level, expected, isLink) => {
    dispatch(new UpdateContactSuccess(new Contact({ id: 'bob', first_name: 'Bob', last_name: 'Ray' })));
    const { rows, buttonNames } = show({ level, enroller_contact_id: 'bob' });
    expect(rows().slice(0, -1)).toEqual(expected);
    expect(buttonNames().includes('Bob Ray')).toBe(isLink);
  });

  it('reads a place without the blanks that were typed, and its region as none of the countries', () => {
    const { element, rows } = show({
      address1: '1 Elm St ',
      city: 'San Diego ',
      region: 'CA',
      country: 'United States',
    });
    expect(element.querySelector('.icon-place')?.parentElement?.textContent.trim()).toBe('San Diego, CA');
    expect(rows()).toContain('Address: 1 Elm St, San Diego, CA, United States');
  });

  it('closes, with all that is open of the contact, when another device has deleted them', () => {
    const dismissAllForContactId = vi.fn();
    Object.assign(TestBed.inject(MarloModalService), { dismissAllForContactId });
    const { act } = show({});
    expect(dismissAllForContactId).not.toHaveBeenCalled();
    act(() => dispatch(new LoadAllContactsSuccess([])));
    expect(dismissAllForContactId.mock.calls).toEqual([['ann']]);
  });

  it('offers a refused note again, also after the profile has closed', async () => {
    const open = vi.fn(async () => ({ note: 'Likes tea' }));
    Object.assign(TestBed.inject(MarloModalService), { open });
    let refuse = () => {};
    vi.spyOn(TestBed.inject(ContactsFacade), 'addContactNote').mockReturnValue(
      new Promise(resolve => (refuse = () => resolve({ ok: false, error: undefined }))),
    );
    const first = show({}, { defaultTab: 'ACTIVITY' });
    first.tap('Note');
    await new Promise(resolve => setTimeout(resolve));
    first.fixture.destroy();
    refuse();
    await new Promise(resolve => setTimeout(resolve));
    show({}, { defaultTab: 'ACTIVITY' }).tap('Note');
    expect(open.mock.lastCall).toMatchObject([expect.anything(), { note: 'Likes tea' }, expect.anything()]);
  });

  it('offers each refused note until it is saved or emptied, also one that was refused while the next was typed', async () => {
    const answers: ((ok: boolean) => void)[] = [];
    vi.spyOn(TestBed.inject(ContactsFacade), 'addContactNote').mockImplementation(
      note => new Promise(resolve => answers.push(ok => resolve(ok ? { ok, value: note } : { ok, error: undefined }))),
    );
    const offered: (string | undefined)[] = [];
    let close = (_: { note: string }) => {};
    const open = (_: unknown, { note }: { note?: string }) => {
      offered.push(note);
      return new Promise(resolve => (close = resolve));
    };
    Object.assign(TestBed.inject(MarloModalService), { open });
    const { tap } = show({}, { defaultTab: 'ACTIVITY' });
    const turn = () => new Promise(resolve => setTimeout(resolve));
    const write = async (note: string) => {
      close({ note });
      await turn();
      tap('Note');
    };
    const answer = async (ok: boolean) => {
      answers.shift()!(ok);
      await turn();
    };

    tap('Note');
    await write('Likes tea');
    await answer(false);
    await write('Has a dog');
    await answer(false);
    await write('Likes green tea');
    await answer(true);
    await write(' ');
    expect(offered).toEqual(['', '', 'Likes tea', 'Has a dog', '']);
  });

  it('sums up the one-time orders for each currency', () => {
    const order = (total: number, total_currency: string, is_autoship = false) =>
      new PartnerOrder({ total, total_currency, is_autoship, order_date: new Date().toISOString() });
    const orders = [order(10, 'USD'), order(5, 'EUR'), order(30, 'USD'), order(99, 'USD', true)];
    vi.spyOn(TestBed.inject(PartnerOrdersFacade), 'partnerOrdersForContactById').mockReturnValue(of(orders));
    expect(show({}).rows().slice(0, -1)).toEqual([
      'Last order: a few seconds ago',
      'Lifetime value (USD Orders): $40.00',
      'Lifetime value (EUR Orders): €5.00',
      'Average order (USD Orders): $20.00',
      'Average order (EUR Orders): €5.00',
    ]);
  });

  it.each([true, false])('reports an opened social profile only when asked to: %s', trackContact => {
    const opened = vi.spyOn(TestBed.inject(SocialService), 'goToInstagramMobile').mockReturnValue();
    const reported = vi.spyOn(TestBed.inject(ContactContactFacade), 'contactContacted');
    show({ instagram_id: 'ann' }, { trackContact }).tap('Instagram');
    expect(opened).toHaveBeenCalledOnce();
    expect(reported).toHaveBeenCalledTimes(Number(trackContact));
  });

  it('writes and calls at a tap, and lets an imported address add nothing', () => {
    const links = show({ email: 'ann@mail.example?bcc=x@y.z', phone: '+1 503 555 0100' }).all('a');
    expect(links.map(link => link.getAttribute('href'))).toEqual([
      'mailto:ann@mail.example%3Fbcc%3Dx%40y.z',
      'tel:+15035550100',
    ]);
  });
});

describe('the local time and weather', () => {
  const lookups = () => TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith('/weather'));
  const answer = {
    weather: [{ id: 500, description: 'light rain' }],
    main: { temp: 11.6 },
    wind: {},
    clouds: {},
    sys: {},
  };

  function showTokyo() {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T06:05:00Z') });
    return render(TimezoneWeatherComponent, { city: 'Tokyo', timezone: 'Asia/Tokyo' });
  }

  it("takes the units of the user's country, and only the newest answer", () => {
    signIn({ country: 'United States' });
    const { act, texts } = showTokyo();
    act(() => signIn({ country: 'Canada' }));
    const [first, second] = lookups();
    expect([first, second].map(({ request }) => request.params.get('units'))).toEqual(['imperial', 'metric']);
    expect(first.cancelled).toBe(true);
    act(() => second.flush(answer));
    expect(texts('span')).toEqual(['3:05 pm', '·', 'Light Rain (12℃)']);
  });

  it('shows the time alone where the lookup fails', () => {
    const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    const { act, texts } = showTokyo();
    act(() => lookups()[0].flush({}, { status: 404, statusText: 'Not found' }));
    expect(texts('span')).toEqual(['3:05 pm']);
    expect(reported).toHaveBeenCalledOnce();
  });
});

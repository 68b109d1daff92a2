/*
 * Checks where a tapped notification leads, in the modal (the centre) and on the hub page, and
 * which actions follow. The components run against the whole store, while the modal service and
 * the router's navigation are replaced by functions that push a short text onto ledTo. That lets a
 * table row state each outcome as a plain string. The remaining cases listen to ActionsSubject or
 * spy on a facade to count what is sent. The shared variables and the TestBed are set up again
 * before each test.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Notification } from '@marlo/core/classes/user/notification';
import { UpdateContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import {
  LoadAllNotificationsSuccess,
  NotificationViewed,
  SetSeenNotifications,
  SetSeenNotificationsError,
} from '@marlo/core/store/actions/notifications.actions';
import { ContactContactFacade } from '@marlo/core/store/facades/contact-contact.facade';
import { NotificationsFacade } from '@marlo/core/store/facades/notifications.facade';
import { NotificationModalComponent } from '@marlo/shared/notifications/notification-modal/notification-modal.component';
import { MarloModalService, OpenOptions } from '@marlo/shared/services/marlo-modal.service';
import { Action, ActionsSubject, Store } from '@ngrx/store';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { NotificationHubPage } from './notification-hub.page';

const ANN = new Contact({ id: 'ann', first_name: 'Ann' });
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
/**
 * The defaults give a notification of type "other" about Ann's id; a test overrides just the
 * values it is about.
 */
const make = (values: Partial<Notification> = {}) =>
  new Notification({ id: 1, title: 'News', notification_type: 'other', related_id: 'ann', ...values });
/**
 * Puts a complete list into the store, so load(1, 2, 3) after load(1, 2) is a list that has grown
 * by one.
 */
const load = (...ids: number[]) => dispatch(new LoadAllNotificationsSuccess(ids.map(id => make({ id }))));

/**
 * Filled by the opened modals and by the router, in the order in which they are called.
 */
let ledTo: string[];
/**
 * Resolves the promise of the modal opened last, as closing it would.
 */
let closeModal: () => void;

beforeEach(() => {
  ledTo = [];
  // Tells a list from a profile by its inputs, and "instead" from "on top" by closeFirst. The
  // promise stays pending until closeModal() is called, so a test can act while the modal is open.
  const open = (_load: unknown, inputs: object, { closeFirst }: OpenOptions) => {
    ledTo.push(`${'customListId' in inputs ? 'list' : 'profile'} ${closeFirst ? 'instead' : 'on top'}`);
    return new Promise<void>(resolve => (closeModal = resolve));
  };
  // The stub has just the two methods and never reports a size.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: { open } }],
  });
  // Router.navigate() ends in navigateByUrl(), so this one spy records both ways of navigating.
  // push() returns the new length, at least 1, so the promise resolves to true like a successful
  // navigation.
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async url => !!ledTo.push(String(url)));
});
afterEach(() => vi.unstubAllGlobals());

describe('the notification centre and the hub', () => {
  // Ten types in all: five daily summaries, from plain "daily_summary" to "daily_summary_45_days",
  // and five others.
  const DAY_TYPES = [
    ...['', '_7_days', '_14_days', '_30_days', '_45_days'].map(span => `daily_summary${span}`),
    ...['tuesday_encouragement', 'daily_encouragement', 'welcome_notification'],
    ...['week_over_week_lower', 'month_over_month_orders_lower'],
  ];
  const CONTACT_TYPES = ['click_event', 'new_customer_enrollment', 'new_associate_enrollment'];

  // Each row holds the type, the button to tap in the centre, where that leads, and where a mere
  // tap in the hub leads. "constructor" is a name that plain objects inherit, so a careless lookup
  // by type would find something; the row expects it to be handled as a type with no subject.
  it.each([
    ...DAY_TYPES.map(type => [type, 'Daily', '/app/daily', '/app/daily']),
    ...CONTACT_TYPES.map(type => [type, 'More details', 'profile instead', '/contact/ann']),
    ['new_campaign_created_from_template', 'More details', 'list instead', 'detail'],
    ['partner_event', 'Contact', 'profile on top', 'detail'],
    ['constructor', 'Done', 'list of all', 'detail'],
  ])('%s: "%s" leads to %s, a tap in the hub to %s', (notification_type, label, fromCentre, fromHub) => {
    // The contact has to be in the store before the centre renders its buttons, as the next test
    // shows for a firm's event.
    dispatch(new UpdateContactSuccess(ANN));
    const notification = make({ notification_type });

    const centre = render(NotificationModalComponent);
    centre.act(() => centre.instance.selectNotification(notification));
    centre.tap(label);
    // pop() takes the record out again, so the hub starts with an empty list. When nothing was
    // recorded, a detail still on show yields a number, which matches no row, and a closed one
    // yields "list of all".
    expect(ledTo.pop() ?? (centre.all('notification-detail').length || 'list of all')).toBe(fromCentre);

    const hub = render(NotificationHubPage);
    hub.act(() => hub.instance.selectNotification(notification));
    // The hub needs no button: either the tap itself navigated, or the detail must be on show.
    expect(ledTo.pop() ?? (hub.all('notification-detail').length && 'detail')).toBe(fromHub);
  });

  it("offers a firm's event once its contact is in, and counts the reach-outs while the profile shows", async () => {
    const actioned = vi.spyOn(TestBed.inject(NotificationsFacade), 'actionNotification');
    const reach = (contact: Contact) => TestBed.inject(ContactContactFacade).contactContacted(contact);
    const { act, buttonNames, instance, tap } = render(NotificationModalComponent);
    act(() => instance.selectNotification(make({ notification_type: 'partner_event' })));
    expect(buttonNames()).not.toContain('Contact');

    act(() => dispatch(new UpdateContactSuccess(ANN)));
    tap('Contact');
    // Two of these three are Ann, the subject of the notification; Bob must not count.
    [ANN, new Contact({ id: 'bob' }), ANN].forEach(reach);
    closeModal();
    // Waiting for a timer lets the promise callbacks that follow the closing run first. The
    // reach-out after it must not count, which leaves two.
    await new Promise(resolve => setTimeout(resolve));
    reach(ANN);
    expect(actioned).toHaveBeenCalledTimes(2);
  });

  it('marks all as seen when their number changes, but not after a refusal or once the page is left', () => {
    const marked: unknown[] = [];
    TestBed.inject(ActionsSubject).subscribe(
      action => action instanceof SetSeenNotifications && marked.push(action.ids),
    );
    const { instance } = render(NotificationHubPage);
    instance.ionViewWillEnter();
    load(1, 2);
    // The refusal leaves the number at two, so [1, 2] must not be sent again. The third
    // notification then changes the number and sends all three ids.
    dispatch(new SetSeenNotificationsError(new Error(), [1, 2]));
    load(1, 2, 3);
    instance.ionViewWillLeave();
    // The page has been left, so a fourth notification adds nothing to marked.
    load(1, 2, 3, 4);
    expect(marked).toEqual([
      [1, 2],
      [1, 2, 3],
    ]);
  });

  it('marks a notification as viewed once, however quickly it is tapped again', () => {
    let marked = 0;
    TestBed.inject(ActionsSubject).subscribe(action => action instanceof NotificationViewed && marked++);
    const { instance } = render(NotificationModalComponent);
    load(1);
    // Two separate objects with the same id, neither marked as viewed: the second tap can be
    // recognised only by something other than the object tapped.
    [make(), make()].forEach(row => instance.selectNotification(row));
    expect(marked).toBe(1);
  });

  it('follows no address that could run code', () => {
    const { act, all, buttonNames, instance } = render(NotificationHubPage);
    // The type "other" opens the detail, so the missing picture and button are due to the
    // addresses and not to a detail that never appeared.
    act(() => instance.selectNotification(make({ link_url: 'javascript:alert(1)', image_url: 'javascript:alert(1)' })));
    expect([all('img'), buttonNames().includes('More details')]).toEqual([[], false]);
  });
});

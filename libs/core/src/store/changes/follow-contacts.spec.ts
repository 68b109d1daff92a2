import { TestBed } from '@angular/core/testing';
import { Action, Store } from '@ngrx/store';
import { provideWholeStore } from '../../../../../src/testing/store';
import { Contact } from '../../classes/contacts/contact';
import { LoadAllAssignedOrdersSuccess } from '../actions/assigned-order.actions';
import { LoadAllContactContentsSuccess } from '../actions/contact-contents.actions';
import { LoadAllContactNotesSuccess } from '../actions/contact-notes.actions';
import { LoadAllContactsSuccess, MergeContactSuccess } from '../actions/contacts.actions';
import { LoadAllDirectInvitesSuccess } from '../actions/invites.actions';
import { LoadAllNotificationsSuccess } from '../actions/notifications.actions';
import { LoadAllSentSamplesSuccess } from '../actions/sent-samples.actions';
import { LoadAllSharedCartsSuccess } from '../actions/shared-carts.actions';
import { LoadAllTasksSuccess } from '../actions/tasks.actions';
import { LoadAllUserOrdersSuccess } from '../actions/user-orders.actions';

type Loaded = new (records: never[]) => Action;

it.each<[string, Loaded, string?]>([
  ['assignedOrder', LoadAllAssignedOrdersSuccess],
  ['contactContents', LoadAllContactContentsSuccess],
  ['contactNotes', LoadAllContactNotesSuccess],
  ['contacts', LoadAllContactsSuccess, 'enroller_contact_id'],
  ['invites', LoadAllDirectInvitesSuccess],
  ['notifications', LoadAllNotificationsSuccess, 'related_id'],
  ['sentSamples', LoadAllSentSamplesSuccess],
  ['sharedCarts', LoadAllSharedCartsSuccess],
  ['tasks', LoadAllTasksSuccess],
  ['userOrders', LoadAllUserOrdersSuccess],
])('%s of a merged contact go over to the one that is left', (slice, Loaded, field = 'contact_id') => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([])] });
  const store = TestBed.inject(Store);
  const records = ['bo', 'cy'].map((owner, id) => ({ id, [field]: owner }));
  store.dispatch(new Loaded(records as never[]));
  store.dispatch(new MergeContactSuccess(new Contact({ id: 'ann' }), [new Contact({ id: 'bo' })]));
  const { entities } = store.selectSignal(state => state[slice])();
  expect(records.map(({ id }) => entities[id][field])).toEqual(['ann', 'cy']);
});

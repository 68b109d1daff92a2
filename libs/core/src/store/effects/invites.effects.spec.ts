/*
 * Runs the invite effects against real reducers and a fake back end. Each test starts with a
 * signed-in user and one contact in the store, asks for an invitation through the facade and
 * answers the request by hand. What the store then holds shows the outcome.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { Contact } from '../../classes/contacts/contact';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { MarloUser } from '../../classes/user/marlo-user';
import { LoadAllContactsSuccess } from '../actions/contacts.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { InvitesFacade } from '../facades/invites.facade';
import { contactsReducer } from '../reducers/contacts.reducer';
import { invitesReducer } from '../reducers/invites.reducer';
import { marloReducer } from '../reducers/marlo.reducer';
import { userReducer } from '../reducers/user.reducer';
import { selectEntitiesContact } from '../selectors/contacts.selectors';
import { getMarloNotification } from '../selectors/marlo.selectors';
import { InviteEffect } from './invites.effects';

const URL = 'https://api.test/api/v1/7/direct-invites';

describe('the invitations', () => {
  const contact = new Contact({ id: 'c', first_name: 'Ana' });
  let store: Store;
  let http: HttpTestingController;
  let facade: InvitesFacade;
  let invites: DirectInvite[];

  beforeEach(() => {
    // Keeps errors out of the test output, as one test has a request refused.
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore({ contacts: contactsReducer, invites: invitesReducer, marlo: marloReducer, user: userReducer }),
        provideEffects(InviteEffect),
      ],
    });
    loadEnglishTexts();
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(InvitesFacade);
    // The pk ends up in the request address, hence the 7 in URL.
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    store.dispatch(new LoadAllContactsSuccess([contact]));
    // Stays subscribed, so that invites holds the latest list whenever a test looks at it.
    facade.getDirectInvitesForContact$(contact).subscribe(all => (invites = all));
  });

  it('are made once for a contact, however often the screen asks, and mark the contact', () => {
    facade.createDirectInviteForContact(contact);
    // Comes while the first request is still open, so the store has no invite to find yet.
    facade.createDirectInviteForContact(contact);
    // edited in the meantime
    store.dispatch(new LoadAllContactsSuccess([new Contact({ ...contact, first_name: 'Anna' })]));
    // Fails on two matching requests as well as on none, which proves that the second call has not
    // gone out beside the first.
    const request = http.expectOne({ method: 'POST', url: URL });
    expect(request.request.body).toEqual({ contact_id: 'c' });
    request.flush({ id: 'i', contact_id: 'c', token: 't' });
    // The answer lets the waiting call run. It finds the stored invite for contact c and sends
    // nothing.
    http.expectNone(URL);

    expect(invites.map(({ token }) => token)).toEqual(['t']);
    // The name Anna shows that the mark was laid on the stored contact and not on the older copy
    // in the action, which still says Ana.
    expect(store.selectSignal(selectEntitiesContact)()['c']).toMatchObject({
      first_name: 'Anna',
      invited_to_marlo: true,
    });
  });

  it('can be asked for again after a refusal, of which the user hears', () => {
    facade.createDirectInviteForContact(contact);
    http.expectOne(URL).flush(null, { status: 400, statusText: 'Bad Request' });
    expect(invites).toEqual([]);
    expect(store.selectSignal(getMarloNotification)()).toMatchObject({ error: true });
    // The refusal left no invite behind, so nothing is found in the store and a new request has to
    // go out.
    facade.createDirectInviteForContact(contact);
    http.expectOne(URL);
  });
});

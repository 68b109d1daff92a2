/*
 * Runs the sharing effects against real reducers and a mocked HTTP back end, so each test covers
 * the whole path from a facade call through request and answer to the selectors. The tests hold
 * requests back and answer them in a chosen order, since most of the rules concern answers that
 * come late, twice or not at all. The store, the signed-in user and the list of recorded actions
 * are set up anew before each test. Afterwards no request may be left that a test did not take up.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { provideEffects } from '@ngrx/effects';
import { Action, ActionsSubject, Store, provideStore } from '@ngrx/store';
import { firstValueFrom, skip } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentMetrics } from '../../classes/content/content-metrics';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContactContentDestination, ContentType } from '../../constants/content-types';
import { LoadAllContactsSuccess, UpdateContact } from '../actions/contacts.actions';
import { DeleteContactContent } from '../actions/contact-contents.actions';
import {
  AddContentShare,
  LoadLatestContentMetrics,
  LoadLatestContentMetricsSuccess,
} from '../actions/content-metrics.actions';
import { LoadAllContentsSuccess } from '../actions/contents.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { ContentFacade } from '../facades/content.facade';
import { ContentQuery } from '../queries/content.query';
import { contactContentsReducer } from '../reducers/contact-contents.reducer';
import { contactsReducer } from '../reducers/contacts.reducer';
import { contentFolderItemsReducer } from '../reducers/content-folder-items.reducer';
import { contentFoldersReducer } from '../reducers/content-folders.reducer';
import { contentMetricsReducer } from '../reducers/content-metrics.reducer';
import { contentsReducer } from '../reducers/contents.reducer';
import { marloReducer } from '../reducers/marlo.reducer';
import { userReducer } from '../reducers/user.reducer';
import { getContactContentsSelecting, getSelectedContactContent } from '../selectors/contact-contents.selectors';
import { getMarloNotification } from '../selectors/marlo.selectors';
import { ContactContentsEffect, ContactContentsVqEffect } from './contact-contents.effects';
import { ContentMetricsEffect } from './content-metrics.effects';

/**
 * The 7 is the pk of the user who is signed in before each test.
 */
const BASE = 'https://api.test/api/v1/7/contact-content';

describe('sharing with a contact', () => {
  let store: Store;
  let http: HttpTestingController;
  let facade: ContentFacade;
  let dispatched: Action[];

  // Starts preparing a share and returns its request unanswered. Each call builds a new record
  // with the same id 1, so only the object itself tells two choices apart. Matching also takes the
  // requests off the controller's open list, and the last one belongs to this call.
  const choose = (contact_id: string) => {
    const record = new ContactContent({ id: 1, contact_id, content_type: ContentType.PartnerContent });
    facade.selectContactContent(record);
    return http.match(BASE).at(-1)!;
  };
  const selected = () => store.selectSignal(getSelectedContactContent)()?.id;
  const selecting = () => store.selectSignal(getContactContentsSelecting)();
  // Cuts the bracketed prefix off each type and leaves out the empty actions, which stand for an
  // effect that had nothing to do.
  const typesOf = (actions: Action[]) =>
    actions.map(({ type }) => type.replace(/.*\] /, '')).filter(type => type !== 'EMPTY');

  beforeEach(() => {
    // Some tests have requests fail on purpose, and their errors would clutter the output.
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          contactContents: contactContentsReducer,
          contacts: contactsReducer,
          contentFolderItems: contentFolderItemsReducer,
          contentFolders: contentFoldersReducer,
          contentMetrics: contentMetricsReducer,
          contents: contentsReducer,
          marlo: marloReducer,
          user: userReducer,
        }),
        provideEffects(ContactContentsEffect, ContactContentsVqEffect, ContentMetricsEffect),
      ],
    });
    TestBed.inject(TranslocoService);
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(ContentFacade);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
    dispatched = [];
    // The subject replays its latest action to a new subscriber. Skipping that one keeps the
    // sign-in out of the record.
    TestBed.inject(ActionsSubject)
      .pipe(skip(1))
      .subscribe(action => dispatched.push(action));
  });

  // Makes an unexpected request fail the test, for example a DELETE for a share that should have
  // been kept.
  afterEach(() => http.verify());

  it('never hands over what was prepared for somebody else', () => {
    const forAmara = choose('amara');
    const forBen = choose('ben');
    // Amara's share arrives when Ben has already been chosen. It must not be selected, the wait
    // for Ben's goes on, and a1 is deleted again.
    forAmara.flush({ id: 'a1', contact_id: 'amara' });
    expect([selected(), selecting()]).toEqual([undefined, true]);
    http.expectOne({ method: 'DELETE', url: `${BASE}/a1` }).flush(null);
    forBen.flush({ id: 'b1', contact_id: 'ben' });
    expect([selected(), selecting()]).toEqual(['b1', false]);

    // A new choice drops the finished selection at once, before its own answer. This request stays
    // unanswered, which the final check accepts because choose has already matched it.
    choose('clara');
    expect(selected()).toBe(undefined);
  });

  it('takes a share back that is given up, before its answer or after', () => {
    // Here the share is given up while its request is still under way, so the deletion can only
    // follow once the answer brings an id.
    const late = choose('amara');
    facade.deselectContactContent();
    expect(selecting()).toBe(false);
    late.flush({ id: 'a1' });
    http.expectOne({ method: 'DELETE', url: `${BASE}/a1` }).flush(null);

    choose('amara').flush({ id: 'a2' });
    facade.deselectContactContent();
    // The share was never sent and has no destination, so even a failed deletion shows the user
    // nothing.
    http.expectOne({ method: 'DELETE', url: `${BASE}/a2` }).flush(null, { status: 500, statusText: 'Server Error' });
    expect([selected(), store.selectSignal(getMarloNotification)()]).toEqual([undefined, undefined]);
  });

  it('lets a screen that clears the selection first still get its share', () => {
    const prepared = choose('amara');
    // Clearing differs from deselecting: the record is still being waited for, so the answer is
    // selected and no DELETE goes out.
    facade.clearSelectedContactContent();
    prepared.flush({ id: 'a1' });
    expect(selected()).toBe('a1');
  });

  it('stops waiting when the back end refuses to prepare it', () => {
    // The refusal belongs to the current choice, so it ends the waiting and is shown.
    choose('amara').flush(null, { status: 400, statusText: 'Bad Request' });
    expect([selected(), selecting()]).toEqual([undefined, false]);
    expect(store.selectSignal(getMarloNotification)()).toMatchObject({ error: true });
  });

  it('counts what was sent, and puts it first in the library', async () => {
    const item = (id: number, name: string) => new Content({ id, name, content_type: ContentType.PartnerContent });
    store.dispatch(new LoadAllContentsSuccess([item(1, 'first'), item(2, 'second')]));
    const share = { content_type: ContentType.PartnerContent, partner_content_id: 2, contact_id: 'amara' };
    // Drops the actions from loading the library, so that the slice below begins with the send.
    dispatched.length = 0;

    facade.sendContactContent(new ContactContent({ ...share, id: 's1', destination: ContactContentDestination.SMS }));
    http.expectOne({ method: 'PATCH', url: `${BASE}/s1` }).flush({ ...share, id: 's1', destination: 'sms' });
    // The order matters: the record is stored and the share counted before the success is
    // announced. Only the first four actions are compared, as others may follow.
    expect(typesOf(dispatched).slice(0, 4)).toEqual([
      'SEND_CONTACT_CONTENT',
      'UPDATE_CONTACT_CONTENT_SUCCESS',
      'ADD_CONTENT_SHARE',
      'SEND_CONTACT_CONTENT_SUCCESS',
    ]);
    // The second item moves ahead of the first with its one share. An item that was never shared
    // has no total at all, rather than 0.
    const library = await firstValueFrom(facade.content$);
    expect(library.map(({ name, total_shares }) => [name, total_shares])).toEqual([
      ['second', 1],
      ['first', undefined],
    ]);

    // The stored record has a destination, so deleting it takes its share off the count again: 1 -
    // 1 = 0.
    const query = TestBed.inject(ContentQuery);
    const [sent] = await firstValueFrom(query.getContactContentsForContact('amara'));
    store.dispatch(new DeleteContactContent(sent));
    http.expectOne({ method: 'DELETE', url: `${BASE}/s1` }).flush(null);
    expect(
      (await firstValueFrom(query.getContentMetricsForContentByID(2, ContentType.PartnerContent)))?.total_shares,
    ).toBe(0);
  });

  it('counts a share on top of totals that were asked for before it', async () => {
    const totals = { content_id: 2, content_type: ContentType.PartnerContent, total_shares: 4 };
    store.dispatch(new LoadLatestContentMetricsSuccess([new ContentMetrics(totals)], '1'));
    // The totals are requested before the share is sent but answered after it, still with 4. The
    // share must survive that older answer, which gives 4 + 1 = 5.
    store.dispatch(new LoadLatestContentMetrics());
    const share = { id: 's1', content_type: ContentType.PartnerContent, partner_content_id: 2, contact_id: 'amara' };
    facade.sendContactContent(new ContactContent(share));
    http.expectOne({ method: 'PATCH', url: `${BASE}/s1` }).flush(share);
    http.expectOne(({ url }) => url.endsWith('/categorized-content-shares')).flush([totals]);
    const query = TestBed.inject(ContentQuery);
    expect(
      (await firstValueFrom(query.getContentMetricsForContentByID(2, ContentType.PartnerContent)))?.total_shares,
    ).toBe(5);
  });

  it('counts a message once that is copied again', async () => {
    const share = { id: 's1', content_type: ContentType.PartnerContent, partner_content_id: 2, contact_id: 'amara' };
    const sent = { ...share, destination: ContactContentDestination.MessengerMobile };
    // The first round stores the record with its destination. The second and third find it there
    // and add nothing, so the total stays at 1.
    for (let copies = 0; copies < 3; copies++) {
      facade.sendContactContent(new ContactContent(sent));
      http.expectOne({ method: 'PATCH', url: `${BASE}/s1` }).flush(sent);
    }
    const query = TestBed.inject(ContentQuery);
    expect(
      (await firstValueFrom(query.getContentMetricsForContentByID(2, ContentType.PartnerContent)))?.total_shares,
    ).toBe(1);
  });

  it('counts a share once where the totals name no kind', async () => {
    const items = [3, 4].map(id => new Content({ id, name: 'mine', content_type: ContentType.UserContent }));
    // These totals carry no content type, while the share added below does. It has to join the
    // entry for item 3, or the list would hold three entries instead of two.
    const totals = items.map(({ id }) => new ContentMetrics({ content_id: id, total_shares: 5 }));
    store.dispatch(new LoadAllContentsSuccess(items));
    store.dispatch(new LoadLatestContentMetricsSuccess(totals, '1'));
    store.dispatch(
      new AddContentShare(new ContactContent({ content_type: ContentType.UserContent, user_content_id: 3 })),
    );
    expect(await firstValueFrom(TestBed.inject(ContentQuery).getMostUsedContent())).toHaveLength(2);
  });

  it('counts nothing that did not go out, and asks nobody to send it again', () => {
    // Without an id the share is created by POST, and the refusal leaves neither a counted share
    // nor a success. The actions are sorted because their order is of no interest here.
    facade.sendContactContent(new ContactContent({ user_content_id: 2, contact_id: 'amara' }));
    http.expectOne({ method: 'POST', url: BASE }).flush(null, { status: 400, statusText: 'Bad Request' });
    expect(typesOf(dispatched).toSorted()).toEqual([
      'ADD_CONTACT_CONTENT_ERROR',
      'SEND_CONTACT_CONTENT',
      'SEND_MARLO_NOTIFICATION',
    ]);
    expect(store.selectSignal(getMarloNotification)()?.message).toBe('message_not_recorded');
  });

  it('tags a contact once who was sent a built-in item of the user’s own', () => {
    // Id 1 is used by a partner item and by a user item, so the lookup has to respect the kind.
    const named = (id: number, name: string, content_type: ContentType) => new Content({ id, name, content_type });
    store.dispatch(
      new LoadAllContentsSuccess([
        named(1, 'solution_tool', ContentType.PartnerContent),
        named(1, 'personal_website', ContentType.UserContent),
        named(2, 'solution_tool', ContentType.UserContent),
      ]),
    );
    store.dispatch(new LoadAllContactsSuccess([new Contact({ id: 'amara', tags: ['vip', 'Personal Website Sent'] })]));
    const send = (share: object) => {
      facade.sendContactContent(new ContactContent({ contact_id: 'amara', ...share }));
      http.expectOne({ method: 'POST', url: BASE }).flush({ id: 's', contact_id: 'amara', ...share });
    };
    // Of the three sends only the last leads to an update. The first is a partner item, the second
    // would add a tag that the contact already has, and the third adds 'Solution Tool Sent' behind
    // the existing tags.
    send({ content_type: ContentType.PartnerContent, partner_content_id: 1 });
    send({ content_type: ContentType.UserContent, user_content_id: 1 });
    send({ content_type: ContentType.UserContent, user_content_id: 2 });
    const updates = dispatched.filter(action => action instanceof UpdateContact);
    expect(updates.map(({ contact }) => contact.tags)).toEqual([
      ['vip', 'Personal Website Sent', 'Solution Tool Sent'],
    ]);
  });
});

/*
 * Runs the content effects against real reducers, selectors and facades, with only the HTTP
 * answers made up. A test calls a facade, takes the request that comes of it from
 * HttpTestingController, answers or refuses it, and then reads the store, a facade stream or the
 * notice. The setup signs a user in and loads three items that share the number 1, so that a
 * mix-up between the kinds shows. After each test no request may be left unclaimed, which is how a
 * test proves that nothing more was sent.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Content } from '../../classes/content/content';
import { ContentFolder } from '../../classes/content/content-folder';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContentCategory, ContentType, SocialContentPlatform } from '../../constants/content-types';
import { SocialService } from '../../services/social/social.service';
import { CreateTeamContentAndUploadMedia } from '../actions/contents.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { ContentFoldersFacade } from '../facades/content-folders.facade';
import { ContentFacade } from '../facades/content.facade';
import { contactContentsReducer } from '../reducers/contact-contents.reducer';
import { contentFolderItemsReducer } from '../reducers/content-folder-items.reducer';
import { contentFoldersReducer } from '../reducers/content-folders.reducer';
import { contentMetricsReducer } from '../reducers/content-metrics.reducer';
import { contentsReducer } from '../reducers/contents.reducer';
import { marloReducer } from '../reducers/marlo.reducer';
import { userReducer } from '../reducers/user.reducer';
import { selectAllContents, selectEntitiesContent } from '../selectors/contents.selectors';
import { getMarloNotification } from '../selectors/marlo.selectors';
import { ContentFolderItemsEffect, ContentFoldersEffect } from './content-folders.effects';
import { ContentsEffect } from './contents.effects';
import { SocialContentsEffect } from './social-contents.effects';

/**
 * The 7 is the pk of the user signed in below. Requests for firm items have the partner_mlm of
 * that user in this place, so the tests write those addresses out in full.
 */
const BASE = 'https://api.test/api/v1/7/';
const REFUSED = { status: 400, statusText: 'Bad Request' };
const picture = new File(['x'], 'x.png', { type: 'image/png' });

describe('the content library', () => {
  let store: Store;
  let http: HttpTestingController;
  let facade: ContentFacade;
  let folders: ContentFoldersFacade;

  // Fails unless exactly one open request fits, and takes it off the open list. A second call for
  // the same address therefore finds only a request made since.
  const expectOne = (method: string, path: string) => http.expectOne({ method, url: BASE + path });
  // Keys join the kind and the number, as in team_content:1. The signal is read at once, so the
  // result is the state of this moment, and undefined when there is no such item.
  const stored = (key: string) => store.selectSignal(selectEntitiesContent)()[key];
  const notice = () => store.selectSignal(getMarloNotification)();
  // Answers the two requests of one load, the items first and the marks after them. The empty
  // lists come before the spread, so an answer needs to name only the kinds it fills.
  const answerLoad = (path: string, answer: object, favourites: object[] = []) => {
    expectOne('GET', path).flush({ user_content: [], partner_content: [], ...answer });
    expectOne('GET', 'favorite-content').flush(favourites);
  };

  beforeEach(() => {
    // Refused requests are part of these tests, so what is logged as an error stays out of the
    // test output.
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          contactContents: contactContentsReducer,
          contentFolderItems: contentFolderItemsReducer,
          contentFolders: contentFoldersReducer,
          contentMetrics: contentMetricsReducer,
          contents: contentsReducer,
          marlo: marloReducer,
          user: userReducer,
        }),
        provideEffects(ContentsEffect, ContentFoldersEffect, ContentFolderItemsEffect, SocialContentsEffect),
      ],
    });
    TestBed.inject(TranslocoService);
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(ContentFacade);
    folders = TestBed.inject(ContentFoldersFacade);
    // The user has to be in the store before a load is asked for: pk and partner_mlm both end up
    // in the request addresses.
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel', has_team_care_feature: true })));

    // Nothing is loaded yet, so this asks for the whole list at the plain address. The same call
    // inside a test asks with since_date_timestamp instead.
    facade.loadLatestContentsOrAll();
    answerLoad(
      'content',
      {
        user_content: [{ id: 1, name: 'mine' }],
        partner_content: [{ id: 1, name: 'firm' }],
        team_content: [{ id: 1, name: 'team', owner_id: 7, user_content_id: 2 }],
      },
      [{ id: 90, owner: 7, partner_content: 1 }],
    );
  });

  // Fails a test that leaves a request it has not claimed. The tests that expect no upload or no
  // second request rest on this.
  afterEach(() => http.verify());

  it('holds items of the same number side by side, with the marks of the favourites', () => {
    expect(
      store
        .selectSignal(selectAllContents)()
        .map(content => [content.name, content.favourite_content_id]),
    ).toEqual([
      ['mine', undefined],
      ['firm', 90],
      ['team', undefined],
    ]);
    // All three items have the id 1. Only the team one may go, so the removal has to work by key
    // and not by number.
    facade.deleteTeamContent(stored('team_content:1')!);
    expectOne('DELETE', 'team-content/1').flush(null);
    expect(
      store
        .selectSignal(selectAllContents)()
        .map(({ name }) => name),
    ).toEqual(['mine', 'firm']);
  });

  it('keeps a mark when the item changes, here or elsewhere', () => {
    facade.favouriteContent(stored('user_content:1')!, true);
    expectOne('POST', 'favorite-content').flush({ id: 91, owner: 7, user_content: 1 });
    // The answer to the PATCH names no mark. Mark 91 has to come from what the store already
    // holds, or a rename would empty the heart.
    facade.updateContent(new Content({ ...stored('user_content:1'), name: 'renamed' }));
    expectOne('PATCH', 'user-content/1').flush({ id: 1, name: 'renamed' });
    expect(stored('user_content:1')).toMatchObject({ name: 'renamed', favourite_content_id: 91 });

    facade.loadLatestContentsOrAll();
    // The address ends in a time that the test can't know, so it is matched by its beginning. The
    // match also takes the request off the open list.
    const [load] = http.match(request => request.url.startsWith(`${BASE}content?since_date_timestamp=`));
    load.flush({ user_content: [], partner_content: [{ id: 1, name: 'firm, new' }] });
    expect(stored('partner_content:1')).toMatchObject({ name: 'firm, new', favourite_content_id: 90 });

    // the list was asked for before the user took the mark away
    const list = expectOne('GET', 'favorite-content');
    // Taking the mark away gives up the list that is still under way. Its answer could still hold
    // mark 90 and would bring back what the user has just removed.
    facade.favouriteContent(stored('partner_content:1')!, false);
    expect(list.cancelled).toBe(true);
    expectOne('DELETE', 'favorite-content/90').flush(null);
    expect(stored('partner_content:1')!.isFavourite()).toBe(false);
    // The outcome of the DELETE starts the list anew, which is why a second GET is there to
    // answer. It also brings mark 92, made elsewhere, to the team item.
    expectOne('GET', 'favorite-content').flush([
      { id: 91, user_content: 1 },
      { id: 92, team_content: 1 },
    ]);
    expect(stored('team_content:1')!.isFavourite()).toBe(true);
  });

  it('makes one mark of two taps on a heart that is still empty', () => {
    // Read once, before the first tap, so both calls carry an item without a mark, as a screen
    // does that has not been drawn again yet.
    const item = stored('user_content:1')!;
    facade.favouriteContent(item, true);
    facade.favouriteContent(item, true);
    // A single POST may be open here, and none may follow its answer. The second tap finds mark 91
    // in the store by the time its turn comes and sends nothing.
    expectOne('POST', 'favorite-content').flush({ id: 91, owner: 7, user_content: 1 });
    expect(stored('user_content:1')!.favourite_content_id).toBe(91);
    // Read from the store again, because item still has no mark, and the DELETE address needs the
    // number 91.
    facade.favouriteContent(stored('user_content:1')!, false);
    expectOne('DELETE', 'favorite-content/91').flush(null);
    expect(stored('user_content:1')!.isFavourite()).toBe(false);
  });

  it('takes no mark from a copy: not the team’s of a favourite, nor an edited one’s', () => {
    const favourite = stored('partner_content:1')!;
    facade.updatePartnerContent(favourite);
    // The answer repeats the whole item, with favourite_content_id 90 in it. Once that mark is
    // deleted, nothing of this copy may keep the heart filled.
    http.expectOne('https://api.test/api/v1/aubrel/partner-content/1').flush({ ...favourite });
    facade.favouriteContent(favourite, false);
    expectOne('DELETE', 'favorite-content/90').flush(null);
    // The object passed on still carries mark 90, and the answer below echoes it under the new id
    // 4. The team item is another item and has to start without a mark.
    facade.addTeamContent(favourite);
    expectOne('POST', 'team-content').flush({ ...favourite, id: 4 });
    expect([stored('partner_content:1'), stored('team_content:4')].map(item => item!.isFavourite())).toEqual([
      false,
      false,
    ]);
  });

  it('keeps the marks when an answer is no list of them', () => {
    facade.loadLatestContentsOrAll();
    // Only claimed and not answered: the items don't matter here, but an unclaimed request would
    // fail the check after the test.
    http.match(request => request.url.startsWith(`${BASE}content?since_date_timestamp=`));
    // An object in place of a list. Were it taken for an empty list, mark 90 would be lost.
    expectOne('GET', 'favorite-content').flush({ detail: 'ok' });
    expect(stored('partner_content:1')!.isFavourite()).toBe(true);
  });

  it('leaves the lists alone when a refresh brings nothing new', () => {
    const listed = vi.fn();
    facade.content$.subscribe(listed);
    facade.loadLatestContentsOrAll();
    const [load] = http.match(request => request.url.startsWith(`${BASE}content?since_date_timestamp=`));
    load.flush({ user_content: [], partner_content: [] });
    expectOne('GET', 'favorite-content').flush([{ id: 90, owner: 7, partner_content: 1 }]);
    // The one call is the list handed over on subscribing. Empty changes and the same mark 90 must
    // leave the selected list as it was, or every screen that listens would be drawn again.
    expect(listed).toHaveBeenCalledTimes(1);
  });

  it('takes changes back that the back end refuses, and says so', () => {
    facade.updateContent(new Content({ ...stored('user_content:1'), name: 'renamed' }));
    // The new name shows before any answer is there; the refusal then has to bring back the old
    // one.
    expect(stored('user_content:1')!.name).toBe('renamed');
    expectOne('PATCH', 'user-content/1').flush(null, REFUSED);
    expect(stored('user_content:1')!.name).toBe('mine');
    expect(notice()).toMatchObject({ error: true });

    // The flag is turned round on its way: share false becomes hidden true, in the store at once
    // and in the body of the request. The refusal sets hidden back to false.
    facade.shareTeamContent(1, false);
    expect(stored('team_content:1')!.hidden).toBe(true);
    const request = expectOne('PATCH', 'team-content/1');
    expect(request.request.body).toEqual({ id: 1, hidden: true });
    request.flush(null, REFUSED);
    expect(stored('team_content:1')!.hidden).toBe(false);
  });

  it('sends the picture of a new item after it, and a document to its own place', () => {
    const added: Content[] = [];
    facade.addContentSuccess$.subscribe(content => added.push(content));
    facade.createContentAndUploadImage(new Content({ name: 'new' }), picture);
    expectOne('POST', 'user-content').flush({ id: 2, name: 'new' });
    // The address needs the id 2 that the first answer gave, so the upload can't start before the
    // item is saved.
    const upload = expectOne('PUT', 'user-content/2/image');
    expect((upload.request.body as FormData).get('image')).toMatchObject({ name: 'x.png' });
    upload.flush({ image_url: '/x.png' });
    // One success for both requests, and only after the upload, as the item in it already has the
    // address of the picture.
    expect(added).toMatchObject([{ id: 2, image_url: '/x.png', content_type: 'user_content' }]);

    // The category decides, not the kind of file: the same PNG goes to the file address, because
    // the saved item comes back as team_pdf. The answer's file_thumbnail_url is stored as
    // thumbnail_url.
    store.dispatch(new CreateTeamContentAndUploadMedia(new Content({ category: ContentCategory.TeamPDF }), picture));
    expectOne('POST', 'team-content').flush({ id: 5, category: 'team_pdf' });
    expectOne('PUT', 'team-content/5/file').flush({ file_url: '/x.pdf', file_thumbnail_url: '/x.png' });
    expect(stored('team_content:5')).toMatchObject({ file_url: '/x.pdf', thumbnail_url: '/x.png' });
  });

  // Only a firm item with the firm's own picture category goes to the image address. The picture
  // categories of the other kinds, and no category at all, lead to the file address.
  it.each([
    ['partner_image', 'image'],
    ['user_image', 'file'],
    ['team_image', 'file'],
    [undefined, 'file'],
  ])('sends the media of a firm item of the category %s as its %s', (category, place) => {
    facade.createPartnerContentAndUploadImage(new Content({ name: 'new' }), picture);
    // The category is in the answer and not in the item sent, so the choice has to be made from
    // the saved item.
    http.expectOne({ method: 'POST' }).flush({ id: 2, category });
    expect(http.expectOne({ method: 'PUT' }).request.url).toMatch(new RegExp(`partner-content/2/${place}$`));
  });

  it('leaves a screen its own record to go on editing', () => {
    const draft = new Content({ ...stored('user_content:1'), name: 'typed' });
    facade.updateContent(draft);
    // The action must hold a copy. Otherwise this line would change what is being saved, or throw,
    // since NgRx freezes what an action carries in development mode.
    draft.name = 'typed on';
    expect(expectOne('PATCH', 'user-content/1').request.body).toEqual({ id: 1, name: 'typed' });
  });

  it('tells of a firm item that could not be made, and uploads nothing', () => {
    facade.createPartnerContentAndUploadImage(new Content({ name: 'new' }), picture);
    // No PUT is expected after the refusal; the check after the test would find one.
    http.expectOne('https://api.test/api/v1/aubrel/partner-content').flush(null, REFUSED);
    expect(notice()).toMatchObject({ error: true });
  });

  it('changes the picture of a team item, not of the own item with its number', () => {
    const updated: Content[] = [];
    facade.updateContentSuccess$.subscribe(content => updated.push(content));
    // A team item with the category of an own picture: content_type has to choose the address, as
    // the category would point to the own item 1.
    const content = new Content({ ...stored('team_content:1'), category: ContentCategory.UserImage });
    facade.updateContentAndUploadImage(content, picture);
    expectOne('PATCH', 'team-content/1').flush(content);
    expectOne('PUT', 'team-content/1/image').flush({ image_url: '/x.png' });
    expect(updated).toMatchObject([{ content_type: ContentType.TeamContent, image_url: '/x.png' }]);
    expect(stored('user_content:1')!.image_url).toBe(undefined);
  });

  it('saves an item before its new picture: a refused item uploads nothing, a refused picture leaves it saved', () => {
    const failed = vi.fn();
    facade.updateContentError$.subscribe(failed);
    const content = new Content({ ...stored('user_content:1'), name: 'renamed' });
    facade.updateContentAndUploadImage(content, picture);
    expectOne('PATCH', 'user-content/1').flush(null, REFUSED);
    // The save was refused, so the name goes back and no upload starts.
    expect(stored('user_content:1')!.name).toBe('mine');

    facade.updateContentAndUploadImage(content, picture);
    expectOne('PATCH', 'user-content/1').flush(content);
    // Now the save goes through and only the picture is refused. That counts as the second error,
    // yet the new name stays, because the back end has it.
    expectOne('PUT', 'user-content/1/image').flush(null, REFUSED);
    expect(failed).toHaveBeenCalledTimes(2);
    expect(stored('user_content:1')!.name).toBe('renamed');
  });

  it('ends the deletion of a firm item as any other', () => {
    const deleted = vi.fn();
    facade.deleteContentSuccess$.subscribe(deleted);
    facade.deletePartnerContent(stored('partner_content:1')!);
    http.expectOne('https://api.test/api/v1/aubrel/partner-content/1').flush(null);
    // The stream is the one for deletions in general, so a screen need not know which kind of item
    // it deleted.
    expect(deleted).toHaveBeenCalled();
    expect(stored('partner_content:1')).toBe(undefined);
  });

  it('puts two items into folders at the same time, each once, and empties a folder that is deleted', () => {
    const items = store.selectSignal(
      state => (state as { contentFolderItems: { ids: unknown[] } }).contentFolderItems.ids,
    );
    folders.addContentToFolder(1, ContentType.UserContent, 3);
    folders.addContentToFolder(1, ContentType.TeamContent, 3);
    // Repeats the call before it and must not lead to another entry.
    folders.addContentToFolder(1, ContentType.TeamContent, 3);
    const [first, second] = http.match(`${BASE}content-folder-item`);
    // Answered in reverse, to show that neither request drops or waits for the other. The ids then
    // stand in the order of arrival, 12 before 11.
    second.flush({ id: 12, folder_id: 3, team_content_id: 1 });
    first.flush({ id: 11, folder_id: 3, user_content_id: 1 });
    expect(items()).toEqual([12, 11]);
    http.expectNone(`${BASE}content-folder-item`);

    folders.deleteFolder(new ContentFolder({ id: 3, name: 'Welcome' }));
    expectOne('DELETE', 'content-folder/3').flush(null);
    // Both items were in folder 3. They go with it, without a request of their own.
    expect(items()).toEqual([]);
  });

  it('refuses a folder with a reserved name on the stream that the screen waits for', () => {
    const refused = vi.fn();
    folders.createContentFolderError$.subscribe(refused);
    // The name is refused before anything is sent, as no request is claimed here.
    folders.addFolder('search_results');
    expect(refused).toHaveBeenCalledTimes(1);
  });

  it('opens the page of the newest share only, and none that it does not know', async () => {
    // Replaced by a stub that does nothing but count its calls.
    const open = vi.spyOn(TestBed.inject(SocialService), 'goToFacebookSocialShare').mockReturnValue(undefined);
    const shared: unknown[] = [];
    facade.shareSocialContentSuccess$.subscribe(({ id }) => shared.push(id));
    facade.shareSocialContent(stored('team_content:1')!, SocialContentPlatform.Facebook);
    const older = expectOne('POST', 'shared-content');
    facade.shareSocialContent(stored('team_content:1')!, SocialContentPlatform.Facebook);
    // The second share gives up the first, so a late answer to it can't open a page as well.
    expect(older.cancelled).toBe(true);
    const newer = expectOne('POST', 'shared-content');
    expect(newer.request.body).toEqual({ content_type: 'team_content', platform: 'facebook', team_content_id: 1 });
    newer.flush({ id: 2, platform: 'facebook' });
    // The page is opened some time after the answer and not within flush, so the check is repeated
    // until it holds.
    await vi.waitFor(() => expect([open.mock.calls.length, shared]).toEqual([1, [2]]));

    // The back end accepts this share, but there is no page to open for the platform. It has to
    // end in a notice, with no success: shared still holds only 2.
    facade.shareSocialContent(stored('team_content:1')!, SocialContentPlatform.Wechat);
    expectOne('POST', 'shared-content').flush({ id: 3, platform: 'wechat' });
    await vi.waitFor(() => expect(notice()).toMatchObject({ error: true }));
    expect(shared).toEqual([2]);
  });
});

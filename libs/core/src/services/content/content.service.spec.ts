/*
 * Drives the service against Angular's mocked HTTP backend: a case calls a method, claims the
 * request by its address, then checks the body or flushes an answer and looks at what comes out.
 * HTTP calls start only on subscription, so each of them is subscribed before its request is
 * looked up. The user, the service and the controller are shared by the cases, the last two being
 * injected again before each one. Some cases touch no network and check plain rules, such as the
 * suggested item or the link to open.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { ContentCategory, ContentType, SocialContentPlatform } from '../../constants/content-types';
import { TaskType, TaskTypeGroupingName } from '../../constants/task-types';
import { buildFavouriteContent } from './content-rules';
import { arrivedOf } from '../rest/bulk-write';
import { ContentService } from './content.service';
import { PlatformService } from '../platform/platform.service';

/**
 * The 7 is the pk of the user below, which the service puts in place of {user_pk}; the two must
 * change together.
 */
const BASE = 'https://api.test/api/v1/7/';

describe('the content library in the back end', () => {
  const user = new MarloUser({ pk: 7, partner_mlm: 'aubrel' });
  let service: ContentService;
  let http: HttpTestingController;

  // expectOne throws unless exactly one open request fits, and claims the one it finds. The
  // request is left unanswered, which is enough for cases that look only at what was sent.
  const bodyOf = (path: string): Record<string, unknown> => http.expectOne(BASE + path).request.body;

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    service = TestBed.inject(ContentService);
    http = TestBed.inject(HttpTestingController);
  });

  // Fails a case that sent a request which no expectation claimed, so cases without HTTP lookups
  // also prove that nothing went out.
  afterEach(() => http.verify());

  // Both items have the id 1 and the firm's one claims to be the user's. The list that an item
  // came in decides its kind, and the user's items come first though the answer names them last.
  it('gives every item the kind of its list', () => {
    let contents: Content[] = [];
    service.listContents(user).subscribe(answer => (contents = answer));
    http.expectOne(`${BASE}content`).flush({
      partner_content: [{ id: 1, content_type: 'user_content' }],
      user_content: [{ id: 1 }],
    });
    expect(contents.map(({ content_type }) => content_type)).toEqual(['user_content', 'partner_content']);
  });

  // An answer that lacks the firm's list altogether is an error, not an empty library.
  it('fails for an answer without the firm’s items', () => {
    const failed = vi.fn();
    service.listContents(user).subscribe({ error: failed });
    http.expectOne(`${BASE}content`).flush({ user_content: [] });
    expect(failed).toHaveBeenCalled();
  });

  // The category follows from what the item holds: a picture first, then a video, then any other
  // link, and a script when there is nothing. It is worked out only where none is set, so the PDF
  // of the last row keeps its own.
  it.each<[Values<Content>, Values<Content>]>([
    [
      { image_url: '/a.png' },
      { url: '/a.png', thumbnail_url: '/a.png', image_url: '/a.png', category: ContentCategory.TeamImage },
    ],
    [{ url: 'https://vimeo.com/12' }, { category: ContentCategory.TeamVideo }],
    [{ url: 'https://aubrel.example' }, { category: ContentCategory.TeamLink }],
    [{}, { category: ContentCategory.TeamScript }],
    [{ category: ContentCategory.UserPDF }, { category: ContentCategory.UserPDF }],
  ])('shares %o with the team as %o', (values, expected) => {
    const own = new Content({ ...values, content_type: ContentType.UserContent });
    // Writing to a frozen object throws in a module, so this also proves that sharing works on a
    // copy and leaves the user's item alone.
    Object.freeze(own);
    service.createTeamContent(own, user).subscribe();
    expect(bodyOf('team-content')).toMatchObject({ ...expected, content_type: ContentType.TeamContent });
  });

  // The same 404 means two things: a copy that is to go is gone already, which counts as success,
  // while a copy that is to be shared cannot be.
  it.each([
    [false, 'ended'],
    [true, 'refused'],
  ])('with a copy that another phone has deleted, sharing = %s is %s', (share, expected) => {
    let outcome = '';
    // The outcome is set by a value, not by completion, so a stream that merely completed would
    // leave it empty and fail the first row.
    const observer = { next: () => (outcome = 'ended'), error: () => (outcome = 'refused') };
    service.toggleShareTeamContent(8, user, share).subscribe(observer);
    http.expectOne(`${BASE}team-content/8`).flush({}, { status: 404, statusText: 'Not Found' });
    expect(outcome).toBe(expected);
  });

  it('sends a picked picture by itself, but the wish to have none with the item', () => {
    const content = new Content({ id: 3, image: 'data:…', image_url: '/a.png', thumbnail_url: '/a.png' });
    service.updateContent(content, user).subscribe();
    // This lookup claims the first request; without it the next one would find two under the same
    // address and throw.
    expect(bodyOf('user-content/3')).not.toHaveProperty('image');
    service.updateContent(service.removeImage(content), user).subscribe();
    expect(bodyOf('user-content/3')).toMatchObject({ image: null, image_url: null, thumbnail_url: '' });
  });

  // The address takes 90, the id of the mark, while the item's own id 3 travels in the body under
  // the name of its kind.
  it('takes a favourite mark away by the id of the mark', () => {
    const content = new Content({ id: 3, content_type: ContentType.TeamContent, favourite_content_id: 90 });
    service.unFavouriteContent(content, user).subscribe();
    expect(bodyOf('favorite-content/90')).toEqual({ owner: 7, team_content: 3 });
  });

  // All ids are 3, so only the kind tells the items apart: the team mark 92 fits neither. Marks
  // are entered from last to first, so 90 overwrites 91 for the firm's item.
  it('finds the favourites by kind and number; of two marks the first one counts', () => {
    const item = (content_type: ContentType) => new Content({ id: 3, content_type });
    const contents = [item(ContentType.UserContent), item(ContentType.PartnerContent)];
    const favourites = [
      { id: 90, partner_content: 3 },
      { id: 91, partner_content: 3 },
      { id: 92, team_content: 3 },
    ];
    expect(buildFavouriteContent(contents, favourites)).toEqual([
      new Content({ ...contents[1], favourite_content_id: 90 }),
    ]);
    expect(buildFavouriteContent(contents, [])).toEqual([]);
  });

  // Both requests must be open at once for match to return them. They are answered b first, then
  // a, yet the result has to keep the order of the input.
  it('answers a batch in the order of its items', () => {
    let names: string[] = [];
    const contents = ['a', 'b'].map(name => new Content({ name }));
    service.createMultipleContents(contents, user).subscribe(saved => (names = saved.map(({ name }) => name)));
    const requests = http.match(`${BASE}user-content`);
    requests.toReversed().forEach(request => request.flush(request.request.body));
    expect(names).toEqual(['a', 'b']);
  });

  it('runs a batch to its end though one item is refused, and tells what has arrived', () => {
    let failure: unknown;
    const contents = ['a', 'b', 'c'].map(name => new Content({ name }));
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    service.createMultipleContents(contents, user).subscribe({ error: error => (failure = error) });
    const [refused, ...others] = http.match(`${BASE}user-content`);
    // The refusal comes first on purpose: if it cancelled the rest, flushing the other two would
    // throw. The error itself carries the items that were saved, and arrivedOf reads them from it.
    refused.flush({}, { status: 400, statusText: 'Bad Request' });
    others.forEach(request => request.flush(request.request.body));
    expect(arrivedOf<Content>(failure).map(({ name }) => name)).toEqual(['b', 'c']);
  });

  // A YouTube picture is built from the id in the link, without its query, and an unknown host
  // gives an empty string, both without a request. Vimeo has to be asked, with the link encoded
  // whole so that its own & does not split the query.
  it('finds the still picture of a video link', () => {
    const found: string[] = [];
    const find = (url: string) => service.getVideoThumbnailURL(url).subscribe(picture => found.push(picture));
    find('https://youtu.be/AubrelHerbs?t=1');
    find('https://aubrel.example/video');
    find('https://vimeo.com/12?a=1&b=2');
    http
      .expectOne('https://vimeo.com/api/oembed.json?url=https%3A%2F%2Fvimeo.com%2F12%3Fa%3D1%26b%3D2')
      .flush({ thumbnail_url: '/v.jpg' });
    expect(found).toEqual(['https://img.youtube.com/vi/AubrelHerbs/0.jpg', '', '/v.jpg']);
  });

  it('names what a share is about by the field of its kind', () => {
    // No kind is given, so the share counts as one of a user's item and its id 5 is repeated in
    // user_content_id. The contact is sent as its id alone.
    service.createContactContent(new ContactContent({ id: 5, contact: new Contact({ id: 'c1' }) }), user).subscribe();
    expect(bodyOf('contact-content')).toEqual({
      id: 5,
      contact_id: 'c1',
      content_type: ContentType.UserContent,
      user_content_id: 5,
    });

    // The null reference is dropped from the body, while the empty notes stay, since clearing them
    // is a change to be saved.
    const prepared = { id: 's1', team_content_id: null, user_content_id: 5, notes: '' };
    service.updateContactContent(new ContactContent(prepared), user).subscribe();
    expect(bodyOf('contact-content/s1')).toEqual({ id: 's1', user_content_id: 5, notes: '' });

    // A cart is shared by kind and platform only; its id 5 must not appear.
    const cart = new Content({ id: 5, content_type: ContentType.SharedCartContent });
    service.shareSocialContent(cart, user, SocialContentPlatform.Mobile).subscribe();
    expect(bodyOf('shared-content')).toEqual({ content_type: 'shared_cart_content', platform: 'mobile' });
  });

  it('remembers a channel by its word', () => {
    const platform = vi.spyOn(TestBed.inject(PlatformService), 'isIOS', 'get').mockReturnValue(true);
    expect(['sms', 'whatsapp', 'email'].map(method => service.getCommunicationMethod(method, 'mobile'))).toEqual([
      'sms',
      'whatsapp_ios',
      'email_mobile',
    ]);
    // The service was created before the spy, so a changed answer here shows that the system is
    // read at each call and not stored.
    platform.mockReturnValue(false);
    expect(service.getCommunicationMethod('whatsapp', 'mobile')).toBe('whatsapp_android');
  });

  it('opens a picture directly, and a firm’s picture without an upload in the viewer', () => {
    const content = new Content({ id: 1, url: '/a', category: ContentCategory.PartnerImage, file_url: '/f' });
    // toMatch with a string looks for a part of the link, so what follows the encoded source is
    // left open.
    expect(service.getExternalURL(content)).toMatch('https://view.test/view/content?source=%2Fa&');
    expect(service.getExternalURL(new Content({ ...content, image_url: '/i' }))).toBe('/i');
    expect(service.getExternalURL(new Content({ ...content, url: '' }))).toBe('/f');
    expect(service.getExternalURL(undefined)).toBe('');
  });

  // Item 1 drops out by language and item 2 by country. Items 3 and 4 both suit at first, and 4
  // wins though it stands later, having no partner_content_id. Without the tag only 3 is left,
  // through the task group. Tags are compared with their case, so 'Balm' finds nothing.
  it('suggests an item of the user’s own before one of the firm, in the language and for the country', () => {
    const reconnect = { name: TaskTypeGroupingName.Reconnect, taskTypes: [TaskType.Reconnect60] };
    const contents = [
      new Content({ id: 1, task_type: TaskType.Reconnect60, language: 'French' }),
      new Content({ id: 2, task_type: TaskType.Reconnect60, countries: ['Japan'] }),
      new Content({ id: 3, task_type: TaskType.Reconnect60, partner_content_id: 3 }),
      new Content({ id: 4, tags: ['balm'], language: 'english', countries: [] }),
    ];
    const suggest = (taskType: TaskType, tags: string[]) =>
      service.getSuggestedContent(contents, taskType, tags, [reconnect], 'English', 'Canada')?.id;
    expect(suggest(TaskType.Reconnect, ['balm'])).toBe(4);
    expect(suggest(TaskType.Reconnect, [])).toBe(3);
    expect(suggest(TaskType.Checkin, ['Balm'])).toBe(undefined);
  });
});

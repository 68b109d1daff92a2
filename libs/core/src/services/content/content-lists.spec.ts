/*
 * Checks the pure list functions with small libraries built in memory; nothing here touches the
 * network. Items of different kinds are given the same numbers on purpose, since a mix-up between
 * own 1, team 1 and firm 1 is what many of the cases would show. The results are mostly compared
 * as names, which contain both kind and number, and their order counts.
 */
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentFolder, ContentFolderItem } from '../../classes/content/content-folder';
import { ContentMetrics } from '../../classes/content/content-metrics';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { RecommendedCart } from '../../classes/orders/recommended-cart';
import { ContentType } from '../../constants/content-types';
import { MLM } from '../../constants/firms/mlm';
import * as lists from './content-lists';

/**
 * The given values come last, so a case can replace the name, or add dates, countries and links.
 */
const own = (id: number, values: Values<Content> = {}) =>
  new Content({ id, name: `own ${id}`, content_type: ContentType.UserContent, ...values });
const team = (id: number, values: Values<Content> = {}) =>
  new Content({ id, name: `team ${id}`, content_type: ContentType.TeamContent, ...values });
const firm = (id: number, values: Values<Content> = {}) =>
  new Content({ id, name: `firm ${id}`, content_type: ContentType.PartnerContent, ...values });
const namesOf = (contents: readonly Content[]) => contents.map(({ name }) => name);

describe('the library list', () => {
  it('keeps own, team and firm items of the same number apart', () => {
    // Team 7 was made from own 8, so own 8 gives way to it. Team 8 stays, as the link concerns own
    // items alone.
    const contents = [own(7), own(8), firm(7), team(7, { user_content_id: 8 }), team(8)];
    expect(namesOf(lists.libraryList(contents))).toEqual(['own 7', 'firm 7', 'team 7', 'team 8']);
    // The recent items follow the order of these keys. 'user_content:99' is not in the library and
    // is passed over.
    const recentKeys = ['partner_content:7', 'user_content:99', 'user_content:7'];
    expect(namesOf(lists.libraryList(contents, recentKeys))).toEqual(['firm 7', 'own 7', 'team 7', 'team 8']);
  });

  it('ends with the active carts', () => {
    const cart = (id: number, is_active: boolean) => new RecommendedCart({ id, name: `cart ${id}`, is_active });
    // Cart 2 is inactive and drops out; cart 1 moves behind the own item although it was given
    // first.
    expect(namesOf(lists.libraryList([cart(1, true), cart(2, false), own(1)]))).toEqual(['own 1', 'cart 1']);
  });

  it('puts favourites first, by their names’ characters', () => {
    const contents = [own(1), own(2, { name: 'beta', favourite_content_id: 1 }), own(3, { name: 'Alpha' })];
    contents[2].favourite_content_id = 2;
    expect(namesOf(lists.favouritesFirst(contents))).toEqual(['Alpha', 'beta', 'own 1']);
  });

  it('shows how often items were shared, and can be sorted by it', () => {
    // Stored under the bare number 2, without a kind, and still found for the own item 2.
    const totals = { 2: new ContentMetrics({ content_id: 2, total_shares: 4 }) };
    const sort = { label: '', name: 'total_shares', order: 'desc' as const };
    const library = lists.libraryList([own(1), own(2)], [], totals, sort);
    expect(library.map(({ total_shares }) => total_shares)).toEqual([4, undefined]);
  });

  it('gives a total only to the item of its kind', () => {
    // With a kind, the key fits firm 2 and leaves own 2 without a total.
    const metrics = new ContentMetrics({ content_id: 2, content_type: ContentType.PartnerContent, total_shares: 4 });
    const library = lists.libraryList([own(2), firm(2)], [], { [metrics.key]: metrics });
    expect(library.map(({ total_shares }) => total_shares)).toEqual([undefined, 4]);
    // Two are asked for but one total exists, so one item comes back.
    expect(namesOf(lists.mostUsed(library, [metrics], 2))).toEqual(['firm 2']);
  });
});

describe('what a country may see', () => {
  const userWith = (mlm: Partial<MLM>, country = 'United States') => {
    const user = new MarloUser({ pk: 1, country });
    // The firm's rules are replaced by those of the case; the country code still comes from the
    // user's country.
    vi.spyOn(user, 'getPartnerMLM').mockReturnValue(mlm as MLM);
    return user;
  };
  const contents = [
    own(1),
    firm(2),
    firm(3, { countries: ['usa'] }),
    firm(4, { countries: ['Japan'] }),
    own(5, { name: 'Welcome' }),
    firm(6, { name: 'welcome', countries: ['United States'] }),
  ];
  const idsFor = (user: MarloUser | null) => lists.forUserCountry(contents, user).map(({ id }) => id);

  it('is the firm’s choice of regions and items', () => {
    // Firm 2 names no country and firm 4 names Japan, so both are hidden. Firm 3 stays through
    // 'usa', another name of the same country. Own items pass without one.
    expect(idsFor(userWith({ regionLockedContent: { US: ['United States'] } }))).toEqual([1, 3, 5, 6]);
    // Names are compared with their case and for own items too: own 5 'Welcome' goes, firm 6
    // 'welcome' stays.
    expect(idsFor(userWith({ disabledContentByCountry: { US: ['Welcome'] } }))).toEqual([1, 2, 3, 4, 6]);
  });

  it('is everything without a rule, a known country or a user', () => {
    // An empty list of regions locks nothing, and the rule for JP does not concern a user in the
    // US.
    const rules = { regionLockedContent: { US: [] }, disabledContentByCountry: { JP: ['Welcome'] } };
    expect(idsFor(userWith(rules))).toHaveLength(6);
    expect(idsFor(userWith({ regionLockedContent: { US: ['Japan'] } }, ''))).toHaveLength(6);
    expect(idsFor(null)).toHaveLength(6);
  });
});

describe('a folder', () => {
  const library = [
    own(1),
    firm(1, { favourite_content_id: 5 }),
    team(1, { owner_id: 9 }),
    own(2),
    team(2, { owner_id: 1, user_content_id: 3 }),
  ];
  // Reads items, which is declared below; that works because the function is first called inside a
  // case, after both exist.
  const contentOf = (name: string) => namesOf(lists.folderContent(library, items, new ContentFolder({ id: 1, name })));
  // Record 3 belongs to folder 2. Record 4 points at own item 3, which the library lacks; team 2
  // was made from it but does not take its place.
  const items = [
    new ContentFolderItem({ id: 1, folder_id: 1, user_content_id: 2 }),
    new ContentFolderItem({ id: 2, folder_id: 1, partner_content_id: 1 }),
    new ContentFolderItem({ id: 3, folder_id: 2, user_content_id: 1 }),
    new ContentFolderItem({ id: 4, folder_id: 1, user_content_id: 3 }),
  ];

  // The folder has the number 1 in each row, so the name decides. 'Welcome' goes by the records
  // above, while the system names go by kind or favourite mark and ignore them.
  it.each([
    ['Welcome', ['firm 1', 'own 2']],
    ['corporate_content', ['firm 1']],
    ['all_my_content', ['own 1', 'own 2']],
    ['team_content', ['team 1', 'team 2']],
    ['favorite_content', ['firm 1']],
    ['search_results', []],
  ])('%s holds %o', (name, expected) => expect(contentOf(name)).toEqual(expected));
});

describe('the items to show first', () => {
  it('are those with the highest totals, in the order of the library', () => {
    // Items 1, 2 and 3 get the totals 5, 9 and 5. Item 2 leads and item 1 wins the tie, being
    // first in the metrics. The bare number 2 goes to own 2, which stands before firm 2.
    const metrics = [5, 9, 5].map((total_shares, id) => new ContentMetrics({ content_id: id + 1, total_shares }));
    expect(namesOf(lists.mostUsed([own(3), own(1), own(2), firm(2)], metrics, 2))).toEqual(['own 1', 'own 2']);
  });

  it('are those sent last, filled up with the newest', () => {
    const contents = [own(1, { created: '2026-01-01' }), firm(1), own(2, { created: '2026-03-01' })];
    // Own item 9 was sent last but is not in the library, so it takes up no place.
    const sent = [
      new ContactContent({ content_type: ContentType.UserContent, user_content_id: 9, created: '2026-05-01' }),
      new ContactContent({ content_type: ContentType.PartnerContent, partner_content_id: 1, created: '2026-04-01' }),
    ];
    // Repeated records leave the times as they are.
    const times = lists.lastSentTimes([...sent, ...sent]);
    // Firm 1 was sent; the free place goes to own 2, from March, before own 1, from January.
    expect(namesOf(lists.mostRecentlyShared(contents, times, 2))).toEqual(['firm 1', 'own 2']);
    expect(namesOf(lists.mostRecentlyShared(contents, times, 1))).toEqual(['firm 1']);
  });
});

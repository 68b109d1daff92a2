/*
 * Filters, orders and combines library lists in memory. An item is identified by contentKey, its
 * kind together with its number, because numbers repeat between kinds; sets and maps of such keys
 * connect items with folder records, totals and sent times. The functions return new arrays and
 * leave the order of those passed in alone. lastSentTimes has to run first to give
 * mostRecentlyShared its times.
 */
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentFolder, ContentFolderItem } from '../../classes/content/content-folder';
import { contentKey } from '../../classes/content/content-link';
import { ContentMetrics, TotalsByKey, totalsOf } from '../../classes/content/content-metrics';
import { withChanges } from '../../classes/record';
import { ListSort } from '../../classes/list-sort';
import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/user/marlo-user';
import { RecommendedCart } from '../../classes/orders/recommended-cart';
import { ContentCategorySystemFolder, ContentCategoryType, ContentType } from '../../constants/content-types';
import { Sort, sortedBy } from '../../constants/sort';
import { timeOf } from '../../utils/calendar-day';

/** The items that a user's firm offers in the user's country. Own items are never locked to a region. */
export function forUserCountry(contents: readonly Content[], user: MarloUser | null): Content[] {
  // Without a user both rule lists end up empty, and every item passes.
  const mlm = user?.getPartnerMLM();
  const code = user?.getUserIsoCountryCode() ?? '';
  const regions = mlm?.regionLockedContent?.[code] ?? [];
  const disabledNames = mlm?.disabledContentByCountry?.[code] ?? [];
  // An item may name a country in another way than the firm does, so the alternate names count
  // too: a region 'United States' also admits an item marked 'usa'.
  const countryNames = new Set(
    regions.map(name => new MarloCountry({ name })).flatMap(({ name, alternate_names }) => [name, ...alternate_names]),
  );
  // No regions means no lock. Once there is a lock, a firm or team item without countries is
  // hidden.
  const isInRegion = (content: Content): boolean =>
    !regions.length ||
    content.content_type === ContentType.UserContent ||
    !!content.countries?.some(country => countryNames.has(country));
  // Disabled names must match exactly, and they hide own items as well.
  return contents.filter(content => isInRegion(content) && !disabledNames.includes(content.name));
}

/** The library as it is listed, recent items first. An own item that the team has too shows as the team's item. */
export function libraryList(
  contents: readonly Content[],
  recentKeys: readonly string[] = [],
  totals: TotalsByKey = {},
  sort?: ListSort | null,
): Content[] {
  // Keys of the own items that a team item was made from. Team 7 with user_content_id 8 hides own
  // 8, not team 8.
  const sharedWithTeam = new Set(
    contents.filter(isTeamContent).map(content => contentKey(ContentType.UserContent, content.user_content_id)),
  );
  const items = contents
    .filter(content => !isCart(content) && !sharedWithTeam.has(content.key))
    .map(content => withTotal(content, totals));
  // Other sort names leave the order as it is. The sort works in place, on the new array made
  // above.
  if (sort?.name === 'total_shares') {
    items.sort(new Sort().startSort(sort.name, sort.order, 'number'));
  }
  const listed = [...items, ...contents.filter(content => isCart(content) && content.is_active)];

  const byKey = new Map(listed.map(content => [content.key, content]));
  // A key that is not listed yields an empty array, which flatMap drops. The set keeps the order
  // of recentKeys and removes repeats.
  const recent = new Set(recentKeys.flatMap(key => byKey.get(key) ?? []));
  return [...recent, ...listed.filter(content => !recent.has(content))];
}

export function favouritesFirst(contents: readonly Content[]): Content[] {
  // Compares by character code, so capitals come before small letters: 'Zoo' stands before
  // 'apple'. The other items keep their order behind the favourites.
  const favourites = contents
    .filter(content => content.isFavourite())
    .sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
  return [...favourites, ...contents.filter(content => !content.isFavourite())];
}

/** What of the library lies in a folder, in the library's order. */
export function folderContent(
  library: readonly Content[],
  folderItems: readonly ContentFolderItem[],
  folder: ContentFolder | null | undefined,
): Content[] {
  if (!folder) {
    return [];
  }
  // System folders have their content by rule, so folder records are not consulted for them.
  if (folder.category_type === ContentCategoryType.System) {
    return library.filter(content => isInSystemFolder(content, folder.name));
  }
  const keys = new Set(
    folderItems
      .filter(item => item.folder_id === folder.id)
      .map(item => contentKey(item.content_type, item.getContentId())),
  );
  return library.filter(content => keys.has(content.key));
}

/** The items with the highest share totals, in the library's order. */
export function mostUsed(library: readonly Content[], metrics: readonly ContentMetrics[], count: number): Content[] {
  // toSorted leaves the metrics untouched and keeps tied totals in their given order.
  const highest = metrics.toSorted((a, b) => b.total_shares - a.total_shares).slice(0, count);
  // A total's key may be a bare number if it has no kind; it then goes to the first item with that
  // id. A total without an item still uses up one of the places, so fewer than count can come
  // back.
  const top = new Set(
    highest.map(({ key }) => library.find(content => content.key === key || String(content.id) === key)),
  );
  return library.filter(content => top.has(content));
}

/** When each item was last sent to a contact, by its `contentKey`. */
export type SentTimes = ReadonlyMap<string, number>;

export function lastSentTimes(sent: readonly ContactContent[]): SentTimes {
  const times = new Map<string, number>();
  for (const record of sent) {
    const key = contentKey(record.content_type, record.getContentId());
    // Keeps the latest time, whatever the order of the records. A date that gives no number
    // becomes 0, since NaN would stay through each later Math.max; the item still counts as sent.
    times.set(key, Math.max(times.get(key) ?? 0, timeOf(record.created ?? null) || 0));
  }
  return times;
}

/** The items that were sent last, filled up with the newest others. */
export function mostRecentlyShared(contents: readonly Content[], times: SentTimes, count: number): Content[] {
  const sent = contents.filter(content => times.has(content.key)).sort((a, b) => times.get(b.key)! - times.get(a.key)!);
  // The newest others are worked out just when the sent items do not fill the count.
  const others = sent.length < count ? newestFirst(contents.filter(content => !times.has(content.key))) : [];
  return [...sent, ...others].slice(0, count);
}

function newestFirst(contents: readonly Content[]): Content[] {
  return sortedBy(contents, { name: 'created', order: 'desc', type: 'date' });
}

/**
 * The rule behind each system folder. A name without a rule gives an empty folder, not the whole
 * library.
 */
function isInSystemFolder(content: Content, folderName: string): boolean {
  switch (folderName) {
    case ContentCategorySystemFolder.CorporateContent:
      return content.content_type === ContentType.PartnerContent;
    case ContentCategorySystemFolder.MyContent:
      return content.content_type === ContentType.UserContent;
    case ContentCategorySystemFolder.TeamContent:
      return isTeamContent(content);
    case ContentCategorySystemFolder.FavoriteContent:
      return content.isFavourite();
    case ContentCategorySystemFolder.RecommendedCarts:
      return isCart(content);
    default:
      return false;
  }
}

function withTotal(content: Content, totals: TotalsByKey): Content {
  const total_shares = totalsOf(totals, content.key)?.total_shares;
  // A total of 0 is treated like none: the item is passed on as it is, without a total_shares.
  return total_shares ? withChanges(content, { total_shares }) : content;
}

function isTeamContent(content: Content): boolean {
  return content.content_type === ContentType.TeamContent;
}

/**
 * A type guard, so that libraryList can read is_active after the check.
 */
export function isCart(content: Content): content is RecommendedCart {
  return content.content_type === ContentType.RecommendedCartContent;
}

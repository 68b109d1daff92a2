/*
 * Turns the content slices into the lists that screens show. Contents and recommended carts are
 * put together, narrowed to the user's country, freed of hidden items and then sorted. Folder
 * contents, categories, the most used items and the items still to be shared with the team start
 * from that sorted list. Lookups of a single item skip this path, so neither the country nor the
 * hidden flag narrows them.
 */
import { Injectable, inject } from '@angular/core';
import { Store, createSelector, defaultMemoize } from '@ngrx/store';
import { Observable, combineLatest, distinctUntilChanged, filter, map, withLatestFrom } from 'rxjs';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentFolder } from '../../classes/content/content-folder';
import { ContentID, contentKey } from '../../classes/content/content-link';
import { ContentMetrics, totalsOf } from '../../classes/content/content-metrics';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContentCategory, ContentCategorySystemFolder, ContentType } from '../../constants/content-types';
import * as lists from '../../services/content/content-lists';
import {
  getRecentContentIDS,
  selectAllContactContents,
  selectEntitiesContactContent,
} from '../selectors/contact-contents.selectors';
import { selectAllContentFolderItems } from '../selectors/content-folder-items.selectors';
import { selectAllContentFolders } from '../selectors/content-folders.selectors';
import { selectAllContentMetrics, selectEntitiesContentMetrics } from '../selectors/content-metrics.selectors';
import { getTeamContents, selectAllContents, selectEntitiesContent } from '../selectors/contents.selectors';
import { getContentActiveSort } from '../selectors/marlo.selectors';
import { selectAllRecommendedCarts } from '../selectors/recommended-carts.selectors';
import { getMarloUser } from '../selectors/user.selectors';

/**
 * The carts join before the country filter, so this filter and the ones after it treat them like
 * the other contents. The list is computed again only when the contents, the carts or the user
 * change.
 */
const getContentForCountry = createSelector(
  selectAllContents,
  selectAllRecommendedCarts,
  getMarloUser,
  (contents, carts, user) => lists.forUserCountry([...contents, ...carts], user),
);

const getNonHidden = createSelector(getContentForCountry, contents => contents.filter(content => !content.hidden));

const getOwnTeamContents = createSelector(getTeamContents, getMarloUser, (contents, user) =>
  contents.filter(content => content.isMyContent(user)),
);

/**
 * Computed once for each change of the shares, however many widgets ask for the most recently
 * shared items.
 */
const getLastSentTimes = createSelector(selectAllContactContents, lists.lastSentTimes);

/**
 * Stored system folders are left out, because getContentFolders puts its own set of them in front.
 */
const getUserFolders = createSelector(selectAllContentFolders, folders =>
  folders.filter(folder => !folder.isSystemFolder()),
);

/** The library as the user sees it: joined with folders, shares and what the user's country allows. */
@Injectable({ providedIn: 'root' })
export class ContentQuery {
  private readonly store = inject(Store);
  /** Many widgets follow the library at the same time; it is put in order once for all of them. */
  private readonly libraryList: typeof lists.libraryList = defaultMemoize(lists.libraryList).memoized;

  readonly selectContents$ = this.store.select(selectAllContents);
  readonly selectTeamContents$ = this.store.select(getTeamContents);
  readonly selectRecommendedCarts$ = this.store.select(selectAllRecommendedCarts);
  readonly selectContactContent$ = this.store.select(selectAllContactContents);
  readonly selectContentFolders$ = this.store.select(selectAllContentFolders);
  readonly selectContentFolderItems$ = this.store.select(selectAllContentFolderItems);
  readonly selectContentMetrics$ = this.store.select(selectAllContentMetrics);
  readonly contentMetrics$ = this.selectContentMetrics$;

  getContentForMarloUserCountry(): Observable<Content[]> {
    return this.store.select(getContentForCountry);
  }

  getNonHiddenContent(): Observable<Content[]> {
    return this.store.select(getNonHidden);
  }

  /** A share alone doesn't move the rows under the user's finger: the list is made anew when its items change. */
  getSortedNonHiddenContent(sortByFavourites = false): Observable<Content[]> {
    // Only the contents trigger an emission; recent shares, metrics and the chosen sort are read
    // at that moment. The store replays its current state to a new subscriber, so all three have a
    // value when the first contents arrive. The memoized list remembers just its last arguments
    // and hands the same array to all subscribers, so nobody may sort it in place. Favourites are
    // moved after that step, so both variants use the one remembered list.
    return this.getNonHiddenContent().pipe(
      withLatestFrom(
        this.store.select(getRecentContentIDS),
        this.store.select(selectEntitiesContentMetrics),
        this.store.select(getContentActiveSort),
      ),
      map(([contents, recentKeys, totals, sort]) => this.libraryList(contents, recentKeys, totals, sort)),
      map(contents => (sortByFavourites ? lists.favouritesFirst(contents) : contents)),
    );
  }

  /** The categories of the firm's items. */
  getContentCategories(): Observable<ContentCategory[]> {
    // The Set keeps the order of first appearance, so categories follow the sorted library: items
    // of the categories B, A, B give B, A. Items of other types, or without a category, add
    // nothing.
    return this.getSortedNonHiddenContent().pipe(
      map(contents => [
        ...new Set(
          contents.flatMap(({ content_type, category }) =>
            content_type === ContentType.PartnerContent && category ? category : [],
          ),
        ),
      ]),
    );
  }

  /** The system folders that the user has, then the user's own. */
  getContentFolders(): Observable<ContentFolder[]> {
    // Nothing is emitted before there is a user, since the system folders depend on the user's
    // features.
    return combineLatest([
      this.store.select(getMarloUser).pipe(filter(user => !!user)),
      this.getUserContentFolders(),
    ]).pipe(map(([user, folders]) => [...systemFolders(user), ...folders]));
  }

  getUserContentFolders(): Observable<ContentFolder[]> {
    return this.store.select(getUserFolders);
  }

  getFolderContent(folder: ContentFolder | null | undefined): Observable<Content[]> {
    return combineLatest([this.getSortedNonHiddenContent(), this.selectContentFolderItems$]).pipe(
      map(([library, folderItems]) => lists.folderContent(library, folderItems, folder)),
    );
  }

  /**
   * New metrics trigger a new ranking at once, although the sorted library itself waits for a
   * change of its contents.
   */
  getMostUsedContent(numResults = 2): Observable<Content[]> {
    return combineLatest([this.getSortedNonHiddenContent(), this.contentMetrics$]).pipe(
      map(([library, metrics]) => lists.mostUsed(library, metrics, numResults)),
    );
  }

  /**
   * The contents are a fixed array, and only new shares make the result emit again. A caller whose
   * list changes has to call this anew.
   */
  getMostRecentlySharedContent(contents: readonly Content[], numResults = 2): Observable<Content[]> {
    return this.store
      .select(getLastSentTimes)
      .pipe(map(times => lists.mostRecentlyShared(contents, times, numResults)));
  }

  /** The team items that the user shares, or shared once. */
  getMyTeamContent(): Observable<Content[]> {
    return this.store.select(getOwnTeamContents);
  }

  /** Own items that the team doesn't have yet. */
  getTeamSharableUserContent(): Observable<Content[]> {
    return combineLatest([this.getSortedNonHiddenContent(), this.getMyTeamContent()]).pipe(
      map(([library, teamContents]) => {
        // A team item points back to the user's item through user_content_id. With own items 3, 4
        // and 5 and a team item that points to 4, items 3 and 5 remain. The Set compares without
        // conversion, so the number 4 would not match the text "4".
        const shared = new Set(teamContents.map(content => content.user_content_id));
        return library.filter(({ content_type, id }) => content_type === ContentType.UserContent && !shared.has(id));
      }),
    );
  }

  /** What a contact was sent; a share that was only prepared doesn't count. */
  getContactContentsForContact(contactID: string): Observable<ContactContent[]> {
    // The filter makes a new array each time, so this emits on a change of any contact's shares,
    // even when the result holds the same records.
    return this.selectContactContent$.pipe(
      map(contents => contents.filter(({ contact_id, destination }) => contact_id === contactID && !!destination)),
    );
  }

  /** One item, also a hidden one. Give its kind where it is known: other kinds have items of the same number. */
  getContentByContentID(id: ContentID | null | undefined, contentType?: ContentType): Observable<Content | undefined> {
    // The keys depend on the arguments alone and are built once per call. Without a kind they are
    // tried in the order of keysOf, and the first item found wins, so an id that two kinds have in
    // common gives the one whose kind comes earlier.
    const keys = keysOf(id, contentType);
    return this.store.select(selectEntitiesContent).pipe(
      map(contents => keys.map(key => contents[key]).find(content => content)),
      distinctUntilChanged(),
    );
  }

  /**
   * Takes the id of the user's own item, not that of the team item; if several team items point to
   * it, the first is returned.
   */
  getTeamContentByUserContentID(userContentID: ContentID): Observable<Content | undefined> {
    return this.selectTeamContents$.pipe(
      map(contents => contents.find(content => content.user_content_id === userContentID)),
      distinctUntilChanged(),
    );
  }

  getContactContentByContactContentID(id: ContentID): Observable<ContactContent | undefined> {
    return this.store.select(selectEntitiesContactContent).pipe(
      map(contents => contents[id]),
      distinctUntilChanged(),
    );
  }

  getContentMetricsForContentByID(id: ContentID, contentType?: ContentType): Observable<ContentMetrics | undefined> {
    const keys = keysOf(id, contentType);
    // Without a kind, the first key that has totals wins, even if the caller meant an item of
    // another kind with the same id.
    return this.store.select(selectEntitiesContentMetrics).pipe(
      map(totals => keys.map(key => totalsOf(totals, key)).find(found => found)),
      distinctUntilChanged(),
    );
  }
}

/**
 * One key for a known kind, otherwise one for each value of ContentType, in the order of its
 * values.
 */
function keysOf(id: ContentID | null | undefined, contentType: ContentType | undefined): string[] {
  return (contentType ? [contentType] : Object.values(ContentType)).map(type => contentKey(type, id));
}

/**
 * Each folder keeps its number whether or not the optional ones are there: a user with recommended
 * carts but without team care gets 1, 2, 3 and 5.
 */
function systemFolders(user: MarloUser): ContentFolder[] {
  const folders = [
    { id: 1, name: ContentCategorySystemFolder.CorporateContent },
    { id: 2, name: ContentCategorySystemFolder.MyContent },
    { id: 3, name: ContentCategorySystemFolder.FavoriteContent },
    ...(user.has_team_care_feature ? [{ id: 4, name: ContentCategorySystemFolder.TeamContent }] : []),
    ...(user.getPartnerMLM().hasRecommendedCarts
      ? [{ id: 5, name: ContentCategorySystemFolder.RecommendedCarts }]
      : []),
  ];
  return folders.map(folder => new ContentFolder(folder));
}

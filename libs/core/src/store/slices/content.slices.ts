/*
 * Declares the slices for content, its folders and their items, the content linked to contacts,
 * and the metrics, all for the late slices. Each entry names the reducer that holds the state, the
 * class and adapter for its stored records, its effects, and the action that loads the latest. The
 * records are kept in separate slices, so each is loaded and stored by itself, and an entry added
 * here reaches the store through the list in `late-slices.ts`.
 */
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentFolder, ContentFolderItem } from '../../classes/content/content-folder';
import { ContentMetrics } from '../../classes/content/content-metrics';
import { LoadLatestContactContentsOrAll } from '../actions/contact-contents.actions';
import { LoadLatestContentFolderItemsOrAll } from '../actions/content-folder-items.actions';
import { LoadLatestContentFoldersOrAll } from '../actions/content-folders.actions';
import { LoadLatestContentMetrics } from '../actions/content-metrics.actions';
import { LoadAllContents, LoadLatestContentsOrAll } from '../actions/contents.actions';
import { ContactContentsEffect, ContactContentsVqEffect } from '../effects/contact-contents.effects';
import { ContentFolderItemsEffect, ContentFoldersEffect } from '../effects/content-folders.effects';
import { ContentMetricsEffect } from '../effects/content-metrics.effects';
import { ContentsEffect } from '../effects/contents.effects';
import { contactContentAdapter, contactContentsReducer } from '../reducers/contact-contents.reducer';
import { contentFolderItemsAdapter, contentFolderItemsReducer } from '../reducers/content-folder-items.reducer';
import { contentFoldersAdapter, contentFoldersReducer } from '../reducers/content-folders.reducer';
import { contentMetricsAdapter, contentMetricsReducer } from '../reducers/content-metrics.reducer';
import { contentAdapter, contentsReducer } from '../reducers/contents.reducer';
import { Slice, storedRecords } from './slice';

/**
 * Only `contents` has a `newFirm` load, and it asks for everything with `LoadAllContents`, where
 * `latest` may settle for what is new. The extra argument to `storedRecords` names a field beside
 * the records: `favourites` for the contents and `recentContentIDs` for the contact contents. A
 * field of that kind has to be named here to be part of the declaration. `contactContents` lists
 * two effects classes, and both belong to this one slice.
 */
export const contentSlices: readonly Slice[] = [
  {
    key: 'contents',
    reducer: contentsReducer,
    stored: storedRecords(Content, contentAdapter, 'favourites'),
    effects: [ContentsEffect],
    loads: { latest: () => [new LoadLatestContentsOrAll()], newFirm: () => [new LoadAllContents()] },
  },
  {
    key: 'contentFolders',
    reducer: contentFoldersReducer,
    stored: storedRecords(ContentFolder, contentFoldersAdapter),
    effects: [ContentFoldersEffect],
    loads: { latest: () => [new LoadLatestContentFoldersOrAll()] },
  },
  {
    key: 'contentFolderItems',
    reducer: contentFolderItemsReducer,
    stored: storedRecords(ContentFolderItem, contentFolderItemsAdapter),
    effects: [ContentFolderItemsEffect],
    loads: { latest: () => [new LoadLatestContentFolderItemsOrAll()] },
  },
  {
    key: 'contactContents',
    reducer: contactContentsReducer,
    stored: storedRecords(ContactContent, contactContentAdapter, 'recentContentIDs'),
    effects: [ContactContentsEffect, ContactContentsVqEffect],
    loads: { latest: () => [new LoadLatestContactContentsOrAll()] },
  },
  {
    key: 'contentMetrics',
    reducer: contentMetricsReducer,
    stored: storedRecords(ContentMetrics, contentMetricsAdapter),
    effects: [ContentMetricsEffect],
    loads: { latest: () => [new LoadLatestContentMetrics()] },
  },
];

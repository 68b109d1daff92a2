/*
 * Sets up an account's content folders and their items as two collections and serves both in the
 * same way. An item names its folder by `folder_id` and its content by one of three id fields,
 * depending on the library it comes from.
 */
import { Account, counter } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { CollectionRoutesOptions, addCollectionRoutes } from '../collection-routes.ts';
import type { Collection, Fields } from '../collection.ts';

const FOLDERS = ['Welcome pack', 'Skin care week', 'Workshops'];

/**
 * The folder ids follow the order of FOLDERS, counted from 1: `folder_id: 3` stands for
 * 'Workshops'. Reordering the names would put the items in other folders.
 */
const ITEMS: readonly Fields[] = [
  { folder_id: 1, partner_content_id: 15 },
  { folder_id: 1, partner_content_id: 1 },
  { folder_id: 1, user_content_id: 1 },
  { folder_id: 1, partner_content_id: 14 },
  { folder_id: 2, partner_content_id: 7 },
  { folder_id: 2, partner_content_id: 13 },
  { folder_id: 2, user_content_id: 8 },
  { folder_id: 3, user_content_id: 5 },
  { folder_id: 3, team_content_id: 5 },
];

const foldersOf = (account: Account): Collection =>
  account.collection(
    'content-folder',
    folders => FOLDERS.forEach(name => folders.add({ name, category_type: 'user' })),
    counter(),
  );

/**
 * With a counter of its own, adding an item does not use up a folder id.
 */
const folderItemsOf = (account: Account): Collection =>
  account.collection('content-folder-item', items => ITEMS.forEach(item => items.add(item)), counter());

/** Lists of folders and of their items come as `results`. */
const options: CollectionRoutesOptions = { answerList: results => ({ results }) };

/** The folders of the content library, and what lies in them. */
export function addRoutes(backEnd: BackEnd): void {
  addCollectionRoutes(backEnd, 'content-folder', foldersOf, options);
  addCollectionRoutes(backEnd, 'content-folder-item', folderItemsOf, options);
}

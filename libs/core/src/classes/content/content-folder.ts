import {
  ContentCategorySystemFolder,
  ContentCategoryType,
  ContentType,
  SEARCH_RESULTS_FOLDER,
} from '../../constants/content-types';
import { ContentID } from './content-link';
import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

const SYSTEM_FOLDER_NAMES: readonly string[] = [SEARCH_RESULTS_FOLDER, ...Object.values(ContentCategorySystemFolder)];

/** A folder of the content library, made by the user or built in. */
export class ContentFolder extends MarloBaseClass {
  id!: ContentID;
  name!: string;
  category_type!: ContentCategoryType;

  constructor(values: Values<ContentFolder> = {}) {
    super(values);
    this.name ??= '';
    this.category_type = this.isSystemFolder()
      ? ContentCategoryType.System
      : this.category_type || ContentCategoryType.User;
  }

  isSystemFolder(): boolean {
    return SYSTEM_FOLDER_NAMES.includes(this.name);
  }
}

type FolderItemIDField = 'user_content_id' | 'partner_content_id' | 'team_content_id' | 'recommended_cart_id';

/** The field by which a folder item refers to an item of each kind. */
export const FOLDER_ITEM_ID_FIELDS: Readonly<Partial<Record<ContentType, FolderItemIDField>>> = {
  [ContentType.UserContent]: 'user_content_id',
  [ContentType.PartnerContent]: 'partner_content_id',
  [ContentType.TeamContent]: 'team_content_id',
  [ContentType.RecommendedCartContent]: 'recommended_cart_id',
};

const FOLDER_ITEM_TYPES = Object.keys(FOLDER_ITEM_ID_FIELDS) as ContentType[];

/** Puts one item into one folder. */
export class ContentFolderItem extends MarloBaseClass {
  id!: ContentID;
  folder_id!: ContentID;
  user_content_id?: ContentID | null;
  partner_content_id?: ContentID | null;
  team_content_id?: ContentID | null;
  recommended_cart_id?: ContentID | null;
  content_type?: ContentType;

  constructor(values: Values<ContentFolderItem> = {}) {
    super(values);
    this.content_type = FOLDER_ITEM_TYPES.find(type => this.idOf(type)) ?? this.content_type;
  }

  getContentId(): ContentID | undefined {
    return this.idOf(this.content_type);
  }

  /** Whether it holds the item; without a kind, an item of any kind with this id. */
  refersTo(contentID: ContentID, contentType?: ContentType): boolean {
    const types = contentType ? [contentType] : FOLDER_ITEM_TYPES;
    return types.some(type => this.idOf(type) === contentID);
  }

  private idOf(type: ContentType | undefined): ContentID | undefined {
    const field = type && FOLDER_ITEM_ID_FIELDS[type];
    return (field && this[field]) || undefined;
  }
}

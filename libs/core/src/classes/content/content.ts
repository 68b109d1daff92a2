import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { ContentCategory, ContentType, CorporateTags } from '../../constants/content-types';
import { TaskType } from '../../constants/task-types';
import { ContentID, contentKey } from './content-link';
import { MarloBaseClass } from '../marlo-base-class';
import type { MarloUser } from '../user/marlo-user';
import { Values, recordsFrom } from '../record';
import { isVimeoLink, youtubeVideoID } from './video-links';

/** The kinds that the content viewer knows; it opens all others as the user's own items. */
const VIEWER_TYPES = [ContentType.PartnerContent, ContentType.TeamContent, ContentType.SharedCartContent];

/** One item of the content library. */
export class Content extends MarloBaseClass {
  /** Counts within the item's `content_type` only. */
  id!: ContentID;
  name!: string;
  text?: string;
  url?: string | null;
  image_url?: string | null;
  thumbnail_url?: string | null;
  file_url?: string | null;
  original_url?: string | null;
  category?: ContentCategory | '' | null;
  content_type?: ContentType;
  /** On a team item: the user's own item from which it was made. */
  user_content_id?: ContentID | null;
  partner_content_id?: ContentID | null;
  team_content_id?: ContentID | null;
  /** The user's favourite mark. */
  favourite_content_id?: ContentID | null;
  tags!: string[];
  /** A team item that its author no longer shares. */
  hidden!: boolean;
  owner_id?: ContentID | null;
  partner_mlm?: string;
  language?: string | null;
  countries?: string[] | null;
  is_global?: boolean;
  task_type?: TaskType | null;
  total_shares?: number;
  created?: string;
  modified?: string;
  /** What was picked on the phone and waits for its upload. */
  image?: unknown;
  file?: unknown;

  constructor(values: Values<Content> = {}) {
    super(values);
    this.name ??= '';
    this.tags ??= [];
    this.hidden ||= false;
  }

  static newArrayFromObjects(objects: readonly Values<Content>[]): Content[] {
    return recordsFrom(Content, objects);
  }

  /** Names the item among those of all kinds. */
  get key(): string {
    return contentKey(this.content_type, this.id);
  }

  getImageURL(): string {
    return this.image_url || this.thumbnail_url || (/\.(jpg|png)$/.test(this.url ?? '') && this.url) || '';
  }

  isCorporateFavorite(): boolean {
    return this.tags.includes(CorporateTags.Favorite);
  }

  isCorporateFeatured(): boolean {
    return this.tags.includes(CorporateTags.Featured);
  }

  isFavourite(): boolean {
    return !!this.favourite_content_id;
  }

  isYoutube(): boolean {
    return !!youtubeVideoID(this.url);
  }

  isVimeo(): boolean {
    return isVimeoLink(this.url);
  }

  isMyContent(user?: Pick<MarloUser, 'pk'> | null): boolean {
    return (
      this.content_type === ContentType.UserContent ||
      (this.content_type === ContentType.TeamContent && !!this.owner_id && String(this.owner_id) === String(user?.pk))
    );
  }

  isScript(): boolean {
    return this.isOfMedium('script', !this.image_url && !this.url && !this.file_url);
  }

  isLink(): boolean {
    return this.isOfMedium('link', !!this.url);
  }

  isImage(): boolean {
    return this.isOfMedium('image', !!this.image_url);
  }

  isVideo(): boolean {
    return this.isOfMedium('video', this.isYoutube() || this.isVimeo());
  }

  isPDF(): boolean {
    return this.isOfMedium('pdf', !!this.file_url);
  }

  /** Whether the item is shared as a page around it instead of by its plain address. */
  useContentViewer(): boolean {
    return (
      this.category === ContentCategory.PartnerImage ||
      (this.category === ContentCategory.PartnerVideo && this.partner_mlm === SORVANE_WHITELABEL.id)
    );
  }

  wrapUrlContentViewer(contentViewerHost: string): string {
    const type = VIEWER_TYPES.find(known => known === this.content_type) ?? ContentType.UserContent;
    const source = encodeURIComponent(this.url ?? '');
    return `https://${contentViewerHost}/view/content?source=${source}&content_id=${this.id}&content_type=${type}`;
  }

  /** Only recommended carts have one. */
  recommendedCartCountry(): string | undefined {
    return (this as { country?: string }).country;
  }

  analyticsData(): Record<string, unknown> {
    const { id, name, created, modified } = this;
    return { id, name, content_type: this.content_type || this.linkedContentType(), created, modified };
  }

  /** An item without a category is judged by its addresses. */
  private isOfMedium(medium: string, looksLikeIt: boolean): boolean {
    return this.category ? this.category.endsWith(`_${medium}`) : looksLikeIt;
  }

  private linkedContentType(): ContentType | undefined {
    return (
      (this.user_content_id && ContentType.UserContent) ||
      (this.partner_content_id && ContentType.PartnerContent) ||
      (this.team_content_id && ContentType.TeamContent) ||
      undefined
    );
  }
}

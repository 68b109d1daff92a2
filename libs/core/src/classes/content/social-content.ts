/*
 * Holds one post for a network together with its reference to a library item, which is resolved
 * through the id field that belongs to its content_type.
 */
import { ContentType, SocialContentPlatform } from '../../constants/content-types';
import { ContentID, ContentLink, linkedContentID } from './content-link';
import { Values, assignValues } from '../record';

/** An item shared on a network, with the text and the counted link to post there. */
export class SocialContent implements ContentLink {
  id!: ContentID;
  content_type?: ContentType;
  user_content_id?: ContentID | null;
  partner_content_id?: ContentID | null;
  shared_cart_content_id?: ContentID | null;
  team_content_id?: ContentID | null;
  url?: string;
  text?: string;
  platform?: SocialContentPlatform;
  created?: string;
  modified?: string;

  constructor(values: Values<SocialContent> = {}) {
    assignValues(this, values);
  }

  getContentId(): ContentID | undefined {
    return linkedContentID(this);
  }

  /**
   * The content_id follows content_type: with partner content it is partner_content_id, and
   * without a content_type it is undefined even if an id field is set.
   */
  analyticsData(): Record<string, unknown> {
    const { id, content_type, url, platform, created, modified } = this;
    return { id, content_type, content_id: this.getContentId(), url, platform, created, modified };
  }
}

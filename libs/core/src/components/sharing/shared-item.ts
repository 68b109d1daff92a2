import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentType } from '../../constants/content-types';

/** A cart goes out only as a shared cart, which has screens of its own. */
export function isSharableContent(content: Content): boolean {
  return content.content_type !== ContentType.RecommendedCartContent;
}

/** Asks for a share of the item; the REST client moves its id into the field of its kind. */
export function shareRequest({ id, content_type }: Content, contact_id: string): ContactContent {
  return new ContactContent({ id, content_type, contact_id });
}

import { ContentType } from '../../constants/content-types';

export type ContentID = number | string;

/** The fields by which records of other kinds refer to an item of the library; normally one of them is set. */
export interface ContentLink {
  content_type?: ContentType;
  user_content_id?: ContentID | null;
  partner_content_id?: ContentID | null;
  team_content_id?: ContentID | null;
  shared_cart_content_id?: ContentID | null;
}

type ContentIDField = Exclude<keyof ContentLink, 'content_type'>;

/** The field that holds the id of an item of this kind. */
export const CONTENT_ID_FIELDS: Readonly<Partial<Record<ContentType, ContentIDField>>> = {
  [ContentType.UserContent]: 'user_content_id',
  [ContentType.PartnerContent]: 'partner_content_id',
  [ContentType.TeamContent]: 'team_content_id',
  [ContentType.SharedCartContent]: 'shared_cart_content_id',
};

export function linkedContentID(link: ContentLink): ContentID | undefined {
  const field = link.content_type && CONTENT_ID_FIELDS[link.content_type];
  return (field && link[field]) ?? undefined;
}

/** Names one item among all kinds: the back end counts each kind by itself. */
export function contentKey(contentType: ContentType | undefined, id: ContentID | null | undefined): string {
  return `${contentType ?? ContentType.UserContent}:${id}`;
}

export function idIn(contentKey: string): string {
  return contentKey.slice(contentKey.indexOf(':') + 1);
}

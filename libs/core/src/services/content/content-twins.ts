import { Content } from '../../classes/content/content';
import { contentKey } from '../../classes/content/content-link';
import { Values, withChanges } from '../../classes/record';
import { ContentType } from '../../constants/content-types';
import { withPictureAddress } from './content-rules';

/** An own item and its copy in the team library are one item to the seller, so each of the records names the other. */
export function withTwins(contents: readonly Content[], pk: number | undefined): readonly Content[] {
  const twins = new Map<string, string>();
  for (const copy of contents) {
    if (copy.content_type === ContentType.TeamContent && copy.user_content_id && copy.isMyContent(pk ? { pk } : null)) {
      const source = contentKey(ContentType.UserContent, copy.user_content_id);
      twins.set(copy.key, source);
      twins.set(source, twins.get(source) ?? copy.key);
    }
  }
  const withTwin = (content: Content, twin_key = twins.get(content.key)): Content =>
    twin_key ? withChanges(content, { twin_key }) : content;
  return twins.size ? contents.map(content => withTwin(content)) : contents;
}

const TEXT_FIELDS = ['name', 'text', 'task_type', 'language'] as const;
const ATTACHMENT_FIELDS = ['category', 'url', 'thumbnail_url', 'image_url', 'file_url'] as const;

/** What the seller has put into the record that they see, and its twin lacks. */
export function missingInTwin(seen: Content, twin: Content): Values<Content> | undefined {
  const shown = withPictureAddress(seen);
  const hasSameAttachment = addressOf(shown) === addressOf(twin);
  const missing = [...TEXT_FIELDS, ...(hasSameAttachment ? [] : ATTACHMENT_FIELDS)].filter(
    field => (shown[field] ?? '') !== (twin[field] ?? ''),
  );
  return missing.length
    ? (Object.fromEntries(missing.map(field => [field, shown[field] ?? null])) as Values<Content>)
    : undefined;
}

function addressOf({ image_url, url, file_url }: Content): string {
  return image_url || url || file_url || '';
}

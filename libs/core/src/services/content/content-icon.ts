/*
 * Chooses an icon name by asking the item's own checks in a fixed order: the first that fits wins,
 * 'content-outline' stands in for no match, and a missing item gives an empty string.
 */
import { Content } from '../../classes/content/content';

/** The glyph of an item's medium, without "icon-". */
export function contentIcon(content: Content | null | undefined): string {
  if (!content) {
    return '';
  }
  const icons = {
    script: content.isScript(),
    chain: content.isLink(),
    video: content.isVideo(),
    image: content.isImage(),
    pdf: content.isPDF(),
  };
  return Object.entries(icons).find(([, fits]) => fits)?.[0] ?? 'content-outline';
}

/*
 * Pins down how library items, the records that point to them and recommended carts turn a few
 * given fields into answers. The cases build their own objects, so none relies on what another has
 * done. Tables cover the rules with many edge values, such as medium, video address and cart
 * validity; single tests cover the rest.
 */
import { ContentCategory, ContentCategoryType, ContentType, PlacementSide } from '../../constants/content-types';
import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { ContactContent } from '../contacts/contact-content';
import { Content } from './content';
import { ContentFolder, ContentFolderItem } from './content-folder';
import { Values } from '../record';
import { RecommendedCart, RecommendedCartOptions } from '../orders/recommended-cart';

describe('an item of the library', () => {
  // Asks an item all five medium questions and returns the names that get a yes. The result keeps
  // the order of the array here, so expected lists must follow it: Link before Video, Image before
  // PDF.
  const mediaOf = (values: Values<Content>) => {
    const content = new Content(values);
    return ['Script', 'Link', 'Image', 'Video', 'PDF'].filter(medium =>
      (content as unknown as Record<string, () => boolean>)[`is${medium}`](),
    );
  };

  // A category decides alone, so the PDF with a url is no Link. Without one, whether missing,
  // empty or null, each address counts by itself and an item can be of two media, or a Script if
  // it has no address.
  it.each<[Values<Content>, string[]]>([
    [{ category: ContentCategory.TeamPDF, url: 'https://aubrel.example/list.pdf' }, ['PDF']],
    [{ category: ContentCategory.PartnerImage }, ['Image']],
    [{}, ['Script']],
    [{ url: 'https://aubrel.example' }, ['Link']],
    [{ category: '', url: 'https://youtu.be/AubrelHerbs' }, ['Link', 'Video']],
    [{ category: null, url: 'vimeo.com/123?h=1' }, ['Link', 'Video']],
    [{ file_url: '/a.pdf', image_url: '/a.png' }, ['Image', 'PDF']],
  ])('%o is %o', (values, media) => expect(mediaOf(values)).toEqual(media));

  // An id needs 11 characters: "AubrelHerbs" has exactly 11, "tooShort" only 8. The pattern covers
  // the whole text, so words before the address or a blank after the id make it fail.
  it.each([
    ['https://www.youtube.com/watch?v=AubrelHerbs&t=3', true],
    ['youtube.com/watch?list=PL1&v=AubrelHerbs', true],
    ['http://youtube.com/embed/AubrelHerbs', true],
    ['https://youtu.be/tooShort', false],
    ['https://youtu.be/AubrelHerbs and more', false],
    ['see https://youtu.be/AubrelHerbs', false],
  ])('%s leads to a YouTube video: %s', (url, expected) => expect(new Content({ url }).isYoutube()).toBe(expected));

  it('shows a picture of its own, or the one that its address ends in', () => {
    expect(new Content({ thumbnail_url: '/t.svg', url: '/a.png' }).getImageURL()).toBe('/t.svg');
    expect(new Content({ url: '/a.png' }).getImageURL()).toBe('/a.png');
    // The ending is compared case-sensitively, so ".JPG" gives an empty string.
    expect(new Content({ url: '/a.JPG' }).getImageURL()).toBe('');
  });

  it('is shared through the viewer with its address encoded', () => {
    const content = new Content({ id: 42, url: 'a b&c', content_type: ContentType.RecommendedCartContent });
    // A recommended cart is not among the kinds that the viewer knows, so its type goes out as
    // user_content. Encoding turns "&" into %26; left plain, it would end the source parameter
    // early.
    expect(content.wrapUrlContentViewer('view.test')).toBe(
      'https://view.test/view/content?source=a%20b%26c&content_id=42&content_type=user_content',
    );
    // A partner video needs the viewer for one firm only; the same category with another firm
    // keeps its plain address.
    const video = { category: ContentCategory.PartnerVideo, partner_mlm: 'aubrel' };
    expect(new Content(video).useContentViewer()).toBe(false);
    expect(new Content({ ...video, partner_mlm: SORVANE_WHITELABEL.id }).useContentViewer()).toBe(true);
  });

  it('is the own one of its author, whether ids come as numbers or text', () => {
    const content = new Content({ content_type: ContentType.TeamContent, owner_id: '7' });
    expect(content.isMyContent({ pk: 7 })).toBe(true);
    expect(content.isMyContent({ pk: 8 })).toBe(false);
    // With neither owner nor user, both sides would become the text "undefined" and match; the
    // check for a set owner_id prevents that.
    expect(new Content({ content_type: ContentType.TeamContent }).isMyContent(undefined)).toBe(false);
  });
});

describe('what refers to an item', () => {
  it('knows its kind by the field that is set', () => {
    // The null field comes first to show that it does not count as set.
    const item = new ContentFolderItem({ user_content_id: null, team_content_id: 7 });
    expect([item.content_type, item.getContentId()]).toEqual([ContentType.TeamContent, 7]);
    expect([item.refersTo(7), item.refersTo(7, ContentType.PartnerContent)]).toEqual([true, false]);
  });

  it('gives the id of its own kind, and none for a cart', () => {
    const ids = { user_content_id: 1, partner_content_id: 2 };
    expect(new ContactContent({ ...ids, content_type: ContentType.PartnerContent }).getContentId()).toBe(2);
    // The cart kind has no id field of its own, so the ids of other kinds must not leak through.
    expect(new ContactContent({ ...ids, content_type: ContentType.RecommendedCartContent }).getContentId()).toBe(
      undefined,
    );
  });

  it('is a system folder by its exact name, whatever type it is given', () => {
    const category_type = ContentCategoryType.Subcategory;
    // The reserved name wins over the given type; with a capital S it is an ordinary name and the
    // given type stays.
    expect(new ContentFolder({ name: 'search_results', category_type }).category_type).toBe('system');
    expect(new ContentFolder({ name: 'Search_results', category_type }).category_type).toBe('subcategory');
    expect(new ContentFolder({ name: 'Welcome' }).category_type).toBe('user');
  });
});

describe('a recommended cart', () => {
  it('previews as an order without its subscriptions', () => {
    const line = { name: 'Balm', quantity: 4, line_item_total: 50, bv: 10 };
    const order = new RecommendedCart({
      estimated_total: 70,
      estimated_total_currency: 'EUR',
      estimated_bv: 14,
      products: [line, { ...line, is_autoship: true }, { ...line, quantity: 0 }],
    }).toPartnerOrder();
    expect(order).toMatchObject({ total: 70, total_currency: 'EUR', partner_data: { partner: { bv: 14 } } });
    // Each total is the price of one piece: 50 / 4 = 12.5. The autoship line is dropped, and a
    // quantity of 0 leaves the line total of 50 undivided.
    expect(order.partnerproductorders?.map(({ total }) => total)).toEqual([12.5, 50]);
  });

  it.each([
    [{}, true],
    [{ frequency: 6 }, false],
    [{ frequency: 90 }, true],
    [{ frequency: 91 }, false],
    [{ placementSide: '' as const }, false],
    [{ placementSide: PlacementSide.M, placementSponsorId: '7' }, true],
    [{ enrollingSponsorId: undefined }, false],
  ])('can be shared with %o: %s', (values, expected) => {
    // Each case changes the valid default in one respect. An explicit undefined also overwrites
    // its default in the spread, which is how the missing sponsor is tested.
    expect(new RecommendedCartOptions({ ...RecommendedCartOptions.default, ...values }).isValid()).toBe(expected);
  });
});

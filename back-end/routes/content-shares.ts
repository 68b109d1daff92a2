/*
 * Stores what a user sends to contacts or shares elsewhere, and composes the text and link that go
 * with it. A share names its content by an id field; that content, or the shared cart, is looked
 * up and its text and link are written into the share before it is stored. The collection for
 * contacts starts with sample shares and one for each shared cart. The statistics join both
 * collections and count them by content and platform.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection, Fields, Id } from '../collection.ts';
import { sharedCartsOf } from '../data/carts.ts';
import { Random, daysFromNow } from '../data/random.ts';
import { firmContentOf, ownContentOf, teamContentOf } from './content.ts';

/**
 * If a share has several of these set, the first in this order decides which content it counts
 * for.
 */
const ID_FIELDS = ['user_content_id', 'partner_content_id', 'team_content_id', 'shared_cart_content_id'];
/**
 * 'sms' stands here twice to make it a likelier pick.
 */
const DESTINATIONS = ['sms', 'sms', 'email_mobile', 'whatsapp_ios', 'messenger_mobile', 'copy_mobile'];
const CHANNELS = ['messenger', 'instagram', 'whatsapp', 'linkedin', 'kakaotalk', 'wechat', 'sms', 'email'];

const socialSharesOf = (account: Account): Collection => account.collection('shared-content');

/** What was sent to contacts and shared elsewhere, with the text and the counted link that go out. */
export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;

  // The three libraries number their items separately, so an id means something only with its
  // field. Each field is therefore paired with its collection, and the first one set is used.
  // Without any, the result is undefined.
  const contentOf = (account: Account, share: Fields): Fields | undefined => {
    const sources: [string, Collection][] = [
      ['user_content_id', ownContentOf(account)],
      ['partner_content_id', firmContentOf(backEnd, String(account.user['partner_mlm']))],
      ['team_content_id', teamContentOf(account)],
    ];
    const source = sources.find(([field]) => share[field]);
    return source?.[1].get(share[source[0]] as Id);
  };

  /** The message with its link; a script goes without one. */
  const composed = (account: Account, share: Fields, greeting = ''): Fields => {
    // Without a cart id this looks for 'undefined', finds no cart, and the content is looked up
    // instead.
    const cart = sharedCartsOf(account).get(String(share['shared_cart_content_id']));
    const content: Fields | undefined = cart ? { url: `https://${cart['marlo_cart_url']}` } : contentOf(account, share);
    const hasLink = !!(content?.['url'] || content?.['image_url'] || content?.['file_url']);
    // Seeded by the clock, unlike the sample data, so later shares of the same content get other
    // links.
    const url = hasLink ? `https://see.marlo.example/${new Random(Date.now()).id().slice(0, 8)}` : '';
    // Empty parts are dropped before joining, so a missing greeting or link leaves no blank lines.
    // The result replaces a text sent with the share.
    const text = [greeting, content?.['text'], url].filter(Boolean).join('\n\n');
    return { ...share, text, url };
  };

  const contactContentsOf = (account: Account): Collection =>
    account.collection('contact-content', shares => {
      const random = new Random(account.settings.pk + 40);
      for (const contact of account.contacts.list().slice(0, 40)) {
        const isOwn = random.chance(0.4);
        // The user's own items are drawn up to 8, the firm's up to 20. An id without an item would
        // give an empty text and link.
        const id = random.between(1, isOwn ? 8 : 20);
        const share = isOwn
          ? { content_type: 'user_content', user_content_id: id }
          : { content_type: 'partner_content', partner_content_id: id };
        shares.add({
          ...composed(account, share),
          id: random.id(),
          contact_id: contact.id,
          destination: random.pick(DESTINATIONS),
          num_clicks: random.between(0, 3),
          created: daysFromNow(-random.between(1, 120)),
        });
      }
      for (const { id, contact_id, created } of sharedCartsOf(account).list()) {
        const share = { content_type: 'shared_cart_content', shared_cart_content_id: id, destination: 'sms' };
        // The date and contact are the cart's own, so the share agrees with the cart it stands
        // for.
        shares.add({ ...composed(account, share), id: random.id(), contact_id, num_clicks: 1, created });
      }
    });

  addCollectionRoutes(backEnd, 'contact-content', contactContentsOf, {
    // what the app sends as `id` is the item's
    newRecord: (account, { id: _id, ...share }) => {
      const contact = account.contacts.get(String(share['contact_id']));
      // A contact named ' Ann ' gives 'Hi Ann,'. An unknown contact gives no greeting.
      const greeting = contact ? `Hi ${String(contact['first_name']).trim()},` : '';
      // The zero comes first, so a click count sent with the share replaces it.
      return { num_clicks: 0, ...composed(account, share, greeting) };
    },
  });

  app.post<{ Body: Fields }>('/api/v1/:user_pk/shared-content', async ({ account, body }) =>
    socialSharesOf(account).add(composed(account, body)),
  );

  app.get('/api/v1/:user_pk/categorized-content-shares', async ({ account }) => {
    // Contact shares without a destination are left out of the statistics.
    const sent = contactContentsOf(account)
      .list()
      .filter(share => share['destination']);
    return countShares([...sent, ...socialSharesOf(account).list()]);
  });
}

/**
 * The counts by platform add up to the two totals. A platform without shares has no entry.
 */
interface Totals {
  content_id: Id;
  content_type: string;
  total_shares: number;
  total_clicks: number;
  shares_by_platform: Record<string, number>;
  clicks_by_platform: Record<string, number>;
}

/**
 * Goes through the shares once and adds each to the totals of its content, which come back in the
 * order of first appearance. A share without a content id is skipped.
 */
function countShares(shares: readonly Fields[]): Totals[] {
  const totals = new Map<string, Totals>();
  for (const share of shares) {
    const field = ID_FIELDS.find(field => share[field]);
    if (!field) {
      continue;
    }
    // The field is part of the key, since a user item 3 and a team item 3 are different content.
    const key = `${field} ${share[field]}`;
    const total = totals.get(key) ?? {
      content_id: share[field] as Id,
      content_type: field.replace(/_id$/, ''),
      total_shares: 0,
      total_clicks: 0,
      shares_by_platform: {},
      clicks_by_platform: {},
    };
    // 'whatsapp_ios' becomes 'whatsapp', while 'copy_mobile' becomes 'copy', which is not a listed
    // channel and counts as 'other'. Without a destination the platform field is used.
    const channel = String(share['destination'] ?? share['platform']).split('_')[0];
    const platform = CHANNELS.includes(channel) ? channel : 'other';
    const clicks = Number(share['num_clicks'] ?? 0);
    total.total_shares++;
    total.total_clicks += clicks;
    total.shares_by_platform[platform] = (total.shares_by_platform[platform] ?? 0) + 1;
    total.clicks_by_platform[platform] = (total.clicks_by_platform[platform] ?? 0) + clicks;
    // Needed for a new key; for a known one it puts the same object back.
    totals.set(key, total);
  }
  return [...totals.values()];
}

/*
 * Gives the accounts sample product tags, campaigns and campaign tasks, then serves campaigns, the
 * tasks made for them, and the templates and tags a firm offers. A campaign posted with automatic
 * tasks is stored first; its filters are then run over the account's contacts, and each match gets
 * a task. The sample campaigns pick their members by contact type instead, but build their tasks
 * with the same helper. Campaigns and tasks belong to an account, templates to a firm.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import type { Fields, Stored } from '../collection.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import { CITIES } from '../data/people.ts';
import { Random, daysFromNow } from '../data/random.ts';

/**
 * Both handed out to sample customers and served as the list of product tags, so a campaign filter
 * built from that list can match them.
 */
const PRODUCT_TAGS = ['Daily Glow Serum', 'Morning Greens', 'Night Repair Cream', 'Travel Set'];

/** Lists that a seller has set up: for whom, until when, and how many of them are still to be contacted. */
const CAMPAIGNS = [
  { name: 'Summer travel sets', contact_type: 'customer', daysLeft: 12, open: 4, done: 2 },
  { name: 'Coffee with new leads', contact_type: 'prospect', daysLeft: 5, open: 0, done: 3 },
];

/** Whom the seller has marked for them. */
const SUMMER = 'summer';

/**
 * Starting records for a firm's templates, added through the fill callback of its collection.
 */
const TEMPLATES = [
  { name: 'New season launch', state: 'published', contact_types_include: ['customer', 'downline'] },
  { name: 'Win back quiet customers', state: 'draft', contact_types_include: ['customer'] },
];

/** The user's campaigns with their tasks, and what a firm offers for them. */
export function addRoutes(backEnd: BackEnd): void {
  const { app, accounts, firm } = backEnd;
  accounts.forEach(addProductTags);
  accounts.forEach(addCampaigns);
  addCollectionRoutes(backEnd, 'campaigns', campaignsOf);

  app.post<{ Body: Fields }>('/api/v1/:user_pk/campaigns-auto-tasks', async ({ account, body }) => {
    // The campaign has to be stored before the tasks are built, because each task carries the id
    // of the stored record.
    const campaign = campaignsOf(account).add(body);
    // With no match the campaign still exists, and the answer has an empty task list.
    const members = account.contacts.list().filter(contact => takes(campaign, contact));
    return { campaign, tasks: members.map(contact => account.tasks.add(reachOut(campaign, contact))) };
  });

  const templatesOf = (id: string) =>
    firm(id).collection('campaign-templates', templates => TEMPLATES.forEach(template => templates.add(template)));
  const base = '/api/v1/:partner_mlm/campaign-template';
  interface Firm {
    Params: { partner_mlm: string; id: string };
    Body: Fields;
  }

  app.get<Firm>(base, async ({ params }) => templatesOf(params.partner_mlm).list());
  app.post<Firm>(base, async ({ params, body }) => templatesOf(params.partner_mlm).add(body));
  app.get<Firm>(
    `${base}/:id`,
    async ({ params }, reply) =>
      templatesOf(params.partner_mlm).get(params.id) ?? reply.code(404).send({ detail: 'Not found.' }),
  );
  app.put<Firm>(
    `${base}/:id`,
    async ({ params, body }, reply) =>
      templatesOf(params.partner_mlm).change(params.id, body) ?? reply.code(404).send({ detail: 'Not found.' }),
  );
  app.delete<Firm>(`${base}/:id`, async ({ params }, reply) => {
    // The result of the removal is not read: the answer is 204, where reading or changing an
    // unknown id gives 404.
    templatesOf(params.partner_mlm).remove(params.id);
    return reply.code(204).send();
  });

  // Cities and regions go out as one flat list, so a region with two cities appears twice. The
  // place filter does not need to know which kind a tag is.
  app.get('/api/v1/:partner_mlm/campaign-tags/geo', async () => CITIES.flatMap(({ city, region }) => [city, region]));
  app.get('/api/v1/:partner_mlm/campaign-tags/partner-product', async () => PRODUCT_TAGS);
}

/**
 * Sample data, collection routes and the task route all come through here and so share one
 * collection.
 */
function campaignsOf(account: Account) {
  return account.collection('campaigns');
}

/** One firm's back office marks what its customers have bought. */
function addProductTags({ user, contacts }: Account): void {
  if (user['partner_mlm'] === 'pellun') {
    // Tags go round in turn: with four of them, the customers at index 0 and 4 both get the first.
    const customers = contacts.list().filter(contact => contact['contact_type'] === 'customer');
    customers.forEach(({ id }, index) =>
      contacts.change(id, { system_tags: [PRODUCT_TAGS[index % PRODUCT_TAGS.length]] }),
    );
  }
}

function addCampaigns(account: Account): void {
  const random = new Random(account.settings.pk + 500);
  for (const { name, contact_type, daysLeft, open, done } of CAMPAIGNS) {
    // Matching by the ending also takes longer type names that end in the same word. At most open
    // + done contacts are used, so 4 + 2 = 6 for the first campaign.
    const members = account.contacts
      .list()
      .filter(contact => String(contact['contact_type']).endsWith(contact_type))
      .slice(0, open + done);
    // An account without such contacts gets no campaign. The code below also reads the first
    // member, which must exist.
    if (!members.length) {
      continue;
    }
    // The contact type is copied from the first member, since the entry in CAMPAIGNS may be just
    // the ending of it.
    const campaign = campaignsOf(account).add({
      id: random.id(),
      name,
      date_expired: daysFromNow(daysLeft, 0),
      contact_types_include: [members[0]['contact_type']],
      contact_account_status_include: ['active', 'inactive'],
      tags_include: [SUMMER],
      created: daysFromNow(-2),
    });
    members.forEach((contact, index) => {
      // With open 4 and done 2, the members at index 0 to 3 stay open, and 4 and 5 are completed.
      // If there are no more members than `open`, none is completed.
      const completed = index >= open;
      // The old tags are repeated in the new list to keep them. `tags` must already be an array,
      // as spreading undefined here would throw.
      account.contacts.change(contact.id, { tags: [...(contact['tags'] as string[]), SUMMER] });
      // The fields after the spread replace those from reachOut: the task was assigned yesterday,
      // not now. For an open task the last spread is of `false`, which adds nothing, so
      // `completed` stays false.
      account.tasks.add({
        id: random.id(),
        ...reachOut(campaign, contact),
        date_assigned: daysFromNow(-1),
        ...(completed && { completed, date_completed: daysFromNow(-1, 15) }),
      });
    });
  }
}

/** Whether the contact passes the campaign's filters. */
function takes(campaign: Stored, contact: Stored): boolean {
  // A filter that the campaign does not have counts as an empty one.
  const filter = (name: string) => (campaign[name] ?? []) as unknown[];
  // True if a value of the contact is in the filter. flatMap lets a field hold one value, such as
  // a city, or a list, such as tags. An empty filter matches nothing, so an empty exclude list
  // shuts nobody out.
  const has = (name: string, ...fields: string[]) =>
    fields.flatMap(field => contact[field]).some(value => filter(name).includes(value));
  // An include filter that is empty lets everyone pass. Of several names, all must be empty.
  const isOpen = (...names: string[]) => names.every(name => !filter(name).length);
  // Product tags and the user's own tags are alternatives: a match in either is enough, both to
  // include and to exclude.
  const hasTag = (side: string) => has(`partner_products_tags_${side}`, 'system_tags') || has(`tags_${side}`, 'tags');
  const hasPlace = (side: string) => has(`geo_tags_${side}`, 'city', 'region', 'country');

  // Prospects are judged by their prospect status, everyone else by account status. There a
  // missing, empty or 'unknown' status passes whatever the filter says.
  const hasStatus =
    contact['contact_type'] === 'prospect'
      ? isOpen('prospect_status_include') || has('prospect_status_include', 'prospect_status')
      : isOpen('contact_account_status_include') ||
        has('contact_account_status_include', 'account_status') ||
        (contact['account_status'] || 'unknown') === 'unknown';
  // The type filter has no open form: without contact types a campaign takes nobody. Exclusion
  // wins, so a contact with both an included and an excluded tag is left out.
  return (
    has('contact_types_include', 'contact_type') &&
    hasStatus &&
    (isOpen('partner_products_tags_include', 'tags_include') || hasTag('include')) &&
    (isOpen('geo_tags_include') || hasPlace('include')) &&
    !hasTag('exclude') &&
    !hasPlace('exclude') &&
    !contact['do_not_contact']
  );
}

/**
 * Builds the fields of an open task without storing it; the callers add it to the account's tasks.
 */
function reachOut(campaign: Stored, contact: Stored): Fields {
  return {
    task_type: 'campaign_reach_out',
    campaign_id: campaign.id,
    contact_id: contact.id,
    date_assigned: new Date().toISOString(),
    date_expired: campaign['date_expired'],
    completed: false,
    skipped: false,
  };
}

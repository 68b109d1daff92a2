/*
 * Derives the people that reports show from the account's contacts and makes up those who are not
 * among them, such as former members and recognition profiles. Contacts are placed under a sponsor
 * with a level, and the other reports build on that placing. Made-up rows draw from seeded random
 * numbers, so the order of the draws matters: one added or moved changes the values that follow.
 * Dates are counted from today and move along with it.
 */
import type { Account } from '../../accounts.ts';
import type { Fields } from '../../collection.ts';
import { periodOf } from '../../report-routes.ts';
import { CITIES, FIRST_NAMES, LAST_NAMES } from '../people.ts';
import { PRODUCTS } from '../products.ts';
import { Random, daysFromNow } from '../random.ts';

/** A contact as the back office's reports show one. */
export type Person = Fields & { id: string; level: number; sponsor_id?: string };

/** The firm's members, whom its partner users see. */
const FIRM_MEMBERS = 1240;

export const fullName = (person: Fields): string => `${person['first_name']} ${person['last_name']}`;

/** The account's team and customers, each under a sponsor: the user, or a member one level up. */
export function peopleOf(account: Account): { team: Person[]; customers: Person[] } {
  const ofType = (type: string) => account.contacts.list().filter(({ contact_type }) => contact_type === type);
  const members = ofType('downline');
  // The user, passed as undefined, is level 0; a contact without a level counts as 1.
  const levelOf = (contact?: Fields) => (contact ? Number(contact['level'] ?? 1) : 0);
  // Fields before the spread are defaults that the contact's own values replace, while those after
  // it win. The house number comes from the id's first two hex digits: `1f` gives 32, and an id
  // that does not start with a hex digit gives 1.
  const place = (contact: Fields, level: number, sponsor?: Fields): Person => ({
    address1: `${(Number.parseInt(String(contact['id']).slice(0, 2), 16) || 0) + 1} Main Street`,
    ...contact,
    id: String(contact['id']),
    account_id: contact['partner_system_id'],
    level,
    sponsor_id: sponsor?.['id'] as string | undefined,
    partner_data: { ...sponsoredBy(sponsor ?? account.user), ...(contact['partner_data'] as Fields) },
  });
  const enrollerOf = (contact: Fields) => account.contacts.get(String(contact['enroller_contact_id']));

  return {
    team: members.map((member, index) => {
      // Without a known enroller, the nearest earlier member one level up is the sponsor. With
      // levels 1, 2, 1, 2 the last goes under the third, so the order of the contacts matters. If
      // nobody fits, it is the user.
      const above = members.slice(0, index).findLast(other => levelOf(other) === levelOf(member) - 1);
      return place(member, levelOf(member), enrollerOf(member) ?? above);
    }),
    customers: ofType('customer').map((customer, index) => {
      // Without a known enroller, customers 1, 5, 9 and so on are spread over the team and the
      // rest belong to the user. With an empty team the index is NaN, which finds nobody, so the
      // user is the sponsor here too.
      const sponsor = enrollerOf(customer) ?? (index % 4 === 1 ? members[index % members.length] : undefined);
      return place(customer, levelOf(sponsor) + 1, sponsor);
    }),
  };
}

function sponsoredBy(sponsor: Fields): Fields {
  return Object.fromEntries(
    ['sponsor', 'enroller'].flatMap(role => [
      [`${role}_name`, fullName(sponsor)],
      [`${role}_first_name`, sponsor['first_name']],
      [`${role}_last_name`, sponsor['last_name']],
    ]),
  );
}

/** Somebody whom the back office knows, but who is none of the user's contacts. */
export function stranger(random: Random): Fields {
  return {
    first_name: random.pick(FIRST_NAMES),
    last_name: random.pick(LAST_NAMES),
    ...random.pick(CITIES),
    country: random.chance(0.85) ? 'United States' : 'Puerto Rico',
  };
}

/** People who have left, one for every five contacts. */
function leavers(account: Account, seed: number, rowOf: (person: Fields, daysAgo: number, random: Random) => Fields) {
  // Each list adds its own number to the seed, so that two lists of one account do not show the
  // same people.
  const random = new Random(account.settings.pk + seed);
  // Rounded up: 11 contacts give 3 leavers, and none give none.
  return Array.from({ length: Math.ceil(account.contacts.size / 5) }, () => {
    const daysAgo = random.between(1, 420);
    // Enrolment lies at least 90 days before the leaving: 100 days ago and a draw of 200 make it
    // 300 days ago.
    const person = { ...stranger(random), enrollment_date: daysFromNow(-daysAgo - random.between(90, 700)) };
    return rowOf(person, daysAgo, random);
  });
}

export function formerConsultants(account: Account): Fields[] {
  // The user stands first at level 0, so there is somebody to pick even without a team, and the
  // user's own leavers come out at level 1.
  const sponsors = [{ ...account.user, level: 0 }, ...peopleOf(account).team];
  return leavers(account, 810, (person, daysAgo, random) => {
    const sponsor = random.pick(sponsors);
    const attrition_date = daysFromNow(-daysAgo);
    const contact = { ...person, level: sponsor.level + 1, partner_data: sponsoredBy(sponsor) };
    return { contact, attrition_date, period: periodOf(attrition_date) };
  });
}

export function formerCustomers(account: Account): Fields[] {
  // The prior date lies at most 60 days before the cancellation, and so still after the enrolment.
  return leavers(account, 820, (person, daysAgo, random) => ({
    ...person,
    cancellation_date: daysFromNow(-daysAgo),
    prior_pc_perks_date: random.chance(0.8) ? daysFromNow(-daysAgo - random.between(5, 60)) : null,
    prior_qv: random.between(30, 190),
  }));
}

/** Every third customer or prospect has started the tool; most have come to its end. */
export function solutionToolResults(account: Account): Fields[] {
  const random = new Random(account.settings.pk + 830);
  // The index counts all contacts, team members included: of numbers 0, 3, 6 and so on, those of
  // another type are dropped, not replaced by the next.
  return account.contacts
    .list()
    .filter(({ contact_type }, index) => index % 3 === 0 && ['customer', 'prospect'].includes(String(contact_type)))
    .map(({ id, first_name, last_name }) => {
      const day = -random.between(1, 120);
      const isCompleted = random.chance(0.8);
      // Stopping 4 short of the end leaves room for the longest slice.
      const first = random.between(0, PRODUCTS.length - 4);
      const products = isCompleted ? PRODUCTS.slice(first, first + random.between(2, 4)) : [];
      return {
        id: random.id(),
        contact: { id, first_name, last_name },
        date_started: daysFromNow(day),
        date_completed: isCompleted ? daysFromNow(day, 10) : null,
        product_recommendations: products.map(({ name }) => ({ name })),
      };
    });
}

/** Only the firm's partner users see these. */
export function recognitionProfiles(account: Account): Fields[] {
  // The seed does not depend on the account, so all partner users see the same members.
  const random = new Random(840);
  return Array.from({ length: account.user['is_partner_user'] ? FIRM_MEMBERS : 0 }, (_, index) => {
    const member = stranger(random);
    const recognition_opt_in = random.chance(0.7);
    // Without the opt-in each share is false and no number is drawn for it.
    const shares = ['name', 'image', 'city', 'state', 'country'].map(detail => [
      `recognition_share_${detail}`,
      recognition_opt_in && random.chance(0.7),
    ]);
    return {
      ...member,
      cid: 20_000 + index,
      recognition_name: fullName(member),
      picture_absolute_url: random.chance(0.4) ? `/media/faces/${index % 12}.svg` : '',
      recognition_opt_in,
      ...Object.fromEntries(shares),
      reward_gender: random.pick(['f', 'f', 'm', 'n', '']),
      reward_language: random.pick(['en', 'en', 'es', 'jp', '']),
    };
  });
}

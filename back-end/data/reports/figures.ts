/*
 * Turns the orders of the order reports into monthly volumes, ranks and titles for the team's
 * members, for the user and for the team as a whole. Orders are summed by person and month first.
 * Member rows are then built from the oldest month on and, within a month, from the deepest level
 * up, because a title rests on the recruits' rows of the same month and on the member's own row of
 * the month before. The user's figures and the team's totals both draw on these member rows.
 */
import type { Account } from '../../accounts.ts';
import type { Fields } from '../../collection.ts';
import { periodOf } from '../../report-routes.ts';
import {
  MONTHS,
  OrderRow,
  bringsVolume,
  dayInMonth,
  downlineOrders,
  enrolledRetailOrders,
  personalOrders,
  personalRetailOrders,
  psqvOrders,
} from './orders.ts';
import { Person, peopleOf } from './people.ts';

// Volumes and titles of each month, worked out from the orders that the order reports list.

/** What each title asks for, lowest first. */
const TITLES = [
  { title: 'C*', sv: 0, psqv: 0, ec_legs: 0 },
  { title: 'C', sv: 100, psqv: 0, ec_legs: 0 },
  { title: 'EC', sv: 100, psqv: 600, ec_legs: 0 },
  { title: 'LI EC', sv: 100, psqv: 600, ec_legs: 1 },
  { title: 'LII EC', sv: 100, psqv: 600, ec_legs: 2 },
  { title: 'LIII EC', sv: 100, psqv: 600, ec_legs: 4 },
];
/**
 * An index into the titles above, as each rank is; a title inserted below EC has to raise it.
 */
const EC_RANK = 2;

export type Outlook = 'have_advanced' | 'making_progress' | 'may_not_advance';

type Volumes = { sv: number; psqv: number };
export type Figures = Fields & Volumes & { period: number; rank: number; l1_l2_volume: number; l1_l6_volume: number };
export type MemberFigures = Figures & { contact: Person; outlook: Outlook };

export const sum = <T>(items: readonly T[], valueOf: (item: T) => number): number =>
  items.reduce((total, item) => total + valueOf(item), 0);

/** Oldest first, since a month's titles depend on those before. */
export const periods = (): number[] => MONTHS.map(back => periodOf(dayInMonth(back))).reverse();

/** A row for each member of the team and each month. */
export function teamFigures(account: Account): MemberFigures[] {
  const { team, customers } = peopleOf(account);
  const orders = downlineOrders(account);
  const own = volumeBy(orders, ({ contact }) => contact?.id);
  // Keyed by the sponsor of whoever ordered. Orders of the user's own people fall under an
  // undefined id, which no member asks for.
  const ofFirstLevel = volumeBy(orders, ({ contact }) => contact?.sponsor_id);
  const inShop = volumeBy(enrolledRetailOrders(account), ({ sponsor }) => sponsor?.id);
  const recruitsOf = bySponsor(team);
  const customersOf = bySponsor(customers);
  // A sponsor's row reads those of the recruits, so the recruits have to come first.
  const deepestFirst = team.toSorted((a, b) => b.level - a.level);
  const latest = new Map<string, MemberFigures>();

  return periods().flatMap(period =>
    deepestFirst.map(contact => {
      const { id } = contact;
      const sv = own(id, period) + inShop(id, period);
      // Deeper levels are done by now, so these are rows of this same month.
      const recruits = recruitsOf(id).flatMap(recruit => latest.get(recruit.id) ?? []);
      // Read before the new row replaces it, this is still last month's row, and undefined in the
      // oldest month.
      const before = latest.get(id);
      const figures = figuresOf(period, { sv, psqv: sv + ofFirstLevel(id, period) }, recruits, before);
      const row = {
        ...figures,
        ...countsOf(period, recruitsOf(id), customersOf(id)),
        contact,
        level: contact.level,
        enrollment_date: contact['enrollment_date'] ?? null,
        outlook: outlookOf(figures, before),
      };
      latest.set(id, row);
      return row;
    }),
  );
}

/** A row for each of the user's own months. */
export function personalFigures(account: Account): Figures[] {
  const { team, customers } = peopleOf(account);
  const sv = volumeBy([...personalOrders(account), ...personalRetailOrders(account)], () => '');
  const psqv = volumeBy(psqvOrders(account), () => '');
  // Members without a sponsor's id stand directly under the user and count as the user's recruits.
  const firstLevel = teamFigures(account).filter(({ contact }) => !contact.sponsor_id);
  let before: Figures | undefined;
  // The callback hands each month's figures on to the next through `before`, so the months have to
  // run oldest first. An account without contacts gets no rows.
  return (account.contacts.size ? periods() : []).map(period => {
    const recruits = firstLevel.filter(row => row.period === period);
    before = figuresOf(period, { sv: sv('', period), psqv: psqv('', period) }, recruits, before);
    return { ...before, ...countsOf(period, bySponsor(team)(undefined), bySponsor(customers)(undefined)) };
  });
}

/** The whole team's totals of each month. */
export function teamTotals(account: Account) {
  const figures = teamFigures(account);
  return (figures.length ? periods() : []).map(period => {
    const rows = figures.filter(row => row.period === period);
    // Counts members down to the given level; Infinity takes in the whole team.
    const svUpTo = (level: number) => sum(rows, ({ contact, sv }) => (contact.level <= level ? sv : 0));
    return {
      period,
      total_sv: svUpTo(Infinity),
      total_psqv: sum(rows, ({ psqv }) => psqv),
      total_l1_l2_volume: svUpTo(2),
      total_l1_l6_volume: svUpTo(6),
      active_consultants: rows.filter(({ rank }) => rank > 0).length,
      qualified_teams: rows.filter(isQualified).length,
    };
  });
}

export const isQualified = ({ rank }: Figures): boolean => rank >= EC_RANK;

/**
 * Works out one month from its volumes, the recruits' rows of that month and the person's own row
 * of the month before.
 */
function figuresOf(period: number, { sv, psqv }: Volumes, recruits: readonly Figures[], before?: Figures): Figures {
  const ec_legs = recruits.filter(isQualified).length;
  // The highest title whose needs are all met. With sv 120, psqv 700 and 3 EC legs that is index
  // 4, LII EC; the next title asks for 4 legs, so ec_legs_needed is 1. The first title asks for
  // nothing, which keeps the index from being -1.
  const rank = TITLES.findLastIndex(needs => sv >= needs.sv && psqv >= needs.psqv && ec_legs >= needs.ec_legs);
  const highest_rank = Math.max(rank, Number(before?.['highest_rank'] ?? 0));
  // At the top there is no next title, so it stands in for itself and nothing more is needed.
  const next = TITLES[rank + 1] ?? TITLES[rank];
  const l1_volume = sum(recruits, recruit => recruit.sv);
  return {
    period,
    sv,
    psqv,
    ec_legs,
    lv_ec_legs: 0,
    l1_volume,
    l1_l2_volume: l1_volume + sum(recruits, recruit => Number(recruit['l1_volume'])),
    l1_l6_volume: l1_volume + sum(recruits, recruit => recruit.l1_l6_volume),
    rank,
    highest_rank,
    fully_qualified_title: TITLES[rank].title,
    // a month of grace before the pay follows a title down
    paid_as_title: TITLES[Math.max(rank, before?.rank ?? 0)].title,
    recognized_as_title: TITLES[highest_rank].title,
    previous_title: TITLES[before?.rank ?? 0].title,
    next_title: next.title,
    sv_needed: Math.max(next.sv - sv, 0),
    psqv_needed: Math.max(next.psqv - psqv, 0),
    ec_legs_needed: Math.max(next.ec_legs - ec_legs, 0),
  };
}

/**
 * Only a rise to EC or higher counts as an advance; in the oldest month it is measured against
 * rank 0.
 */
function outlookOf(figures: Figures, before?: Figures): Outlook {
  if (isQualified(figures) && figures.rank > (before?.rank ?? 0)) {
    return 'have_advanced';
  }
  // Half of EC's psqv, 300, is the dividing line: 300 is progress, 299 is not.
  return figures.psqv >= TITLES[EC_RANK].psqv / 2 ? 'making_progress' : 'may_not_advance';
}

function countsOf(period: number, recruits: readonly Person[], customers: readonly Person[]) {
  const isNew = (person: Person) => periodOf(person['enrollment_date']) === period;
  return {
    new_consultants: recruits.filter(isNew).length,
    new_customers: customers.filter(isNew).length,
    total_customers: customers.filter(person => periodOf(person['enrollment_date']) <= period).length,
  };
}

/**
 * Sums qv once per key and month, leaving out orders without volume, and returns a lookup that
 * gives 0 where nothing was ordered. This spares a scan of all orders for each member and month.
 */
function volumeBy(orders: readonly OrderRow[], keyOf: (order: OrderRow) => string | undefined) {
  const volumes = new Map<string, number>();
  for (const order of orders.filter(bringsVolume)) {
    const key = `${keyOf(order)} ${order.period}`;
    volumes.set(key, (volumes.get(key) ?? 0) + order.qv);
  }
  return (key: string, period: number): number => volumes.get(`${key} ${period}`) ?? 0;
}

/** The user's own people have no sponsor's id. */
function bySponsor(people: readonly Person[]) {
  const groups = new Map<string | undefined, Person[]>();
  for (const person of people) {
    // Map.set returns the map, so a new group can be fetched and filled in the same expression.
    (groups.get(person.sponsor_id) ?? groups.set(person.sponsor_id, []).get(person.sponsor_id)!).push(person);
  }
  return (id: string | undefined): Person[] => groups.get(id) ?? [];
}

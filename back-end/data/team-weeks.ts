import type { Account } from '../accounts.ts';
import type { Collection, Fields } from '../collection.ts';
import { inCents } from './products.ts';
import { Random } from './random.ts';
import { Person, peopleOf } from './reports/people.ts';

const WEEKS = 10;
/** Every fifth member has only just joined. */
const WEEKS_OF_NEWCOMER = 3;

const NONE = {
  ppi: 0,
  customers_added: 0,
  consultant_added: 0,
  tasks_completed: 0,
  customer_order: 0,
  customer_order_total: 0,
};
type Counts = typeof NONE;

/** Ten weeks of figures for the user and for each member of the team who uses the app. */
export const teamWeeksOf = (account: Account): Collection =>
  account.collection('team-weeks', rows => {
    if (!account.contacts.size) {
      return;
    }
    const random = new Random(account.settings.pk + 920);
    const { team } = peopleOf(account);
    const members = team.filter(member => member['user_id']);
    const user: Person = { id: '', level: 0, user_id: account.settings.pk };
    const people = [user, ...members].map((person, index) => ({
      person,
      weeks: index % 5 === 4 ? WEEKS_OF_NEWCOMER : WEEKS,
      effort: 0.5 + random.next(),
      // rising, steady or fading
      trend: [0.06, 0, -0.06][index % 3],
    }));
    // whoever doesn't use the app has no figures, but hands up those of the people below
    const others = team.filter(member => !member['user_id']);
    people.push(...others.map(person => ({ person, weeks: 0, effort: 0, trend: 0 })));
    // a sponsor's team figures need those of the levels below
    people.sort((a, b) => b.person.level - a.person.level);

    for (let back = WEEKS - 1; back >= 0; back--) {
      const enrolled = new Map<string, Counts>();
      const wholeTeam = new Map<string, Counts>();
      for (const { person, weeks, effort, trend } of people) {
        const own = back < weeks ? countsOf(random, effort * (1 - trend * back)) : NONE;
        const below = wholeTeam.get(person.id) ?? NONE;
        if (back < weeks) {
          rows.add({
            id: `${person['user_id']}-${weekDay(back, 0)}`,
            user_id: person['user_id'],
            week_start: weekDay(back, 0),
            week_end: weekDay(back, 6),
            ...own,
            ...prefixed('pet', enrolled.get(person.id) ?? NONE),
            ...prefixed('full_team', below),
          });
        }
        const sponsor = person.sponsor_id ?? user.id;
        enrolled.set(sponsor, added(enrolled.get(sponsor) ?? NONE, own));
        wholeTeam.set(sponsor, added(wholeTeam.get(sponsor) ?? NONE, added(own, below)));
      }
    }
  });

function countsOf(random: Random, effort: number): Counts {
  const some = (min: number, max: number) => Math.round(random.between(min, max) * effort);
  const [customers_added, tasks_completed, customer_order] = [some(0, 3), some(12, 24), some(2, 6)];
  const consultant_added = Number(random.chance(0.25 * effort));
  return {
    ppi: tasks_completed + 3 * customer_order + 5 * customers_added + 10 * consultant_added,
    customers_added,
    consultant_added,
    tasks_completed,
    customer_order,
    customer_order_total: inCents((customer_order * random.between(4200, 9800)) / 100),
  };
}

function added(one: Counts, other: Counts): Counts {
  const names = Object.keys(NONE) as (keyof Counts)[];
  return Object.fromEntries(names.map(name => [name, inCents(one[name] + other[name])])) as Counts;
}

/** A team's number of orders goes by two names. */
function prefixed(prefix: string, team: Counts): Fields {
  const counts = Object.entries({ ...team, customer_orders: team.customer_order });
  return Object.fromEntries(counts.map(([name, count]) => [`${prefix}_${name}`, count]));
}

/** A day of the week so many weeks back, Monday being 0, as year-month-day. */
function weekDay(weeksBack: number, day: number): string {
  const now = new Date();
  const date = now.getDate() - ((now.getDay() + 6) % 7) - 7 * weeksBack + day;
  return new Date(Date.UTC(now.getFullYear(), now.getMonth(), date)).toISOString().slice(0, 10);
}

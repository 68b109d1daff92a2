/*
 * Makes up the figures that members of a user's team have in three programmes. Each builder hands
 * rowsOfTeam a function from random source and index to rows, and rowsOfTeam puts the contact into
 * each row and joins the lists into one. A single random source, seeded from the account's number,
 * runs through the whole team, so an added or moved draw changes the figures drawn after it.
 */
import type { Account } from '../../accounts.ts';
import type { Fields } from '../../collection.ts';
import { PROGRAMS, dayInMonth, fastStartFigures, periodIn } from '../programs.ts';
import { Random } from '../random.ts';
import { peopleOf } from './people.ts';

/** The rows that each member of the team has in a programme's report. */
function rowsOfTeam(account: Account, rowsOf: (random: Random, index: number) => Fields[]): Fields[] {
  const random = new Random(account.settings.pk + 900);
  return peopleOf(account).team.flatMap((contact, index) => rowsOf(random, index).map(row => ({ contact, ...row })));
}

/**
 * The figures lie two levels down, under the key where the report route's field lookup also
 * searches, so a filter can name them plainly.
 */
const withFigures = (report_columns: Fields): Fields => ({ extra_data: { report_columns } });

/** The last so many months, this one among them. */
const lastMonths = (count: number): number[] =>
  Array.from({ length: count }, (_, month) => periodIn(month + 1 - count));

export function wayfarerRows(account: Account): Fields[] {
  return rowsOfTeam(account, random =>
    lastMonths(PROGRAMS.wayfarer.months).map(period => {
      // When the chance fails, spreading false adds no key, so the row lacks build_skill_miles
      // instead of having 0.
      const miles = {
        new_consultant_miles: random.between(0, 3) * 100,
        existing_customer_miles: random.between(40, 320),
        new_customer_miles: random.between(0, 180),
        crp_miles: random.between(0, 2) * 25,
        ...(random.chance(0.6) && { build_skill_miles: random.between(1, 5) * 20 }),
      };
      const progress_collected = Object.values(miles).reduce((a, b) => a + b);
      return { period, progress_type: 'miles', progress_collected, ...withFigures(miles) };
    }),
  );
}

/** Every second member is in the programme. */
export function fastStartRows(account: Account): Fields[] {
  // Members at odd indexes get 0 months, hence no rows, and take nothing from the random source.
  return rowsOfTeam(account, (random, index) =>
    lastMonths(index % 2 ? 0 : random.between(1, PROGRAMS.fast_start.months)).map((period, month) => {
      const psqv = random.between(120, 2300);
      const figures = fastStartFigures(psqv);
      return {
        period,
        progress_type: 'psqv',
        progress_collected: psqv,
        ...withFigures({ ...figures, matching_bonus: figures.personal_bonus / 2, life_month: month + 1 }),
      };
    }),
  );
}

/** In US dollars, in the order in which they are earned. */
const RISING_STAR_BONUSES = Object.entries({ liec_achieve: 100, liec_hold: 100, liiec_achieve: 150, liiec_hold: 150 });

export function risingStarRows(account: Account): Fields[] {
  return rowsOfTeam(account, (_, index) => {
    // Runs from 0 to 4 and starts again. With 3 earned, the first three bonuses have their amounts
    // and the month offsets -3, -2 and -1; the fourth has 0 and null.
    const earned = index % (RISING_STAR_BONUSES.length + 1);
    const figures = RISING_STAR_BONUSES.flatMap(([name, amount], step) => [
      [`${name}_bonus`, step < earned ? amount : 0],
      [`${name}_period`, step < earned ? dayInMonth(step - earned).slice(0, 7) : null],
    ]);
    return [withFigures(Object.fromEntries(figures))];
  });
}

/*
 * Makes up what the back office says about the user's own business: the current metrics, and
 * snapshots of this month and the last. The metrics come in two shapes, points for Pellun and
 * business centres with cycles for the other firms. The snapshots are taken from the personal
 * report, so that both show the same numbers. Nothing is stored here: each call works the answer
 * out again, with dates counted from today.
 */
import type { Account } from '../accounts.ts';
import type { Fields } from '../collection.ts';
import { daysFromNow } from './random.ts';
import { personalFigures } from './reports/figures.ts';
import { dayInMonth } from './reports/orders.ts';
import { fullName, peopleOf } from './reports/people.ts';

/** What the back office reports for the firm's kind of dashboard; nothing for a user whom it doesn't know. */
export function metricsOf(account: Account): Fields {
  const { user } = account;
  if (!user['partner_system_username']) {
    return {};
  }
  // What both shapes have in common. The guid ends in the centre's number, which cycleFigures
  // replaces for further centres. With an empty team enroller_id is undefined and so drops out of
  // the JSON.
  const member = {
    partner_id: user['partner_system_username'],
    display_name: fullName(user),
    member_guid: `centre-${user['pk']}-1`,
    enroller_id: peopleOf(account).team.at(-1)?.id,
    last_sync_date: new Date().toISOString(),
  };
  return user['partner_mlm'] === 'pellun' ? { ...member, ...pointFigures(user) } : cycleFigures(member);
}

/** This month's figures so far, then last month's: those of the personal report. */
export function kpiSnapshotsOf(account: Account): Fields[] {
  // Relies on the report running from the oldest month to the newest: the last two, turned round,
  // put this month first. slice makes a copy, so reverse leaves the report's own array alone.
  const months = account.user['partner_system_username'] ? personalFigures(account).slice(-2).reverse() : [];
  return months.map(({ sv, psqv, l1_l2_volume, l1_l6_volume }, monthsBack) => {
    // This month is still running, so its estimates lie a fifth above the figures so far: 500
    // becomes 600. Last month is over, and its estimate is the rounded figure itself.
    const growth = monthsBack ? 1 : 1.2;
    return {
      snapshot_date: monthsBack ? dayInMonth(monthsBack) : new Date().toISOString(),
      kpi: {
        salesVolume: sv,
        pSQV: psqv,
        estimatedSV: Math.round(sv * growth),
        estimatedPSQV: Math.round(psqv * growth),
        vQxL1L2Volume: l1_l2_volume,
        vQxL1L6Volume: l1_l6_volume,
      },
    };
  });
}

/** Three business centres: one in mid-cycle, one abroad that has just completed a cycle, and one that is new. */
function cycleFigures(member: Fields): Fields {
  // Later spreads win: the member, then the centre's own identity, the common figures, and last
  // those passed in. Centre 2 of AB-20418 becomes AB-20418-2, while centre 1 keeps the member's
  // identity. The bonus deadlines lie 60, 120 and 180 days after joining, so for a centre 150 days
  // old two have passed and the third is 30 days ahead.
  const centre = (number: number, daysOld: number, figures: Fields): Fields => ({
    ...member,
    ...(number > 1 && {
      member_guid: String(member['member_guid']).replace(/\d+$/, String(number)),
      display_name: `${member['display_name']} ${number}`,
      partner_id: `${member['partner_id']}-${number}`,
    }),
    associate_join_date: daysFromNow(-daysOld),
    crystal_bonus_deadline_manager: daysFromNow(60 - daysOld),
    crystal_bonus_deadline_director: daysFromNow(120 - daysOld),
    crystal_bonus_deadline_executive: daysFromNow(180 - daysOld),
    cycle_volume_left: 600,
    cycle_volume_right: 300,
    team_builders_award_one: 5,
    team_builders_award_two: 10,
    product_intro_bonus_potential: 150,
    ...figures,
  });
  // The local amount is rounded to whole units: 720 at 1.36 gives 979.
  const earnings = (earningsUsd: number, memberCountry = 'US', earningsLocalCurrencyCode = 'USD', rate = 1) => ({
    earningsUsd,
    earningsLocal: Math.round(earningsUsd * rate),
    earningsLocalCurrencyCode,
    memberCountry,
  });

  return centre(1, 150, {
    cycle_volume_left_remaining: 180,
    cycle_volume_right_remaining: 45,
    total_cycles: 38,
    team_builders_enrollments: 7,
    product_intro_bonus_count: 1,
    product_intro_bonus_unlocked: true,
    lifetime_earnings: 6412.5,
    year_to_date_earnings: earnings(4280),
    business_centres: [
      centre(2, 90, {
        cycle_volume_left_remaining: 0,
        cycle_volume_right_remaining: 0,
        total_cycles: 6,
        team_builders_enrollments: 3,
        product_intro_bonus_count: 2,
        product_intro_bonus_unlocked: true,
        lifetime_earnings: 940,
        year_to_date_earnings: earnings(720, 'CA', 'CAD', 1.36),
      }),
      centre(3, 12, {
        cycle_volume_left_remaining: 600,
        cycle_volume_right_remaining: 260,
        total_cycles: 0,
        team_builders_enrollments: 0,
        product_intro_bonus_count: 0,
        product_intro_bonus_unlocked: false,
        lifetime_earnings: 0,
        year_to_date_earnings: earnings(0),
      }),
    ],
  });
}

function pointFigures(user: Fields): Fields {
  // The same 48 days as in the enrollment_date of Pellun's account in accounts.ts; change both
  // together. It leaves 12 of the 60 days for the enrolling bonus.
  const days = 48;
  return {
    associate_join_date: daysFromNow(-days),
    days,
    enhancedCommission: {
      hasFivePercentEnhancedCommission: false,
      points: { numerator: 340, denominator: 500 },
      groupPoints: { numerator: 1720, denominator: 2000 },
    },
    enrollingBonus: { amount: 250, daysTarget: 60, daysRemaining: 60 - days },
    ranks: { numerator: 3, denominator: 4, next: 'Senior Advisor', current: 'Advisor', paidAs: 'Advisor' },
    monthToDate: { points: 340, groupPoints: 1720, enrollments: 2 },
    lifetime: { points: 815, groupPoints: 3960, enrollments: 5 },
    website: `https://${String(user['first_name']).toLowerCase()}.pellun.example`,
  };
}

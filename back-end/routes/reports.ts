/*
 * Maps report endpoints to functions that compute their answers from an account's figures, orders
 * and people. One table holds the reports made of rows, which addReport serves, and the other
 * holds summaries, which are sent as one object. Most helpers below narrow the rows to the period
 * of the query before they count or rank. Two further routes lead to an earnings page that uses no
 * account at all.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import type { Fields } from '../collection.ts';
import { PRODUCTS } from '../data/products.ts';
import {
  Outlook,
  isQualified,
  periods,
  personalFigures,
  sum,
  teamFigures,
  teamTotals,
} from '../data/reports/figures.ts';
import {
  autoships,
  bringsVolume,
  downlineOrders,
  enrolledRetailOrders,
  personalOrders,
  personalRetailOrders,
  psqvOrders,
} from '../data/reports/orders.ts';
import {
  formerConsultants,
  formerCustomers,
  fullName,
  peopleOf,
  recognitionProfiles,
  solutionToolResults,
} from '../data/reports/people.ts';
import { fastStartRows, risingStarRows, wayfarerRows } from '../data/reports/programs.ts';
import { ReportQuery, addReport, inPeriod, periodOf } from '../report-routes.ts';

/**
 * Functions that need only the account fit this type too, which is why many table entries ignore
 * the query.
 */
type Source<T> = (account: Account, query: ReportQuery) => T;

const TOP = 10;
const OUTLOOKS: readonly Outlook[] = ['have_advanced', 'making_progress', 'may_not_advance'];

/**
 * Keeps the rows of every month, unlike team/summary, which counts the last month alone.
 */
const withOutlook = (outlook: Outlook) => (account: Account) =>
  teamFigures(account).filter(row => row.outlook === outlook);

/** The reports that answer with pages of rows, by their endpoints. */
const REPORTS: Record<string, Source<readonly Fields[]>> = {
  performance: personalFigures,
  customers: account => peopleOf(account).customers,
  'pc-cancellations': formerCustomers,
  'solution-tool-results': solutionToolResults,

  'vital-signs': teamFigures,
  advancement: teamFigures,
  attrition: formerConsultants,
  // Puts all groups of people into one flat list, in the order in which peopleOf holds them.
  contacts: account => Object.values(peopleOf(account)).flat(),
  'team/have-advanced': withOutlook('have_advanced'),
  'team/making-progress': withOutlook('making_progress'),
  'team/may-not-advance': withOutlook('may_not_advance'),
  'team/new-consultants': newConsultants,
  'team/performance': teamTotals,

  orders: downlineOrders,
  psqv: psqvOrders,
  'consultant-autoships': account => autoships(account, 'downline'),
  'pc-autoships': account => autoships(account, 'customer').filter(({ contact }) => contact!.level === 1),
  'pc-autoships-l1-l3': account => autoships(account, 'customer').filter(({ contact }) => contact!.level <= 3),
  'enrolled-retail-orders': enrolledRetailOrders,
  'personal-orders': personalOrders,
  'personal-retail-orders': personalRetailOrders,

  wayfarer: wayfarerRows,
  'fast-start': fastStartRows,
  'rising-star': risingStarRows,

  top_enrollers: (account, query) => topMembers(account, query, row => Number(row['total_customers'])),
  // A member who is not qualified scores 0, and topMembers drops that score, so the list can be
  // shorter than TOP.
  total_qualified_teams: (account, query) => topMembers(account, query, row => (isQualified(row) ? row.psqv : 0)),
  top_selling_products: topProducts,
  'recognition-profile': recognitionProfiles,
};

/** The summary and the dashboard's widgets: one object each. */
const SUMMARIES: Record<string, Source<object>> = {
  'team/summary': (account, query) => {
    const rows = lastMonthOf(account, query);
    // Built from OUTLOOKS rather than from the rows, so an outlook that nobody has is still
    // present, with 0.
    return Object.fromEntries(OUTLOOKS.map(outlook => [outlook, rows.filter(row => row.outlook === outlook).length]));
  },
  'top-performers': (account, query) => ({
    results: lastMonthOf(account, query)
      .sort((a, b) => b.psqv - a.psqv)
      .slice(0, TOP),
  }),
  'team-performance-by-month': (account, query) => byMonth(teamTotals(account), query),
  'qualified-team-summary': (account, query) =>
    byMonth(
      teamTotals(account).map(({ period, qualified_teams }) => ({ period, qualified_teams })),
      query,
    ),
  'attrition-by-month': (account, query) => {
    // Fetched once and counted for each month of periods(), so a month in which nobody left shows
    // 0 instead of being absent.
    const former = formerConsultants(account);
    return byMonth(
      periods().map(period => ({ period, count: former.filter(row => row['period'] === period).length })),
      query,
    );
  },
};

export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;
  for (const [endpoint, rowsOf] of Object.entries(REPORTS)) {
    addReport(backEnd, endpoint, rowsOf);
  }
  // These skip addReport, since their answer is an object and not a list of rows; each function
  // applies the query's period itself.
  for (const [endpoint, summaryOf] of Object.entries(SUMMARIES)) {
    app.get<{ Querystring: ReportQuery }>(`/api/v1/:user_pk/reports/${endpoint}`, async ({ account, query }) =>
      summaryOf(account, query),
    );
  }
  // The number is how many months the page shows, and it travels in the path. The link is built
  // from the request's own protocol and host, so it leads back to this server.
  for (const [endpoint, months] of Object.entries({ 'earnings-statement': 12, 'earnings-statement-new': 1 })) {
    app.get(`/api/v1/:user_pk/reports/${endpoint}`, async ({ protocol, host }) => ({
      url: `${protocol}://${host}/media/earnings/${months}`,
    }));
  }
  // Text that is no number, and 0, fall back to one month.
  app.get<{ Params: { months: string } }>('/media/earnings/:months', async ({ params }, reply) =>
    reply.type('text/html').send(earningsPage(Number(params.months) || 1)),
  );
}

/** The team's figures in the last month that a query asks for. */
function lastMonthOf(account: Account, query: ReportQuery) {
  // The last row decides which month counts, so the rows must come with the latest month at the
  // end. Without rows the result is empty.
  const rows = inPeriod(teamFigures(account), query);
  return rows.filter(({ period }) => period === rows.at(-1)?.period);
}

/**
 * The period moves out of each row and becomes its key. Two rows of the same period would leave
 * only the later one, so callers pass one row per month.
 */
function byMonth(rows: readonly (Fields & { period: number })[], query: ReportQuery): object {
  return Object.fromEntries(inPeriod(rows, query).map(({ period, ...figures }) => [period, figures]));
}

/** Filed under the month of their enrolment, with today's figures. */
function newConsultants(account: Account): Fields[] {
  // The empty query picks the last month without regard to what the client asked for. The new
  // period has to follow the spread, or the row's own would win.
  return lastMonthOf(account, {}).map(row => ({ ...row, period: periodOf(row['enrollment_date']) }));
}

/**
 * Ranks by scoreOf but reports psqv, so the list of top enrollers is not sorted by the number it
 * shows. Members with a score of 0 are filtered out before the cut to TOP.
 */
function topMembers(account: Account, query: ReportQuery, scoreOf: (row: ReturnType<typeof teamFigures>[0]) => number) {
  return lastMonthOf(account, query)
    .filter(scoreOf)
    .sort((a, b) => scoreOf(b) - scoreOf(a))
    .slice(0, TOP)
    .map(({ contact, psqv, paid_as_title }) => ({ name: fullName(contact), status: paid_as_title, psqv }));
}

function topProducts(account: Account, query: ReportQuery): Fields[] {
  // Flattens the orders that bring volume into one list of order lines; an order without lines
  // adds nothing.
  const lines = inPeriod(downlineOrders(account).filter(bringsVolume), query).flatMap(
    order => (order['partnerproductorders'] ?? []) as { name: string; partner_data?: { partner: { bv: number } } }[],
  );
  // Starts from PRODUCTS, so a line whose name is not among them is not counted. Lines match by
  // name, a line without partner data adds 0, and products that end at 0 are left out.
  return PRODUCTS.map(({ name }) => ({
    name,
    status: 'Available',
    psqv: sum(lines, line => (line.name === name ? (line.partner_data?.partner.bv ?? 0) : 0)),
  }))
    .filter(({ psqv }) => psqv)
    .sort((a, b) => b.psqv - a.psqv)
    .slice(0, TOP);
}

/** Stands in for the firm's own page. It is open to everybody, so its amounts are nobody's. */
function earningsPage(months: number): string {
  // Leaves out the last period and takes the given number before it, newest first: 1 yields just
  // the period before the last. A period is the year times 100 plus the month, so 202405 is shown
  // as 5/2024, and its amount is 240 plus the remainder 85, which gives $325.00.
  const rows = periods()
    .slice(-months - 1, -1)
    .reverse()
    .map(period => `<tr><td>${period % 100}/${Math.floor(period / 100)}<td>$${240 + ((period * 37) % 180)}.00`);
  return (
    '<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">' +
    '<title>Earnings statement</title><body style="font-family:sans-serif;background:#fff"><h1>Earnings statement</h1>' +
    `<table width="100%" style="text-align:left"><tr><th>Month<th>Commission${rows.join('')}</table>`
  );
}

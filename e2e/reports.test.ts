// outside a build, the app's classes are compiled as they load
import '@angular/compiler';
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { describe, it } from 'node:test';
import { HttpClient, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injector } from '@angular/core';
import * as transloco from '@jsverse/transloco';
import { defer, firstValueFrom } from 'rxjs';
import { createBackEnd } from '../back-end/app.ts';
import { createToken } from '../back-end/tokens.ts';
import { MarloUser } from '../libs/core/src/classes/user/marlo-user.ts';
import { Report } from '../libs/core/src/classes/reports/report.ts';
import { ReportRow, cellValue, headerKey, valueAt } from '../libs/core/src/classes/reports/report-column.ts';
import { Last12MonthsReportPeriod } from '../libs/core/src/classes/reports/report-period.ts';
import { API, BASE_URL_MOBILE, BASE_URL_WEB } from '../libs/core/src/constants/core.config.ts';
import { FilterTypes } from '../libs/core/src/constants/reports/filter-types.ts';
import { RecognitionReport, TeamProgressSummaryReport } from '../libs/core/src/constants/reports/dashboard-reports.ts';
import * as orders from '../libs/core/src/constants/reports/order-reports.ts';
import { PersonalPerformanceReport } from '../libs/core/src/constants/reports/personal-reports.ts';
import { ProgramVQReports } from '../libs/core/src/constants/reports/program-reports.ts';
import { AllReports } from '../libs/core/src/constants/reports/report-groups.ts';
import * as team from '../libs/core/src/constants/reports/team-reports.ts';
import { AllPartnerBusinessWidgets } from '../libs/core/src/constants/reports/widgets.ts';
import { ReportsService } from '../libs/core/src/services/reports/reports.service.ts';
import { Creations } from '../libs/core/src/services/rest/creations.ts';

// The app's own definitions and client against the local back end, without a browser.

const texts = JSON.parse(readFileSync(join(import.meta.dirname, '../src/i18n/en.json'), 'utf8'));
/**
 * Runs in this process, so tests can compare an answer with the very accounts it was made from.
 */
const { app, accounts } = await createBackEnd();
const [maya, partnerUser] = [1, 20].map(pk => new MarloUser(accounts.get(pk)!.user));

/**
 * Stands in for the network: the request goes straight into the back end, signed for the user
 * whose id is in the path. In /a/b/20/c the split gives an empty piece, a, b, 20 and c, so index 3
 * is 20.
 */
async function answer({ urlWithParams: url }: HttpRequest<unknown>) {
  const response = await app.inject({
    url,
    headers: { authorization: `JWT ${createToken(Number(url.split('/')[3]))}` },
  });
  // Each request passes here, so any test fails on a refused one, with the URL and the start of
  // the answer in the message.
  assert.equal(response.statusCode, 200, `${url}: ${response.body.slice(0, 100)}`);
  return new HttpResponse({ body: response.json() });
}

/**
 * Builds the service with the few providers it needs and no Angular application. With defer, a
 * request is sent when something subscribes, as with the usual client, and not as soon as it is
 * created.
 */
const injector = Injector.create({
  providers: [
    ReportsService,
    { provide: Creations, useValue: {} },
    transloco.TranslocoService,
    {
      provide: transloco.TRANSLOCO_CONFIG,
      useValue: transloco.translocoConfig({ availableLangs: ['en'], missingHandler: { logMissingKey: false } }),
    },
    { provide: transloco.TRANSLOCO_TRANSPILER, useClass: transloco.DefaultTranspiler },
    { provide: transloco.TRANSLOCO_MISSING_HANDLER, useClass: transloco.DefaultMissingHandler },
    { provide: transloco.TRANSLOCO_INTERCEPTOR, useClass: transloco.DefaultInterceptor },
    { provide: transloco.TRANSLOCO_FALLBACK_STRATEGY, useValue: {} },
    { provide: HttpClient, useValue: new HttpClient({ handle: request => defer(() => answer(request)) }) },
    [API, BASE_URL_MOBILE, BASE_URL_WEB].map(token => ({ provide: token, useValue: '' })),
  ],
});
// There is no loader for translations, so the texts are put in by hand before a test asks for one.
injector.get(transloco.TranslocoService).setTranslation(texts, 'en');
const service = injector.get(ReportsService);

/**
 * The recognition report is asked for as the partner user, the others as maya. A report without a
 * default sort passes no list of sorts at all.
 */
function pageOf(report: Report, sort = report.defaultReportSort) {
  const user = report.id === RecognitionReport.id ? partnerUser : maya;
  return firstValueFrom(service.loadReportRows(user, report, 0, 100, 100, sort && [sort]));
}
const rowsOf = async (report: Report) => (await pageOf(report)).results;
/**
 * Number makes numeric strings add up where a plain plus would join them. No rows give 0.
 */
const total = (rows: ReportRow[], field: string) => rows.reduce((sum, row) => sum + Number(row[field]), 0);

describe('every report', () => {
  const reports = [...AllReports, RecognitionReport, ...ProgramVQReports];

  it('has an id of its own and its texts', () => {
    assert.equal(new Set(reports.map(({ id }) => id)).size, reports.length);
    const keys = reports.flatMap(({ name, description, gridColumnOptions, filterModels = [] }) => [
      name,
      description,
      ...[...gridColumnOptions, ...filterModels].map(headerKey),
    ]);
    // Keys are looked up whole, dots included, and columns without one are skipped. Comparing with
    // an empty list makes a failure name the missing keys.
    assert.deepEqual(
      keys.filter(key => key && !(key in texts)),
      [],
    );
  });

  // The summary is left out because it is loaded by another method, which the last test covers.
  // The loop runs while tests are being defined, so each report gets two tests of its own.
  for (const definition of reports.filter(report => report !== TeamProgressSummaryReport)) {
    // early in a month, nobody may have ordered yet
    const report = definition.withPeriod(Last12MonthsReportPeriod);

    it(`${report.id}: has rows, and each column shows them`, async () => {
      const rows = await rowsOf(report);
      assert.ok(rows.length);
      for (const column of report.gridColumnOptions) {
        const cells = rows.map(row => `${cellValue(column, row) ?? ''}`);
        // One filled cell in the column is enough. Cells are strings by now, so a 0 counts as
        // filled while null has become empty. Action columns and program reports may be blank
        // throughout.
        assert.ok(
          column.field === 'actions' || report.reportType === 'program' || cells.some(Boolean),
          `${column.field} is empty`,
        );
        // Finds values that were turned into text by mistake and keys left untranslated:
        // 'order.status.shipped' matches, a sentence ending in 'order.' doesn't.
        assert.doesNotMatch(cells.join('|'), /undefined|NaN|Invalid|\[object|(report|order)\.\w+\./, column.field);
        // A column must also cope with having no row; this passes if nothing is thrown.
        cellValue(column, undefined);
      }
    });

    it(`${report.id}: is sorted by each column and narrowed by each filter`, async () => {
      // Checks that the back end accepts each column as a sort. Whether the order is right is
      // tested with the export below.
      for (const { field } of report.gridColumnOptions.filter(({ sortable }) => sortable)) {
        await pageOf(report, { colId: field, sort: 'desc' });
      }
      for (const { field, filterType } of report.filterModels ?? []) {
        const filter = filterType === FilterTypes.Date ? '2999-01-01' : 999_999;
        // The values are so far out that nothing should match. A filter that got lost on the way
        // would leave the rows in, and the count above 0.
        assert.equal((await pageOf(report.withFilter(field, { filter, filterTabVisible: true }))).count, 0, field);
      }
    });
  }
});

describe('the rows', () => {
  it('come filtered, sorted and whole in an export of more than a thousand', async () => {
    const report = orders.EnrolledRetailOrdersReport.withFilter('order_date', { filterTabVisible: true });
    const filtered = report.withFilter('qv', { filter: 20, filterTabVisible: true });
    const rows: ReportRow[] = [];
    // The promise from forEach settles when the last batch is in, so the checks below see the
    // whole export; a failed batch rejects it.
    await service
      .loadReportRowsPaginated(maya, filtered, [{ colId: 'total', sort: 'desc' }])
      .forEach(batch => rows.push(...batch));

    // More than 1,000 rows, yet fewer than without the qv filter, so the filter did narrow them.
    assert.ok(rows.length > 1000 && rows.length < (await pageOf(report)).count);
    // Counting distinct ids catches a row repeated at the seam of two batches in place of one left
    // out, which the plain length would miss.
    assert.equal(new Set(rows.map(row => row['id'])).size, (await pageOf(filtered)).count);
    assert.ok(rows.every(row => Number(row['qv']) >= 20));
    // The first row has none before it to compare with. Compared as strings, '90' would come after
    // '100', hence the numbers; equal totals may follow each other.
    assert.ok(rows.every((row, index) => !index || Number(row['total']) <= Number(rows[index - 1]['total'])));
  });

  it("name the account's own orders and contacts, and add up to the user's volume", async () => {
    const { contacts, partnerOrders } = accounts.get(1)!;
    for (const row of await rowsOf(orders.OrdersReport.withPeriod(Last12MonthsReportPeriod))) {
      // The maps have string keys, so ids are converted first. The contact named in the row must
      // be the one the account's own order points to; an unknown contact throws.
      assert.equal(
        partnerOrders.get(String(row['id']))?.['contact_id'],
        contacts.get(String(valueAt(row, 'contact.id')))!.id,
      );
    }
    const [thisMonth] = await rowsOf(PersonalPerformanceReport);
    // The first row is the current month, and its volume must equal the sum over the orders in the
    // PSQV report.
    assert.equal(thisMonth['psqv'], total(await rowsOf(orders.PSQVReport), 'qv'));
  });

  it("are counted by the team's summary and summed by the widgets", async () => {
    const { periodMonth: month, periodYear: year } = service.getCurrentReportPeriod();
    const count = async (report: Report) => (await pageOf(report)).count;
    const { data } = await firstValueFrom(service.loadReportByPeriod(maya, TeamProgressSummaryReport, month, year));
    // Each number in the summary must equal the count of the report that lists those people, so a
    // change to one rule has to be made in both places.
    assert.deepEqual(data, [
      {
        have_advanced: await count(team.TeamHaveAdvancedReport),
        making_progress: await count(team.TeamMakingProgressReport),
        may_not_advance: await count(team.TeamMayNotAdvanceReport),
      },
    ]);

    const widgets = await firstValueFrom(
      service.loadMultipleWidgets(maya, AllPartnerBusinessWidgets, month, year, month, year),
    );
    const totals = Object.values(widgets.find(({ widgetType }) => widgetType === 'team_performance')!.data as object);
    // Comparing lists and not single numbers also shows that the widget has just one entry.
    assert.deepEqual(
      totals.map(({ total_sv }) => total_sv),
      [total(await rowsOf(team.VitalSignsReport), 'sv')],
    );
  });
});

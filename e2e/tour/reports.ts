/*
 * Lists the tour's stops in the reports: the selector, the grid, its filters and export, and the
 * embedded earnings statement. Most rows open a report by its id in the address; the statement is
 * reached through the menu. Orders to the back end stand in for empty, refused or endless loads,
 * and `REPORTED` excuses the errors that refusals log.
 */
import { Step, Stop, answering, failing, fill, hanging, text, until } from './runner/stop.ts';
import { textPattern } from './runner/texts.ts';

/**
 * Leaves out cells without content, so waiting for it means that data has arrived, not just the
 * grid's frame.
 */
const CELL = '.ag-row .ag-cell:not(:empty)';
const SETTINGS = text('reporting.show-report-settings');

const report = (id: string) => `/app/reporting/report?id=${id}`;

/**
 * Needs a drawn grid, hence the wait for `CELL` before it in the rows.
 */
const scrollAside: Step = ({ page }) => page.locator('.ag-grid-viewport').evaluate(rows => rows.scrollTo(300, 0));

const addFilter = (field: string): Step[] => [
  'marlo-data-grid-add-filter ion-select',
  async ({ page }) => {
    const choices = page.locator('ion-action-sheet');
    await choices.getByText(textPattern(`report.columns.${field}`)).click();
    // Waits until the sheet is out of the page; while it closes it could still catch the next tap.
    await choices.waitFor({ state: 'detached' });
  },
  text('report.metrics.add_filter'),
];

const embedded = answering('feature-flags', {
  results: [{ id: 1, feature_key: 'isEmbedEarningsStatement_mobile', is_active: true }],
});
/** The refusal goes on to the error tracker. */
const REPORTED = [/^Error: ERROR/];
const toStatement = [text('reporting'), text('report.name.earnings_statement')];

/**
 * In `settings` the 40 is typed before the second filter is added, as `fill` takes the first
 * visible match. In `export` the hanging order follows the tap on `SETTINGS`, so the screen opens
 * before calls stop being answered.
 */
export default [
  { name: 'selector', path: '/app/more', steps: [text('reporting')], shows: text('programs'), largeTexts: true },
  { name: 'grid', path: report('vital_signs'), shows: CELL },
  {
    name: 'grid-aside',
    path: report('customers'),
    steps: [until(CELL), scrollAside],
    shows: '.ag-grid-pinned-left-cells person-cell',
  },
  { name: 'grid-products', path: report('solution_tool'), steps: [until(CELL), scrollAside], shows: '.ag-cell li' },
  {
    name: 'grid-empty',
    prepare: answering('reports/orders', { count: 0, next: null, results: [] }),
    path: report('orders'),
    shows: text('report.grid.no_results'),
  },
  {
    name: 'grid-failing',
    prepare: failing('reports/orders'),
    path: report('orders'),
    shows: text('try_again'),
    tolerates: REPORTED,
  },
  {
    name: 'settings',
    path: report('orders'),
    steps: [
      SETTINGS,
      ...addFilter('qv'),
      fill('.editor input.field__control', '40'),
      ...addFilter('order_date'),
      text('custom'),
    ],
    shows: text('report.filter.to'),
    whole: true,
    largeTexts: true,
  },
  {
    name: 'export',
    path: report('personal_orders'),
    steps: [SETTINGS, hanging('reports/'), text('report.export.title'), text('report.export.button_text')],
    shows: 'progress-bar',
  },
  { name: 'earnings', prepare: embedded, path: '/app/more', steps: toStatement, shows: 'iframe' },
  {
    name: 'earnings-failing',
    prepare: [embedded, failing('earnings-statement')],
    path: '/app/more',
    steps: toStatement,
    shows: text('try_again'),
    tolerates: REPORTED,
  },
] satisfies Stop[];

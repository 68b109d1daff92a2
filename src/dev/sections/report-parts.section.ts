/*
 * Shows a data grid with given rows, and two sets of filter tabs. The grid and the first tabs
 * share one report signal: a change made in the tabs is written back to it and reaches the grid.
 * The second tabs have a report to themselves. The grid waits for the user from the store, the
 * tabs do not.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DataFilterModel } from '@marlo/core/classes/reports/data-filter-model';
import { Report } from '@marlo/core/classes/reports/report';
import { ReportColumn } from '@marlo/core/classes/reports/report-column';
import { FilterOperatorTypes, FilterTypes } from '@marlo/core/constants/reports/filter-types';
import { CellRenderer } from '@marlo/core/constants/reports/cell-renderer';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { DataGridFilterTabsComponent } from '@marlo/shared/reporting/data-grid-filter-tabs/data-grid-filter-tabs.component';
import { DataGridComponent } from '@marlo/shared/reporting/marlo-data-grid/data-grid.component';

/**
 * Builds a report with one visible filter. The field names both the filter and the active tab, so
 * the tab that is open is the one that exists. The operator may be left out and is then undefined,
 * as for the yes or no filter.
 */
const withFilter = (field: string, filterType: FilterTypes, operator?: FilterOperatorTypes) =>
  new Report({
    activeFilterTab: field,
    filterModels: [new DataFilterModel(field, { filterType, operator, filterTabVisible: true })],
  });

@Component({
  selector: 'kit-report-parts',
  imports: [DataGridComponent, DataGridFilterTabsComponent],
  template: `
    <section id="report-parts">
      <h2>Cells that no report uses, in a grid that is given its rows</h2>
      @if (user(); as user) {
        <marlo-data-grid
          columnSizeType="sizeToFit"
          [fluidHeight]="false"
          [height]="150"
          [report]="byMonth()"
          [marloUser]="user"
          [columns]="columns"
          [rows]="rows"
        />
      }
      <h2>A filter by months</h2>
      <data-grid-filter-tabs [(report)]="byMonth" />
      <h2>A filter by yes or no</h2>
      <data-grid-filter-tabs [(report)]="byAnswer" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ReportPartsSection {
  protected readonly user = toSignal(inject(UserFacade).marloUser$);
  /**
   * Bound both ways, so it must stay a writable signal.
   */
  protected readonly byMonth = signal(withFilter('period', FilterTypes.Period, FilterOperatorTypes.Range));
  protected readonly byAnswer = signal(withFilter('have_advanced', FilterTypes.Boolean));
  /**
   * Each field has to match a key of the rows below, as that is how a cell finds its value.
   */
  protected readonly columns: ReportColumn[] = [
    { field: 'country', cellRenderer: CellRenderer.Country },
    { field: 'have_advanced', cellRenderer: CellRenderer.Boolean },
  ];
  /**
   * The second row holds the text 'no' instead of false. As a non-empty string it counts as true
   * in a plain truth test, so the renderer has to look at the word itself.
   */
  protected readonly rows = [
    { country: 'Japan', have_advanced: true },
    { country: 'United States', have_advanced: 'no' },
  ];
}

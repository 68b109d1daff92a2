import { Directive, computed, linkedSignal, output } from '@angular/core';
import { DataFilterModel } from '../../../classes/reports/data-filter-model';
import { Report } from '../../../classes/reports/report';
import { FilterOperatorTypes } from '../../../constants/reports/filter-types';
import { FilterControlBase } from './filter-control.base';

/** Switches a report's filters on one by one, and off all at once. */
@Directive()
export abstract class DataGridAddFilterBaseComponent extends FilterControlBase {
  readonly resetGrid = output<void>();

  readonly sortedFilterModels = computed(() => this.filtersByName().filter(({ filterTab }) => filterTab));

  private readonly reportId = computed(() => this.report().id);
  /** Picked, and not added yet. It doesn't carry over to another report. */
  readonly selectedMetric = linkedSignal<string, DataFilterModel | undefined>({
    source: this.reportId,
    computation: () => undefined,
  });

  setSelectedMetric(filter: DataFilterModel | undefined): void {
    if (!filter?.filterTabVisible) {
      this.selectedMetric.set(filter);
    }
  }

  addColumnFilter(): void {
    const report = this.report();
    const filter = report.getFilter(this.selectedMetric()?.field);
    if (filter) {
      const operator = filter.operator || FilterOperatorTypes.GreaterThanEqual;
      const added = report.withFilter(filter.field, { filterTabVisible: true, operator });
      this.report.set(new Report({ ...added, activeFilterTab: filter.field }));
      this.resetDropdown();
    }
  }

  resetDropdown(): void {
    this.selectedMetric.set(undefined);
  }

  /** Closed filters lose their values too. */
  reset(): void {
    this.resetDropdown();
    const used = this.sortedFilterModels().filter(model => model.filterTabVisible || model.filter || model.filterTo);
    const cleared = { filterTabVisible: false, filter: null, filterTo: null };
    this.report.update(report => used.reduce((edited, { field }) => edited.withFilter(field, cleared), report));
    if (used.some(({ filterTabVisible }) => filterTabVisible)) {
      this.resetGrid.emit();
    }
  }
}

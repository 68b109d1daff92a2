import { Directive, computed } from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, debounceTime } from 'rxjs';
import { DataFilterModel, FilterOption, FilterValue } from '../../../classes/reports/data-filter-model';
import { Values } from '../../../classes/record';
import { Report } from '../../../classes/reports/report';
import { ReportPeriod } from '../../../classes/reports/report-period';
import { FilterOperatorTypes, FilterTypes } from '../../../constants/reports/filter-types';
import { reportingPeriods } from '../../../services/reports/reporting-periods';
import { FilterControlBase } from './filter-control.base';

const DEBOUNCE_TIME = 600;
const FIRST_PERIOD_YR = 2016;
const FIRST_PERIOD_MO = 1;

/** A tab for each filter that is switched on, and the edits of the one in front. Indexes are those of the report's list. */
@Directive()
export abstract class DataGridFilterTabsBaseComponent extends FilterControlBase {
  private readonly edits$ = new Subject<void>();
  /** The user has stopped editing. */
  readonly filterChange = outputFromObservable(this.edits$.pipe(debounceTime(DEBOUNCE_TIME), takeUntilDestroyed()));

  readonly filterTypes = FilterTypes;
  readonly filterOperatorTypes = FilterOperatorTypes;
  readonly availableReportPeriods = computed(() => this.initPeriods());

  protected readonly tabs = computed(() => {
    const { filterModels = [], activeFilterTab } = this.report();
    return this.filtersByName()
      .filter(({ filterTabVisible }) => filterTabVisible)
      .map(model => ({ model, index: filterModels.indexOf(model), isActive: model.field === activeFilterTab }));
  });

  setTab(field: string): void {
    this.report.update(report => new Report({ ...report, activeFilterTab: field }));
  }

  /** The filter keeps its values for the next time. */
  closeTab(index: number): void {
    this.edit(index, { filterTabVisible: false });
    this.firstTabActive();
  }

  firstTabActive(): void {
    const [first] = this.tabs();
    if (first) {
      this.setTab(first.model.field);
    }
  }

  setFilterOperator(operator: FilterOperatorTypes, index: number): void {
    this.edit(index, { operator });
  }

  setFilterValue(value: FilterValue | undefined, index: number): void {
    this.edit(index, { filter: value ?? null });
  }

  setFilterToValue(value: FilterValue | undefined, index: number): void {
    this.edit(index, { filterTo: value ?? null });
  }

  getPeriodFromFilterValue(value: FilterValue | undefined): ReportPeriod | undefined {
    return this.availableReportPeriods().find(period => period.getPeriodValue() === value);
  }

  getFilterOptionFromFilterValue(
    value: FilterValue | undefined,
    options: readonly FilterOption[] | undefined,
  ): FilterOption | undefined {
    return options?.find(option => option.value === value);
  }

  /** Newest first. */
  private initPeriods(): ReportPeriod[] {
    return reportingPeriods(new Date().getFullYear() - FIRST_PERIOD_YR + 1).filter(
      ({ year, month }) => year > FIRST_PERIOD_YR || (year === FIRST_PERIOD_YR && month >= FIRST_PERIOD_MO),
    );
  }

  private edit(index: number, values: Values<DataFilterModel>): void {
    const filter = this.report().filterModels?.[index];
    if (filter) {
      this.report.update(report => report.withFilter(filter.field, values));
      this.edits$.next();
    }
  }
}

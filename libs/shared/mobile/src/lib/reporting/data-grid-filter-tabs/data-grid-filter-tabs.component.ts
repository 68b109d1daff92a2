import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { DataFilterModel, FilterValue } from '@marlo/core/classes/reports/data-filter-model';
import { DataGridFilterTabsBaseComponent } from '@marlo/core/components/reporting/settings/data-grid-filter-tabs.base';
import { FilterOperatorTypes, FilterTypes } from '@marlo/core/constants/reports/filter-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatFigure, readNumber } from '@marlo/core/utils/numbers';
import { removeHtmlTags } from '@marlo/core/utils/texts';
import { InputDatepickerComponent } from '@marlo/ui-kit/input-datepicker/input-datepicker.component';
import { Choice, ReportSelectComponent } from '../report-select/report-select.component';

const OPERATORS = [
  { value: FilterOperatorTypes.GreaterThanEqual, key: 'above' },
  { value: FilterOperatorTypes.LessThanEqual, key: 'below' },
  { value: FilterOperatorTypes.Range, key: 'custom' },
];

const ANSWERS = [
  { value: 'true', key: 'report.filter.true' },
  { value: 'false', key: 'report.filter.false' },
  { value: '', key: 'all' },
];

const ORDERED_TYPES = [FilterTypes.Number, FilterTypes.Date, FilterTypes.Period];

@Component({
  selector: 'data-grid-filter-tabs',
  imports: [InputDatepickerComponent, ReportSelectComponent, TranslationRootModule],
  templateUrl: './data-grid-filter-tabs.component.html',
  styleUrl: './data-grid-filter-tabs.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridFilterTabsComponent extends DataGridFilterTabsBaseComponent {
  protected readonly operators = OPERATORS;
  protected readonly answers = ANSWERS;
  protected readonly formatFigure = formatFigure;

  /** One at most. As a list, so that another tab gets fields of its own. */
  protected readonly editors = computed(() =>
    this.tabs()
      .filter(({ isActive }) => isActive)
      .map(({ model, index }) => ({
        model,
        index,
        hasBounds: ORDERED_TYPES.includes(model.filterType),
        bounds: this.boundsOf(model, index),
        choices: this.choicesOf(model),
      })),
  );

  protected plainName(filter: DataFilterModel): string {
    return removeHtmlTags(this.translateFilterName(filter));
  }

  /** As the back end reads it, in the user's own notation or not. What is no figure stays as it was typed. */
  protected plainFigure(typed: string): string {
    const figure = readNumber(typed);
    return Number.isNaN(figure) ? typed : String(figure);
  }

  private boundsOf(model: DataFilterModel, index: number) {
    const bound = (value: FilterValue | undefined, set: (value?: FilterValue) => void) => ({
      value,
      set,
      date: value instanceof Date ? value : undefined,
    });
    const first = bound(model.filter, value => this.setFilterValue(value, index));
    const second = bound(model.filterTo, value => this.setFilterToValue(value, index));
    if (model.operator !== FilterOperatorTypes.Range) {
      return [{ ...first, label: this.plainName(model) }];
    }
    return [
      { ...first, label: translate(model.filterType === FilterTypes.Period ? 'report.filter.from' : 'from') },
      { ...second, label: translate('report.filter.to') },
    ];
  }

  private choicesOf({ filterType, filterOptions = [] }: DataFilterModel): Choice<FilterValue>[] {
    const choices =
      filterType === FilterTypes.Period
        ? this.availableReportPeriods().map(period => ({ value: period.getPeriodValue(), text: period.displayName() }))
        : filterOptions.map(({ name, value }) => ({ value, text: translate(name) }));
    return [{ value: '', text: translate('all') }, ...choices];
  }
}

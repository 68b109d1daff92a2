import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { translate } from '@jsverse/transloco';
import { DataFilterModel, FilterValue, isUnclear } from '@marlo/core/classes/reports/data-filter-model';
import { DataGridFilterTabsBaseComponent } from '@marlo/core/components/reporting/settings/data-grid-filter-tabs.base';
import { FilterOperatorTypes, FilterTypes } from '@marlo/core/constants/reports/filter-types';
import { NumberFieldDirective } from '@marlo/core/directives/number-field.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { dayText, dayjs } from '@marlo/core/utils/dates';
import { exampleAmount } from '@marlo/core/utils/numbers';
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
  imports: [FormsModule, InputDatepickerComponent, NumberFieldDirective, ReportSelectComponent, TranslationRootModule],
  templateUrl: './data-grid-filter-tabs.component.html',
  styleUrl: './data-grid-filter-tabs.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridFilterTabsComponent extends DataGridFilterTabsBaseComponent {
  protected readonly operators = OPERATORS;
  protected readonly answers = ANSWERS;
  protected readonly dayText = dayText;
  protected readonly exampleAmount = exampleAmount;
  protected readonly isUnclear = isUnclear;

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

  private boundsOf(model: DataFilterModel, index: number) {
    const bound = (value: FilterValue | undefined, set: (value?: FilterValue) => void) => {
      const isDay = value && model.filterType === FilterTypes.Date;
      return { value, set, date: isDay ? dayjs(String(value)).toDate() : undefined };
    };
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

import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { DataGridAddFilterBaseComponent } from '@marlo/core/components/reporting/settings/data-grid-add-filter.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { removeHtmlTags } from '@marlo/core/utils/texts';
import { MarloButtonComponent } from '@marlo/ui-kit/marlo-button/marlo-button.component';
import { ReportSelectComponent } from '../report-select/report-select.component';

@Component({
  selector: 'marlo-data-grid-add-filter',
  imports: [MarloButtonComponent, ReportSelectComponent, TranslationRootModule],
  template: `
    <report-select
      [label]="'report.filter.by' | transloco"
      [choices]="choices()"
      [value]="selectedMetric()?.field"
      (picked)="setSelectedMetric(report().getFilter($event))"
    />
    <marlo-button
      class="capitals"
      type="PRIMARY"
      [text]="'report.metrics.add_filter' | transloco"
      [disabled]="!selectedMetric()"
      (onClick)="addColumnFilter()"
    />
    <marlo-button class="capitals" type="TEXT" [text]="'reset' | transloco" (onClick)="reset()" />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    report-select {
      flex: 0 0 100%;
    }

    marlo-button {
      flex: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridAddFilterComponent extends DataGridAddFilterBaseComponent {
  protected readonly choices = computed(() =>
    this.sortedFilterModels().map(filter => ({
      value: filter.field,
      text: removeHtmlTags(this.translateFilterName(filter)),
      disabled: filter.filterTabVisible,
    })),
  );
}

import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { ReportPeriodSelectorBaseComponent } from '@marlo/core/components/reporting/settings/report-period-selector.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ReportSelectComponent } from '../report-select/report-select.component';

@Component({
  selector: 'marlo-report-period-selector',
  imports: [ReportSelectComponent, TranslationRootModule],
  template: `
    <report-select
      [label]="periodLabel() | transloco"
      [choices]="choices()"
      [value]="selectedReportPeriod()"
      [disabled]="periodDropdownDisabled()"
      (picked)="selectReportPeriod($event)"
    />
    @if (!periodFilter()) {
      <p>{{ 'report.period.not_applied' | transloco }}</p>
    }
  `,
  styles: `
    @use 'mixins';

    p {
      @include mixins.sub-line;

      margin-top: var(--space-1);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReportPeriodSelectorComponent extends ReportPeriodSelectorBaseComponent {
  protected readonly choices = computed(() =>
    this.availableReportPeriods().map(period => ({ value: period, text: period.displayName() })),
  );
}

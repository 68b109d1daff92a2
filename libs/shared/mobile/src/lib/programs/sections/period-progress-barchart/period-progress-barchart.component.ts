import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PeriodProgressBarchartBaseComponent } from '@marlo/core/components/programs/sections/period-progress-barchart.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { BarChartComponent } from '../../../common/charts/bar-chart.component';
import { ProgramChartCardComponent } from '../program-chart-card/program-chart-card.component';

/** The chosen month as up to three bars. */
@Component({
  selector: 'period-progress-barchart',
  imports: [BarChartComponent, ProgramChartCardComponent, TranslationRootModule],
  template: `
    <program-chart-card [programEntry]="programEntry()" [unit]="programPointsUnitsDisplay()" [isLoading]="isWaiting()">
      <marlo-bar-chart
        [label]="'programs.message.chart_of_month' | transloco"
        [data]="data()"
        [names]="barNames()"
        [colorScheme]="colorScheme"
        [horizontal]="true"
        [yAxis]="false"
        [barPadding]="5"
        [showDataLabel]="true"
        [legend]="true"
      />
    </program-chart-card>
  `,
  styles: `
    marlo-bar-chart {
      --chart-height: 10rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PeriodProgressBarchartComponent extends PeriodProgressBarchartBaseComponent {}

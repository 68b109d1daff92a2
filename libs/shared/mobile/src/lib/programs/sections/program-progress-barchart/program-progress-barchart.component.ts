import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramProgressBarchartBaseComponent } from '@marlo/core/components/programs/sections/program-progress-barchart.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { BarChartComponent } from '../../../common/charts/bar-chart.component';
import { ProgramChartCardComponent } from '../program-chart-card/program-chart-card.component';

/** The months of a run as groups of bars. */
@Component({
  selector: 'program-progress-barchart',
  imports: [BarChartComponent, ProgramChartCardComponent, TranslationRootModule],
  template: `
    <program-chart-card [programEntry]="programEntry()" [unit]="programPointsUnitsDisplay()" [isLoading]="isWaiting()">
      <marlo-bar-chart
        [label]="'programs.message.chart_of_months' | transloco"
        [data]="data()"
        [names]="barNames()"
        [colorScheme]="colorScheme"
        [barPadding]="4"
        [legend]="true"
      />
    </program-chart-card>
  `,
  styles: `
    marlo-bar-chart {
      --chart-height: 15rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramProgressBarchartComponent extends ProgramProgressBarchartBaseComponent {}

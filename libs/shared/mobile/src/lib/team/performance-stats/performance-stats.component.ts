/*
 * Hands the current and the previous month from the base class to the week statistics, with the
 * average switched on and no logic of its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PerformanceStatsBaseComponent } from '@marlo/core/components/team/performance-stats.base';
import { WeekStatsComponent } from '../week-stats/week-stats.component';

@Component({
  selector: 'performance-stats',
  imports: [WeekStatsComponent],
  template: `<week-stats withAverage [current]="currentMonth()" [previous]="prevMonth()" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PerformanceStatsComponent extends PerformanceStatsBaseComponent {}

/*
 * Shows one figure with its change in percent and its title. The base class works out the value
 * and the change, and this class only lays them out. A change of 0 is still shown, since the
 * template tests for undefined and not for a falsy value. The title becomes a button as soon as
 * there is a tooltip title or content, and that button opens and closes the explanation.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PerformanceStatBaseComponent } from '@marlo/core/components/team/performance-stat.base';

@Component({
  selector: 'performance-stat',
  template: `
    @let percent = change();
    <p class="component__line">
      <strong class="component__value">{{ shownValue() }}</strong>
      @if (percent !== undefined) {
        <span class="component__change" [class.negative]="percent < 0">{{ percent }}%</span>
      }
    </p>
    @if (tooltipTitle() || tooltipContent()) {
      <button
        type="button"
        class="component__title"
        [attr.aria-expanded]="showTooltip()"
        (click)="showTooltip.set(!showTooltip())"
      >
        {{ title() }} <i class="icon-tooltip" aria-hidden="true"></i>
      </button>
      @if (showTooltip()) {
        <p class="component__tooltip" role="status">
          <strong>{{ tooltipTitle() }}</strong>
          {{ tooltipContent() }}
        </p>
      }
    } @else {
      <p class="component__title">{{ title() }}</p>
    }
  `,
  styleUrl: './performance-stat.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PerformanceStatComponent extends PerformanceStatBaseComponent {}

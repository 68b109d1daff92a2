/*
 * Lays out the counts of one week in two columns, with the matching counts of an earlier week for
 * comparison. The parent passes both weeks; the shared functions for week figures read a count or
 * an average order from a week's user, for the given metric. If the current week is missing, a
 * placeholder takes the place of the counts and the average, even when an earlier week is there.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { WEEK_COUNTS, averageOrderOf, consultantLabel, countOf } from '@marlo/core/components/team/week-figures';
import { TrendingUsersMetric } from '@marlo/core/constants/reports/trending-users-metric';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PerformanceWeek } from '@marlo/core/services/team/performance-series';
import { NoWeekFiguresComponent } from '../no-week-figures/no-week-figures.component';
import { PerformanceStatComponent } from '../performance-stat/performance-stat.component';

/** The counts of one week, each against that of an earlier week. */
@Component({
  selector: 'week-stats',
  imports: [NoWeekFiguresComponent, PerformanceStatComponent, TranslationRootModule],
  template: `
    <div class="wide">
      <h2 class="section-heading">{{ 'month_to_date_progress' | transloco }}</h2>
      <p class="note">{{ 'performance.weeks_compared' | transloco }}</p>
    </div>
    @if (current()) {
      @for (count of counts; track count.field) {
        <performance-stat
          [title]="count.title | transloco: { consultantLabel: consultantLabel() }"
          [currentValue]="countOf(current()?.user, count.field, metric())"
          [previousValue]="countOf(previous()?.user, count.field, metric())"
        />
      }
      @if (withAverage()) {
        <performance-stat
          rounded
          class="wide"
          [title]="'avg_order_size' | transloco"
          [currentValue]="averageOrderOf(current()?.user, metric())"
          [previousValue]="averageOrderOf(previous()?.user, metric())"
        />
      }
    } @else {
      <no-week-figures class="wide" />
    }
  `,
  styles: `
    @use 'mixins';
    @use 'screen';

    :host {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-3);
    }

    .wide {
      grid-column: 1 / -1;
    }

    .note {
      @include mixins.sub-line;
    }

    performance-stat {
      @include mixins.surface;

      padding: var(--space-3) var(--space-2);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WeekStatsComponent {
  readonly current = input<PerformanceWeek>();
  /**
   * May be missing while the current week is there: the stats still show, and the functions get
   * undefined for the earlier user.
   */
  readonly previous = input<PerformanceWeek>();
  /** Whose counts they are; without one, the row's own. */
  readonly metric = input<TrendingUsersMetric>();
  /**
   * The transform lets a parent write the bare attribute: its mere presence gives true, while the
   * text "false" gives false.
   */
  readonly withAverage = input(false, { transform: booleanAttribute });

  /**
   * The right-hand side calls the imported function, not this field. It runs once per component,
   * and the template calls what it returned.
   */
  protected readonly consultantLabel = consultantLabel();
  /**
   * A template reaches only members of its class, so the imported list and the two functions below
   * are exposed as fields.
   */
  protected readonly counts = WEEK_COUNTS;
  protected readonly countOf = countOf;
  protected readonly averageOrderOf = averageOrderOf;
}

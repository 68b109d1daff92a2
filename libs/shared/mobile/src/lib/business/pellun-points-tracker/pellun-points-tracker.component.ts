/*
 * Shows one set of totals, for the month or for the lifetime, as columns of figures. type picks
 * the property of the metrics and is also the translation key of the heading, and the field of
 * each entry in FIGURES picks the number within that set. Metrics without the set give a message,
 * while absent metrics give columns with empty figures.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/**
 * The order here is the order of the columns. The const assertion keeps the field names as literal
 * types, so that they can index the totals.
 */
const FIGURES = [
  { field: 'points', label: 'points' },
  { field: 'groupPoints', label: 'group_points' },
  { field: 'enrollments', label: 'enrollments' },
] as const;

@Component({
  selector: 'pellun-points-tracker',
  imports: [TranslationRootModule, TranslocoDecimalPipe],
  template: `
    @let totals = businessMetrics()?.[type()];
    <section class="card">
      <h2 class="card__title">{{ type() | transloco }}</h2>
      @if (businessMetrics() && !totals) {
        <p class="card__text">{{ 'my-business.message.no-figures' | transloco }}</p>
      } @else {
        <div class="columns">
          @for (figure of figures(); track figure.field) {
            <div class="column">
              <p class="figure sent" [textContent]="totals?.[figure.field] ?? '' | translocoDecimal"></p>
              <p class="caption">{{ figure.label | transloco }}</p>
            </div>
          }
        </div>
      }
    </section>
  `,
  styleUrl: '../_widget.scss',
  styles: `
    // three long figures side by side
    .column .figure {
      font-size: var(--font-size-xl);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunPointsTrackerComponent {
  readonly businessMetrics = input<PartnerBusinessMetrics>();
  readonly type = input.required<'monthToDate' | 'lifetime'>();
  /** Whether the group points are shown. */
  readonly showGP = input(false, { transform: booleanAttribute });

  /**
   * Without showGP the points and enrollments remain, two columns; with it there are three.
   */
  protected readonly figures = computed(() => FIGURES.filter(({ field }) => this.showGP() || field !== 'groupPoints'));
}

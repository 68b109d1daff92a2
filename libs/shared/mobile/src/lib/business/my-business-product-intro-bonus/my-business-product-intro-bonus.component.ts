/*
 * Turns the number of counted enrollments into two icons, with the potential amount above and a
 * lock badge below. product_intro_bonus_count feeds awards, the two hasAward signals compare it
 * with their thresholds, and both the icon and its alternative text read those signals, so the two
 * can't disagree. The badge depends on product_intro_bonus_unlocked alone, not on the count.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** The two enrollments that earn the bonus, and whether it is doubled. */
@Component({
  selector: 'my-business-product-intro-bonus',
  imports: [TranslationRootModule],
  template: `
    @let metrics = businessMetrics();
    <section class="card">
      <h2 class="card__title">{{ 'product_introduction_bonus' | transloco }}</h2>
      <p>
        {{ 'potential_bonus' | transloco }}:
        <b>$<span class="sent" [textContent]="metrics?.product_intro_bonus_potential"></span></b>
      </p>
      <p class="caption">{{ 'pib.message.enroll' | transloco }}</p>
      <div class="columns">
        <img [src]="getAvatarIcon(1)" [alt]="(hasAwardOne() ? 'pib.enrolled' : 'pib.not_enrolled') | transloco" />
        <img [src]="getAvatarIcon(2)" [alt]="(hasAwardTwo() ? 'pib.enrolled' : 'pib.not_enrolled') | transloco" />
      </div>
      @if (metrics?.product_intro_bonus_unlocked) {
        <p class="badge badge--success">
          <i class="icon-unlocked" aria-hidden="true"></i>{{ 'double_pib_unlocked' | transloco }}
        </p>
      } @else {
        <p class="badge"><i class="icon-lock" aria-hidden="true"></i>{{ 'double_pib_locked' | transloco }}</p>
      }
    </section>
  `,
  styleUrl: './my-business-product-intro-bonus.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MyBusinessProductIntroBonusComponent {
  readonly businessMetrics = input<PartnerBusinessMetrics>();

  /**
   * Missing metrics or a missing count are taken as 0, which leaves both places unreached.
   */
  private readonly awards = computed(() => this.businessMetrics()?.product_intro_bonus_count ?? 0);
  /**
   * A count of 1 ticks the first place alone; 2 or more tick both.
   */
  readonly hasAwardOne = computed(() => this.awards() > 0);
  readonly hasAwardTwo = computed(() => this.awards() > 1);

  /**
   * The parameter type admits just 1 and 2, so whatever is not 1 can be treated as the second
   * place.
   */
  getAvatarIcon(idx: 1 | 2): string {
    const isReached = idx === 1 ? this.hasAwardOne() : this.hasAwardTwo();
    return isReached ? 'assets/img/tick.svg' : 'assets/img/icon/user_silhouette.svg';
  }
}

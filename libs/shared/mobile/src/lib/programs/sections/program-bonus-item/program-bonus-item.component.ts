import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { ProgramBonusItemBaseComponent } from '@marlo/core/components/programs/sections/program-bonus-item.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { ProgressCircleComponent } from '../../../common/progress-circle/progress-circle.component';

/** A tier's amount, and whether it is earned or how much is missing. */
@Component({
  selector: 'program-bonus-item',
  imports: [CoreModule, ProgressCircleComponent, TranslocoDecimalPipe],
  template: `
    <div class="tile tile--narrow">
      <p class="tile__title">{{ title() | transloco }}</p>
      <div class="ring" [class.ring--faded]="isProgressFaded()">
        <progress-circle
          background="var(--ring)"
          width="60px"
          height="60px"
          [showProgress]="false"
          [done]="done()"
          [total]="target()"
        />
        <img alt="" [class.faded]="isFaded()" [src]="rewardImage" />
        @if (!isFaded()) {
          <i class="ring__badge icon-tick" aria-hidden="true"></i>
        } @else if (!isMilestoneAchieved() && isMilestoneLocked()) {
          <i class="ring__badge icon-lock" aria-hidden="true"></i>
        }
      </div>
      <p class="amount" [class.amount--faded]="isFaded()">{{ rewardValue() | currency: currencyCode() }}</p>
      @if (disableReward()) {
        <p class="state">&nbsp;</p>
      } @else if (isMilestoneAchieved()) {
        <p class="state state--achieved" [innerHTML]="'programs.message.bonus_earned' | translocoHtml"></p>
      } @else {
        <p class="state">{{ 'programs.message.psqv_away' | transloco: { psqv: missing() | translocoDecimal } }}</p>
      }
    </div>
  `,
  styles: `
    @use 'program-tiles';

    @include program-tiles.ring;

    .amount {
      font-weight: var(--font-weight-bold);

      &--faded {
        color: var(--text-secondary);
        font-weight: var(--font-weight-regular);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramBonusItemComponent extends ProgramBonusItemBaseComponent {}

import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { INTENSITIES } from '@marlo/core/components/daily/daily-intensity';
import { DailyType } from '@marlo/core/constants/user-enums';
import { TapticClickDirective } from '@marlo/core/directives/taptic-click.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** The daily intensity as a bar of three stops. It only tells its host of taps. */
@Component({
  selector: 'power-toggle',
  imports: [TapticClickDirective, TranslationRootModule],
  template: `
    <p class="component__question">
      {{ 'how_do_you_feel_today?' | transloco }}
      <button
        tapticClick
        type="button"
        class="component__info"
        [attr.aria-label]="'daily.intensity.about' | transloco"
        (click)="toggleInfo.emit()"
      >
        <i class="icon-tooltip" aria-hidden="true"></i>
      </button>
    </p>
    <div class="component__bar">
      @for (dailyType of intensities; track dailyType) {
        <button
          tapticClick
          type="button"
          class="component__stop"
          [attr.aria-pressed]="dailyType === selected()"
          (click)="changeDailyType.emit(dailyType)"
        >
          {{ dailyType | transloco }}
          <span class="component__circle"></span>
        </button>
      }
    </div>
  `,
  styleUrl: './power-toggle.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PowerToggleComponent {
  readonly selected = input<DailyType>();
  readonly changeDailyType = output<DailyType>();
  readonly toggleInfo = output<void>();

  protected readonly intensities = INTENSITIES;
}

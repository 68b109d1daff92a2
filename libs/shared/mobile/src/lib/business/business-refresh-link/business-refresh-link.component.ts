import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BusinessRefresh } from '@marlo/core/components/business/business-refresh';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** Fetches the figures anew. */
@Component({
  selector: 'business-refresh-link',
  imports: [TranslationRootModule],
  template: `
    <button type="button" (click)="refresh.refreshBusinessData()">
      <i class="icon-loop" aria-hidden="true" [class.turning]="refresh.buttonClicked()"></i>
      {{ 'refresh' | transloco }}
    </button>
  `,
  styles: `
    @use 'mixins';

    button {
      @include mixins.tinted-button;

      display: flex;
      align-items: center;
      gap: var(--space-2);
    }

    .turning {
      animation: turn 1s linear infinite;
    }

    @include mixins.turn-keyframes;
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BusinessRefreshLinkComponent {
  protected readonly refresh = new BusinessRefresh();
}

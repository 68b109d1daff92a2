import { ChangeDetectionStrategy, Component } from '@angular/core';
import { OrderFrequencyPickerBaseComponent } from '@marlo/core/components/orders/recording/order-frequency-picker.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

@Component({
  selector: 'order-frequency-picker',
  imports: [TranslationRootModule],
  template: `
    @for (frequency of frequencies; track frequency) {
      <button
        type="button"
        class="chip"
        [class.component__button--active]="frequency === selected()"
        [attr.aria-pressed]="frequency === selected()"
        (click)="selectFrequencyType(frequency)"
      >
        {{ labelOf(frequency) | transloco }}
      </button>
    }
  `,
  styles: `
    @use 'chip';

    :host {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-3);
    }

    .chip {
      justify-content: center;
      min-height: var(--control-height);
      border-radius: var(--border-radius-md);
      font-size: var(--font-size-md);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderFrequencyPickerComponent extends OrderFrequencyPickerBaseComponent {}

import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AddOrderFormBaseComponent } from '@marlo/core/components/orders/recording/add-order-form.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatDay } from '@marlo/core/utils/dates';
import { InputDatepickerComponent } from '@marlo/ui-kit/input-datepicker/input-datepicker.component';
import { OrderFrequencyPickerComponent } from '../order-frequency-picker/order-frequency-picker.component';

@Component({
  selector: 'add-order-form',
  imports: [InputDatepickerComponent, OrderFrequencyPickerComponent, TranslationRootModule],
  template: `
    <div class="field">
      <p class="field__label">
        {{ 'recent_order_date' | transloco }}
        <span class="field__hint">({{ 'previous_or_next_is_acceptable' | transloco }})</span>
      </p>
      <input-datepicker
        [ariaLabel]="'recent_order_date' | transloco"
        [placeholder]="'example_date' | transloco: { date: example }"
        [dateModel]="orderDate()"
        (dateModelChange)="orderDateChange.emit($event)"
      />
    </div>
    <div class="field" role="group" [attr.aria-label]="'order_frequency' | transloco">
      <p class="field__label" aria-hidden="true">{{ 'order_frequency' | transloco }}</p>
      <order-frequency-picker
        [selected]="orderFrequency()"
        (frequencyModelChange)="orderFrequencyChange.emit($event)"
      />
    </div>
  `,
  styles: `
    @use 'field';

    :host {
      display: flex;
      flex-direction: column;
      gap: var(--space-5);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddOrderFormComponent extends AddOrderFormBaseComponent {
  protected readonly example = formatDay(this.dateModel);
}

import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { OrderTotalRow } from '@marlo/core/services/orders/order-figures';

/** The amounts under an order's lines. */
@Component({
  selector: 'order-totals',
  imports: [CustomCurrencyPipe, TranslationRootModule],
  template: `
    @if (rows().length) {
      <dl>
        @for (row of rows(); track $index) {
          <div [class.total]="row.translationKey === 'total'">
            <dt>
              {{ row.translationKey | transloco }}
              @if (row.descKey) {
                <small>{{ row.descKey | transloco }}</small>
              }
              @if (row.numberOfInstallments; as number) {
                <small>({{ 'payment_1_of_number' | transloco: { number } }})</small>
              }
            </dt>
            <dd>{{ row.value | currency: row.currency }}</dd>
          </div>
        }
      </dl>
    }
  `,
  styleUrl: './order-totals.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderTotalsComponent {
  readonly totals = input.required<readonly OrderTotalRow[]>();

  protected readonly rows = computed(() =>
    this.totals()
      .map(row => ({ ...row, value: Number(row.value) }))
      .filter(({ value }) => value && Number.isFinite(value)),
  );
}

import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { LineForm } from '@marlo/core/components/assign-to-orders/line-form';
import { NumberFieldDirective } from '@marlo/core/directives/number-field.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { follow } from '@marlo/core/utils/follow';
import { exampleAmount, numberFormat } from '@marlo/core/utils/numbers';
import { uniqueId } from '@marlo/ui-kit/abstracts/unique-id';
import { map, startWith } from 'rxjs';

/** The quantity and the total of one line, and what is wrong with them. */
@Component({
  selector: 'line-fields',
  imports: [NumberFieldDirective, ReactiveFormsModule, TranslationRootModule],
  templateUrl: './line-fields.component.html',
  styleUrl: './line-fields.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LineFieldsComponent {
  readonly form = input.required<LineForm>();
  /** How many there are to give. */
  readonly most = input.required<number>();

  protected readonly exampleAmount = exampleAmount;
  /** Where the prices beside the field have it. */
  private readonly dollar = numberFormat({ style: 'currency', currency: 'USD' }).formatToParts(1);
  protected readonly sign = this.dollar.find(({ type }) => type === 'currency')?.value;
  protected readonly isSignLast = this.dollar[0].type !== 'currency';
  protected readonly id = uniqueId('line');
  protected readonly errors = follow(this.form, ({ valueChanges, controls }) =>
    valueChanges.pipe(
      startWith(null),
      map(() => ({ quantity: controls.quantity.errors, total: controls.total.errors })),
    ),
  );
}

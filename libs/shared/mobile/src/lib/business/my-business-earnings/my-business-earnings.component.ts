/*
 * Shows the earnings card by giving the logic inherited from MyBusinessEarningsBaseComponent a
 * mobile template and stylesheet; MyBusinessModalComponent binds the year-to-date and lifetime
 * figures of the selected centre to it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MyBusinessEarningsBaseComponent } from '@marlo/core/components/business/my-business-earnings.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';

@Component({
  selector: 'my-business-earnings',
  imports: [CustomCurrencyPipe, TranslationRootModule],
  templateUrl: './my-business-earnings.component.html',
  styleUrl: './my-business-earnings.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MyBusinessEarningsComponent extends MyBusinessEarningsBaseComponent {}

import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { CustomerForm } from '@marlo/core/components/assign-to-orders/customer-form';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AddressFieldsComponent } from '../../common/address-fields/address-fields.component';
import { NameFieldsComponent } from '../../common/name-fields/name-fields.component';
import { TextFieldComponent } from '../../common/text-field/text-field.component';

/** The fields of an order's customer. */
@Component({
  selector: 'customer-fields',
  imports: [AddressFieldsComponent, NameFieldsComponent, TextFieldComponent, TranslationRootModule],
  template: `
    @let fields = form().controls;
    <p class="screen__lead">{{ 'stock.customer_needs' | transloco }}</p>
    <div class="section">
      <name-fields [first]="fields.first_name" [last]="fields.last_name" />
      <text-field
        isRequired
        kind="email"
        [control]="email()"
        [label]="'email_address' | transloco"
        [messages]="{ pattern: 'email_must_be_valid' }"
      />
      <text-field
        isRequired
        kind="phone"
        [control]="phone()"
        [label]="'contact-form.phone' | transloco"
        [messages]="{ pattern: 'phone_must_be_valid' }"
      />
    </div>

    <address-fields [controls]="fields" />
  `,
  styles: `
    @use 'form';

    :host {
      @extend .screen;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerFieldsComponent {
  readonly form = input.required<CustomerForm>();
  readonly email = input.required<FormControl<string>>();
  readonly phone = input.required<FormControl<string>>();
}

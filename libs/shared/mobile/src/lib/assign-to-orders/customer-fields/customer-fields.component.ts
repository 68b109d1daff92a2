import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CustomerForm } from '@marlo/core/components/assign-to-orders/customer-form';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { NameFieldsComponent } from '../../common/name-fields/name-fields.component';
import { TextFieldComponent } from '../../common/text-field/text-field.component';

/** The fields of an order's customer. */
@Component({
  selector: 'customer-fields',
  imports: [NameFieldsComponent, TextFieldComponent, TranslationRootModule],
  template: `
    @let fields = form().controls;
    <p class="screen__lead">{{ 'stock.customer_needs' | transloco }}</p>
    <div class="section">
      <name-fields [first]="fields.first_name" [last]="fields.last_name" />
      <text-field
        isRequired
        kind="email"
        [control]="fields.email"
        [label]="'email_address' | transloco"
        [messages]="{ pattern: 'email_must_be_valid' }"
      />
      <text-field
        isRequired
        kind="phone"
        [control]="fields.phone"
        [label]="'contact-form.phone' | transloco"
        [messages]="{ pattern: 'phone_must_be_valid' }"
      />
    </div>

    <section class="section">
      <h2 class="section-heading">{{ 'contact-form.address' | transloco }}</h2>
      <text-field [control]="fields.address1" [label]="'contact-form.street' | transloco" />
      <div class="field-row">
        <text-field [control]="fields.city" [label]="'contact-form.city' | transloco" />
        <text-field [control]="fields.region" [label]="'contact-form.region' | transloco" />
      </div>
      <div class="field-row">
        <text-field [control]="fields.postal" [label]="'contact-form.postal' | transloco" />
        <text-field [control]="fields.country" [label]="'contact-form.country' | transloco" />
      </div>
    </section>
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
}

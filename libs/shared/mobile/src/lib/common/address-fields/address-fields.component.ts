import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TextFieldComponent } from '../text-field/text-field.component';

type AddressPart = 'address1' | 'city' | 'region' | 'postal' | 'country';

/** A form's section for an address that is typed. */
@Component({
  selector: 'address-fields',
  imports: [TextFieldComponent, TranslationRootModule],
  template: `
    @let fields = controls();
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
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddressFieldsComponent {
  readonly controls = input.required<Record<AddressPart, FormControl<string>>>();
}

/*
 * Draws the form for a contact's basic details, made up of name, address, social and plain text
 * fields. State and logic come from the base class, including `form`, `typed`, `contactChange` and
 * `validChange`, which the spec uses; this class supplies only the template and styles.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ContactInfoFormBaseComponent } from '@marlo/core/components/contacts/contact-info-form.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AddressFieldsComponent } from '../../../common/address-fields/address-fields.component';
import { NameFieldsComponent } from '../../../common/name-fields/name-fields.component';
import { TextFieldComponent } from '../../../common/text-field/text-field.component';
import { SocialFieldsComponent } from '../social-fields/social-fields.component';

/**
 * The order of the inputs in the template matters to the spec, which finds each one by the
 * position of its control.
 */
@Component({
  selector: 'contact-basic-info-form',
  imports: [
    AddressFieldsComponent,
    NameFieldsComponent,
    SocialFieldsComponent,
    TextFieldComponent,
    TranslationRootModule,
  ],
  templateUrl: './contact-basic-info-form.component.html',
  styles: `
    @use 'form';
    @use 'list-row';

    :host {
      display: flex;
      flex-direction: column;
      gap: var(--space-5);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactBasicInfoFormComponent extends ContactInfoFormBaseComponent {}

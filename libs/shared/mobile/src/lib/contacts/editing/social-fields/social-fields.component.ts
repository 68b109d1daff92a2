import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TextFieldComponent } from '../../../common/text-field/text-field.component';

/** The part of a contact's form that asks for their social profiles. */
@Component({
  selector: 'social-fields',
  imports: [TextFieldComponent, TranslationRootModule],
  template: `
    @let hint = 'contact-form.handle' | transloco;
    <section class="section">
      <h2 class="section-heading">{{ 'contact-form.social' | transloco }}</h2>
      <text-field kind="handle" [control]="facebook()" [label]="'facebook' | transloco" [placeholder]="hint" />
      <text-field kind="handle" [control]="instagram()" [label]="'instagram' | transloco" [placeholder]="hint" />
      <text-field kind="handle" [control]="linkedin()" [label]="'linkedin' | transloco" [placeholder]="hint" />
    </section>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SocialFieldsComponent {
  readonly facebook = input.required<FormControl<string>>();
  readonly instagram = input.required<FormControl<string>>();
  readonly linkedin = input.required<FormControl<string>>();
}

import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetButtonComponent } from '../../../common/action-sheet-button/action-sheet-button.component';

/** A sheet's two ways to add somebody. */
@Component({
  selector: 'add-person-buttons',
  imports: [ActionSheetButtonComponent, TranslationRootModule],
  template: `
    <action-sheet-button
      icon="icon-mobile-contact"
      [text]="text()"
      [subtext]="'from_your_phone' | transloco"
      (click)="fromPhone.emit()"
    />
    <action-sheet-button
      icon="icon-mobile-manual"
      [text]="text()"
      [subtext]="'manually' | transloco"
      (click)="manually.emit()"
    />
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddPersonButtonsComponent {
  /** Says who is added. */
  readonly text = input.required<string>();
  readonly fromPhone = output<void>();
  readonly manually = output<void>();
}

import { ChangeDetectionStrategy, Component, ElementRef, afterNextRender, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { MLMPickerBaseComponent } from '@marlo/core/components/sign-in/mlm-picker.base';
import { ShortTextDirective } from '@marlo/core/directives/short-text.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';

@Component({
  selector: 'mlm-picker',
  imports: [FormsModule, PrimaryButtonComponent, ShortTextDirective, TranslationRootModule],
  templateUrl: './mlm-picker.component.html',
  styles: `
    @use 'field';
    @use 'list-row';

    :host {
      display: grid;
      gap: var(--space-4);
    }

    img {
      object-fit: contain;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MLMPickerComponent extends MLMPickerBaseComponent {
  private readonly search = viewChild.required<ElementRef<HTMLInputElement>>('search');

  constructor() {
    super();
    afterNextRender(() => this.search().nativeElement.focus());
  }
}

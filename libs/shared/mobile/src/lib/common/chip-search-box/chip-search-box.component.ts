import { ChangeDetectionStrategy, Component, ElementRef, effect, input, viewChild } from '@angular/core';
import { isShownByKey } from '@marlo/core/components/search/chip-matching';
import { ChipSearchBase } from '@marlo/core/components/search/chip-search.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** The field of a search with chips. The screen lists the suggestions. */
@Component({
  selector: 'chip-search-box',
  imports: [TranslationRootModule],
  templateUrl: './chip-search-box.component.html',
  styleUrl: './chip-search-box.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChipSearchBoxComponent {
  readonly search = input.required<ChipSearchBase>();
  readonly placeholder = input.required<string>();
  /** "orders" and "prospects" have colours of their own. */
  readonly theme = input<string>();

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected readonly isShownByKey = isShownByKey;

  constructor() {
    effect(() => {
      if (!this.search().hasFocus()) {
        // the keyboard makes way for the results, and the next tap starts a search again
        this.field().nativeElement.blur();
      }
    });
  }
}

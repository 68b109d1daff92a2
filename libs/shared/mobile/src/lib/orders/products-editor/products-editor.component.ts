import { ChangeDetectionStrategy, Component, ElementRef, computed, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ProductsEditorBaseComponent } from '@marlo/core/components/orders/recording/products-editor.base';
import { ArrowKeysDirective } from '@marlo/core/directives/arrow-keys.directive';
import { ShortTextDirective } from '@marlo/core/directives/short-text.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { drawnCount } from '@marlo/core/utils/drawn-count';

/** Some more than the list shows; one letter may bring a whole catalogue. */
const SUGGESTIONS_AT_ONCE = 20;

@Component({
  selector: 'products-editor',
  imports: [ArrowKeysDirective, FormsModule, ShortTextDirective, TranslationRootModule],
  templateUrl: './products-editor.component.html',
  styleUrl: './products-editor.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductsEditorComponent extends ProductsEditorBaseComponent {
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  private readonly suggestionCount = drawnCount(this.end, SUGGESTIONS_AT_ONCE);
  protected readonly drawnProducts = computed(() => this.searchedProducts().slice(0, this.suggestionCount()));
}

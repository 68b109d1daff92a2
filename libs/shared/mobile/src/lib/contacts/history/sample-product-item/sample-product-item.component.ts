import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SampleProductItemBaseComponent } from '@marlo/core/components/contacts/samples/sample-product-item.base';
import { LazyImageDirective } from '@marlo/core/directives/lazy-image.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

@Component({
  selector: 'sample-product-item',
  imports: [LazyImageDirective, TranslationRootModule],
  template: `
    @let item = product();
    <button
      type="button"
      class="card"
      [attr.aria-pressed]="!!selected()"
      [disabled]="!canBeSelected()"
      (click)="toggleSelectedSampleProduct()"
    >
      @if (item.image_url) {
        <img alt="" width="56" height="56" [src]="item.image_url" />
      }
      <span class="texts">
        <strong [innerHTML]="item.name | translocoHtml"></strong>
        @if (item.description) {
          <span class="description" [innerHTML]="item.description | translocoHtml"></span>
        }
      </span>
      @if (canBeSelected() || selected()) {
        <i class="mark icon-tick" aria-hidden="true"></i>
      }
    </button>
  `,
  styleUrl: './sample-product-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SampleProductItemComponent extends SampleProductItemBaseComponent {}

import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SolutionToolResult } from '@marlo/core/classes/contacts/solution-tool-result';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** The products that the firm's solution tool has recommended to a contact. */
@Component({
  selector: 'solution-tool-result-details',
  imports: [TranslationRootModule],
  template: `
    <h3>{{ 'recommended_products' | transloco }}</h3>
    <ul>
      @for (product of solutionToolResult()?.product_recommendations; track $index) {
        <li>{{ product.name }}</li>
      }
    </ul>
  `,
  styles: `
    @use '../recent-history-item/entry-details';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolutionToolResultDetailsComponent {
  readonly solutionToolResult = input<SolutionToolResult>();
}

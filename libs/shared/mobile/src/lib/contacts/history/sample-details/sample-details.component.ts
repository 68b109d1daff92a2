import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SampleDetailsBaseComponent } from '@marlo/core/components/contacts/samples/sample-details.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

@Component({
  selector: 'sample-details',
  imports: [TranslationRootModule],
  template: `
    <h3>{{ 'product' | transloco }}</h3>
    <ul>
      @for (row of rows(); track row.id) {
        @let unnamed = productsStatus() === 'loaded' ? 'no_longer_offered' : 'loading_ellipsis';
        @let name = row.name || unnamed | transloco;
        <li>
          {{ name }}
          <button
            type="button"
            [attr.aria-label]="'remove_sample_name' | transloco: { name }"
            (click)="deleteSampleProductFromSentSample(row.id)"
          >
            <i class="icon-trashcan-outline" aria-hidden="true"></i>
          </button>
        </li>
      }
    </ul>
  `,
  styles: `
    @use 'mixins';
    @use '../recent-history-item/entry-details';

    button {
      @include mixins.icon-button;

      color: var(--text-secondary);
      font-size: 20px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SampleDetailsComponent extends SampleDetailsBaseComponent {}

import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../empty-state/empty-state.component';

/** Stands in place of a list in which a search has left nothing. */
@Component({
  selector: 'no-filter-results',
  imports: [EmptyStateComponent, TranslationRootModule],
  template: `
    <empty-state
      icon="ghostbusters"
      [title]="'no_match' | transloco"
      [text]="'your_search_returned_no_results' | transloco"
    />
  `,
  host: { role: 'status', style: 'display: block; margin-block: auto' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoFilterResultsComponent {}

import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { TaskSearchBaseComponent } from '@marlo/core/components/search/task-search.base';
import { languageArrivals } from '@marlo/core/services/locale/message-transpiler';
import { ChipSearchBoxComponent } from '../../../common/chip-search-box/chip-search-box.component';

/** The search field above a list of tasks. */
@Component({
  selector: 'task-search-autocomplete',
  imports: [ChipSearchBoxComponent],
  template: `<chip-search-box [search]="this" [placeholder]="placeholder()" [theme]="searchType()" />`,
  host: { style: 'display: block; min-width: 0' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskSearchAutoCompleteComponent extends TaskSearchBaseComponent {
  readonly placeholder = computed(() => {
    languageArrivals();
    return this.searchPieces().length ? '' : translate('task-search.placeholder.search');
  });
}

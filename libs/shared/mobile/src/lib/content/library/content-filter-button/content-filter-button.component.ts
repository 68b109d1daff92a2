import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { SortOption } from '@marlo/core/classes/list-sort';
import { FilterOption } from '@marlo/core/components/content/library/filter-option';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { openFilterSheet } from '../content-filter-action-sheet/open-filter-sheet';

/** Each value is also the text key of the button's caption. */
export enum ContentFilterButtonType {
  Filter = 'filter',
  Sort = 'sort',
}

export function getSortKey({ name, order }: SortOption): string {
  return `${name}_${order}`;
}

function asRow(option: FilterOption | SortOption): FilterOption {
  return 'value' in option ? option : { value: getSortKey(option), label: option.label };
}

/** Shows the chosen kind of content or the chosen sort, and offers the others. */
@Component({
  selector: 'content-filter-button',
  imports: [TranslationRootModule],
  template: `
    <button type="button" class="filter-button" aria-haspopup="dialog" (click)="openActionSheet()">
      <i aria-hidden="true" [class]="isSort() ? 'icon-sort-asc' : 'icon-filter'"></i>
      <span class="filter-button__texts">
        <small class="capitals">{{ type() | transloco }}:</small> {{ selectedText() || ('select' | transloco) }}
      </span>
      <i class="icon-chevron-down" aria-hidden="true"></i>
    </button>
  `,
  styles: `
    @use '../filter-button';

    :host {
      display: grid;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentFilterButtonComponent {
  private readonly modalService = inject(MarloModalService);

  readonly type = input.required<ContentFilterButtonType>();
  readonly value = input<FilterOption | SortOption>();
  readonly filterOptions = input<readonly FilterOption[]>([]);
  readonly sortOptions = input<readonly SortOption[]>([]);
  /** The kind's value, or the sort's key. */
  readonly onSelectionUpdate = output<string>();

  protected readonly isSort = computed(() => this.type() === ContentFilterButtonType.Sort);
  private readonly selected = linkedSignal(() => {
    const value = this.value();
    return value && asRow(value);
  });
  readonly selectedText = computed(() => this.selected()?.label ?? '');
  readonly selectedValue = computed(() => this.selected()?.value);

  async openActionSheet(): Promise<void> {
    const row = await openFilterSheet(this.modalService, this.type(), this.getItems(), this.selectedValue());
    if (row) {
      this.selected.set(row);
      this.onSelectionUpdate.emit(row.value);
    }
  }

  private getItems(): readonly FilterOption[] {
    return this.isSort() ? this.sortOptions().map(asRow) : this.filterOptions();
  }
}

import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { ListSort, SortOption, tappedSort } from '@marlo/core/classes/list-sort';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../../services/own-modal';

const DIRECTIONS = {
  text: { asc: 'alphabetical_az', desc: 'alphabetical_za' },
  date: { asc: 'oldest_first', desc: 'newest_first' },
  number: { asc: 'lowest_first', desc: 'highest_first' },
};

/** One tap chooses a sort; a tap on the same one next time turns it round. */
@Component({
  selector: 'marlo-sort-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="'sort' | transloco">
        @for (option of sortOptions(); track $index) {
          @let active = option.name === activeSort()?.name ? activeSort() : undefined;
          <action-sheet-button
            [class.active]="active"
            [icon]="active ? (active.order === 'asc' ? 'icon-arrow-expand' : 'icon-arrow-collapse') : 'icon-sort-desc'"
            [text]="option.label | transloco | escapeHtml"
            [subtext]="active && directionOf(active)"
            [attr.data-property]="option.name"
            (click)="setActiveSort(option)"
          />
        }
      </action-sheet-block>
    </action-sheet>
  `,
  styles: `
    :host {
      display: contents;
    }

    .active {
      --button-fill: var(--brand-tint);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SortModalComponent {
  readonly ownModal = inject<OwnModal<ListSort>>(OwnModal);

  /** A label is a text key or a finished text. */
  readonly sortOptions = input.required<readonly SortOption[]>();
  readonly activeSort = input<SortOption>();

  setActiveSort(sortOption: SortOption): void {
    this.ownModal.dismiss(tappedSort(sortOption, this.activeSort()));
  }

  close(): void {
    this.ownModal.dismiss();
  }

  protected directionOf({ type, order }: SortOption): string {
    return translate(DIRECTIONS[type ?? 'text'][order ?? 'desc']);
  }
}

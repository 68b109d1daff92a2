import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FilterOption } from '@marlo/core/components/content/library/filter-option';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../../services/own-modal';

/** The choices of one filter. It closes with the one that is tapped. */
@Component({
  selector: 'content-filter-action-sheet',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="label() | transloco">
        <div class="list" role="radiogroup" [attr.aria-label]="label() | transloco">
          @for (item of items(); track $index) {
            <button
              type="button"
              role="radio"
              class="list-row"
              [class.component__group-start]="item.startsGroup"
              [attr.aria-checked]="item.value === value()"
              (click)="selectItem(item)"
            >
              {{ item.label }}
            </button>
          }
        </div>
      </action-sheet-block>
    </action-sheet>
  `,
  styleUrl: './content-filter-action-sheet.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentFilterActionSheetComponent {
  readonly ownModal = inject<OwnModal<FilterOption>>(OwnModal);

  /** The title's text key. */
  readonly label = input.required<string>();
  readonly items = input.required<readonly FilterOption[]>();
  readonly value = input('');

  selectItem(item: FilterOption): void {
    this.ownModal.dismiss(item);
  }

  close(): void {
    this.ownModal.dismiss();
  }
}

/*
 * Draws one entry of a checklist as a row with a status circle, its text and, where it can be
 * tapped, a chevron. The state comes from the base class; this class adds the markup alone.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChecklistItemBaseComponent } from '@marlo/core/components/settings/checklist-item.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/**
 * Processing goes before checked: an entry with both shows the turning loop, not the tick. Of the
 * three circles just the tick has a label for screen readers.
 */
@Component({
  selector: 'checklist-item',
  imports: [TranslationRootModule],
  template: `
    <button type="button" class="list-row" [class.list-row--selected]="active()" [disabled]="!clickable()">
      @if (processing()) {
        <i class="component__circle component__circle--processing icon-loop" aria-hidden="true"></i>
      } @else if (checked()) {
        <i
          class="component__circle component__circle--checked icon-tick"
          role="img"
          [attr.aria-label]="'done' | transloco"
        ></i>
      } @else {
        <span class="component__circle"></span>
      }
      <span class="option">{{ text() }}</span>
      @if (clickable()) {
        <i class="icon-chevron-right" aria-hidden="true"></i>
      }
    </button>
  `,
  styleUrl: './checklist-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChecklistItemComponent extends ChecklistItemBaseComponent {}

import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';

/** A titled group of a sheet's buttons. */
@Component({
  selector: 'action-sheet-block',
  template: `
    <p class="component__title" [attr.role]="text() ? 'heading' : null" [attr.aria-level]="text() ? 2 : null">
      {{ text() }}
    </p>
    <div class="component__content" [class.component__content--custom]="custom()"><ng-content /></div>
  `,
  styleUrl: './action-sheet-block.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActionSheetBlockComponent {
  readonly text = input<string | null>();
  /** One child a row, in place of two columns. */
  readonly custom = input(false, { transform: booleanAttribute });
}

/*
 * Draws a native button from its inputs and passes its clicks on as `onClick`. The type's value is
 * itself the CSS class, and also decides whether the glyph shows.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { ButtonType } from './marlo-button.enums';

/** The older button. In a form, it submits it. */
@Component({
  selector: 'marlo-button',
  template: `
    <button [class]="type()" [disabled]="disabled()" (click)="onClick.emit()">
      @if (type() === buttonType.toggle || type() === buttonType.text || (type() === buttonType.secondary && icon())) {
        <i class="button-icon" aria-hidden="true" [class]="icon()"></i>
      }
      @if (pictureIcon()) {
        <img alt="" [src]="pictureIcon()" />
      }
      <span [innerHTML]="text()"></span>
    </button>
  `,
  styleUrl: './marlo-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloButtonComponent {
  readonly text = input<string>();
  /** The glyph's full class; shown by secondary, toggle and text buttons. */
  readonly icon = input<string>();
  readonly type = input<ButtonType | `${ButtonType}`>(ButtonType.primary);
  readonly disabled = input(false);
  /**
   * Shown for each type once it is set, even beside a glyph.
   */
  readonly pictureIcon = input<string>();

  readonly onClick = output<void>();

  /**
   * Templates see only members of the class, so the enum is handed to them here.
   */
  protected readonly buttonType = ButtonType;
}

import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { ButtonType } from './marlo-button.enums';

/** The button of most screens. In a form, it submits it; a tap goes no further than to the listeners of its tag. */
@Component({
  selector: 'marlo-button',
  templateUrl: './marlo-button.component.html',
  styleUrl: './marlo-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(click)': '$event.stopPropagation()' },
})
export class MarloButtonComponent {
  readonly text = input<string>();
  /** The glyph's full class; shown by secondary buttons and toggles. */
  readonly icon = input<string>();
  /** Any other text gives a plain button. */
  readonly type = input<ButtonType | `${ButtonType}` | (string & {})>(ButtonType.primary);
  readonly disabled = input(false);
  /** Tells those who can't see a toggle whether it is on. */
  readonly pressed = input<boolean>();
  readonly pictureIcon = input<string>();

  readonly onClick = output<void>();

  /** A toggle keeps the gap before its text, also without a glyph. */
  protected readonly showsIcon = computed(
    () => this.type() === ButtonType.toggle || (this.type() === ButtonType.secondary && !!this.icon()),
  );
}

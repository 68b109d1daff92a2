/*
 * Turns its inputs into the classes of a native button and into matching sizes and colours for the
 * icon and spinner inside it. The type leads: it gives the size where none is chosen, and the
 * spinner's colour. The size in force then picks the parts' sizes from a table. All of this is
 * computed from signals, so a changed input updates just what depends on it.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { rootClasses } from '@marlo/ui-kit-web/abstracts/root-classes';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';
import {
  SpinnerColor,
  SpinnerSize,
  SpinnerType,
} from '@marlo/ui-kit-web/marlo-loader-spinner/marlo-loader-spinner.enums';
import { MarloLoaderSpinnerComponent } from '../marlo-loader-spinner/marlo-loader-spinner.component';
import {
  ButtonFontWeight,
  ButtonIconPosition,
  ButtonSize,
  ButtonTextAlign,
  ButtonType,
} from './marlo-button-new.enums';

/**
 * Types without an entry fall back to Medium in `size`.
 */
const DEFAULT_SIZES: Partial<Record<string, ButtonSize>> = {
  [ButtonType.Secondary]: ButtonSize.Small,
  [ButtonType.Utility]: ButtonSize.ExtraSmall,
};

/**
 * Keeps icon and spinner in step with the button. A utility button with no chosen size becomes
 * `xs`, and so gets an icon of 11 and the XXXSmall spinner.
 */
const PART_SIZES = {
  [ButtonSize.Large]: { icon: 24, spinner: SpinnerSize.Small },
  [ButtonSize.Medium]: { icon: 20, spinner: SpinnerSize.XSmall },
  [ButtonSize.Small]: { icon: 14, spinner: SpinnerSize.XXSmall },
  [ButtonSize.ExtraSmall]: { icon: 11, spinner: SpinnerSize.XXXSmall },
};

/**
 * Standard, secondary and utility have no entry and take the Text colour.
 */
const SPINNER_COLORS: Partial<Record<string, SpinnerColor>> = {
  [ButtonType.Primary]: SpinnerColor.White,
  [ButtonType.Brand]: SpinnerColor.White,
  [ButtonType.BrandLight]: SpinnerColor.Brand,
  [ButtonType.Danger]: SpinnerColor.White,
};

/** The newer button. It takes no press while it is busy, and submits no form. */
@Component({
  selector: 'marlo-button-new',
  imports: [MarloIconComponent, MarloLoaderSpinnerComponent],
  template: `
    <button type="button" [class]="classes()" [disabled]="disabled() || loader()" (click)="onClick.emit()">
      @if (icon()) {
        <marlo-icon class="component__icon" [icon]="icon()" [size]="sizes().icon" />
      }
      <span class="component__text" [innerHTML]="text()"></span>
      @if (loader()) {
        <marlo-loader-spinner
          class="component__loader"
          [type]="spinnerType"
          [size]="sizes().spinner"
          [color]="spinnerColor()"
        />
      }
    </button>
  `,
  styleUrl: './marlo-button-new.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloButtonNewComponent {
  /**
   * The union lets templates write the plain string, such as "danger", without the enum.
   */
  readonly type = input<ButtonType | `${ButtonType}`>(ButtonType.Primary);
  // eslint-disable-next-line @angular-eslint/no-input-rename -- `size` reads back the size in force
  readonly chosenSize = input<ButtonSize | `${ButtonSize}` | '' | undefined>(undefined, { alias: 'size' });
  readonly textAlign = input<`${ButtonTextAlign}`>(ButtonTextAlign.Left);
  readonly fontWeight = input<`${ButtonFontWeight}`>(ButtonFontWeight.Bold);
  /**
   * Only adds a class; in the markup the icon stands before the text either way.
   */
  readonly iconPosition = input<`${ButtonIconPosition}`>(ButtonIconPosition.Left);
  readonly icon = input<string>();
  readonly text = input<string>();
  /** As wide as its place. */
  readonly span = input(false);
  readonly shadow = input(false);
  readonly active = input(false);
  readonly loader = input(false);
  readonly disabled = input(false);

  readonly onClick = output<void>();

  /**
   * `||` rather than `??`, so that an empty string also counts as no choice.
   */
  readonly size = computed(() => this.chosenSize() || (DEFAULT_SIZES[this.type()] ?? ButtonSize.Medium));
  /**
   * A size outside the table gets Medium's parts, while `classes` still carries its name.
   */
  protected readonly sizes = computed(() => PART_SIZES[this.size()] ?? PART_SIZES[ButtonSize.Medium]);
  protected readonly spinnerType = SpinnerType.Blank;
  protected readonly spinnerColor = computed(() => SPINNER_COLORS[this.type()] ?? SpinnerColor.Text);
  /**
   * With all defaults the list is `primary`, `md`, `text-left`, `font-bold` and `icon-left`, and
   * no flag is set.
   */
  protected readonly classes = computed(() =>
    rootClasses(
      [
        this.type(),
        this.size(),
        `text-${this.textAlign()}`,
        `font-${this.fontWeight()}`,
        `icon-${this.iconPosition()}`,
      ],
      {
        disabled: this.disabled(),
        active: this.active(),
        loader: this.loader(),
        span: this.span(),
        shadow: this.shadow(),
      },
    ),
  );
}

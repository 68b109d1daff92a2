/*
 * Derives a button's classes, glyph size and spinner look from its inputs. One computed value
 * first settles the size in force, and the class list and both inner sizes build on it, so they
 * change together. The tables below map each type or size to its look, with a fallback where a key
 * has no entry.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { MarkupDirective } from '@marlo/core/directives/markup.directive';
import { rootClasses } from '@marlo/ui-kit/abstracts/root-classes';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { SpinnerColor, SpinnerSize, SpinnerType } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.enums';
import { MarloLoaderSpinnerComponent } from '../marlo-loader-spinner/marlo-loader-spinner.component';
import {
  ButtonFontWeight,
  ButtonIconPosition,
  ButtonSize,
  ButtonTextAlign,
  ButtonType,
} from './marlo-button-new.enums';

/**
 * Types without an entry are Large when no size is given.
 */
const DEFAULT_SIZES: Partial<Record<ButtonType, ButtonSize>> = {
  [ButtonType.Standard]: ButtonSize.Medium,
  [ButtonType.Inverted]: ButtonSize.Medium,
};

/**
 * In pixels, which marlo-icon turns into rem.
 */
const ICON_SIZES: Record<ButtonSize, number> = { xl: 32, lg: 28, md: 18, sm: 14, xs: 14 };

const LOADER_SIZES: Record<ButtonSize, SpinnerSize> = {
  xl: SpinnerSize.Small,
  lg: SpinnerSize.Small,
  md: SpinnerSize.XSmall,
  sm: SpinnerSize.XXSmall,
  xs: SpinnerSize.XXXSmall,
};

/**
 * Types without an entry get the spinner in the colour of text.
 */
const LOADER_COLORS: Partial<Record<ButtonType, SpinnerColor>> = {
  [ButtonType.Inverted]: SpinnerColor.Brand,
  [ButtonType.Brand]: SpinnerColor.White,
  [ButtonType.Danger]: SpinnerColor.White,
};

/** The button of modals and choices. A tap goes no further than to the listeners of its tag, and submits no form. */
@Component({
  selector: 'marlo-button-new',
  imports: [MarkupDirective, MarloIconComponent, MarloLoaderSpinnerComponent],
  templateUrl: './marlo-button-new.component.html',
  styleUrl: './marlo-button-new.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(click)': '$event.stopPropagation()' },
})
export class MarloButtonNewComponent {
  /**
   * The template literal type lets a template write type="brand" without importing the enum, whose
   * members alone would not accept a plain string.
   */
  readonly type = input<ButtonType | `${ButtonType}`>(ButtonType.Primary);
  readonly size = input<ButtonSize | `${ButtonSize}` | ''>();
  readonly textAlign = input<ButtonTextAlign | `${ButtonTextAlign}`>(ButtonTextAlign.Left);
  readonly fontWeight = input<ButtonFontWeight | `${ButtonFontWeight}`>(ButtonFontWeight.Normal);
  readonly iconPosition = input<ButtonIconPosition | `${ButtonIconPosition}`>(ButtonIconPosition.Left);
  /** For buttons that stand in a column of choices. */
  readonly span = input(false);
  readonly disabled = input(false);
  readonly active = input(false);
  readonly loader = input(false);
  readonly shadow = input(true);
  readonly icon = input<string>();
  readonly text = input<string>();
  readonly subText = input<string>();

  readonly onClick = output<void>();

  /**
   * The || lets an empty size fall through to the type's default just as a missing one does. A
   * standard button without a size thus becomes md, with a glyph of 18 and an XSmall spinner,
   * while a primary one becomes lg, with 28 and Small.
   */
  private readonly sizeInForce = computed(
    () => (this.size() || DEFAULT_SIZES[this.type() as ButtonType]) ?? ButtonSize.Large,
  );
  /**
   * The fallback equals the glyph of lg and serves a string that gets past the types at run time.
   */
  protected readonly iconSize = computed(() => ICON_SIZES[this.sizeInForce()] ?? 28);
  protected readonly loaderType = SpinnerType.Blank;
  protected readonly loaderSize = computed(() => LOADER_SIZES[this.sizeInForce()] ?? SpinnerSize.Small);
  protected readonly loaderColor = computed(() => LOADER_COLORS[this.type() as ButtonType] ?? SpinnerColor.Text);

  /**
   * The modifiers have a value whatever the inputs, while the states are flags passed by name. The
   * prefixes keep apart values that would otherwise collide, such as left for both the text and
   * the icon.
   */
  protected readonly classes = computed(() => {
    const states = {
      disabled: this.disabled(),
      active: this.active(),
      loader: this.loader(),
      span: this.span(),
      shadow: this.shadow(),
    };
    const modifiers = [
      this.type(),
      this.sizeInForce(),
      `text-${this.textAlign()}`,
      `font-${this.fontWeight()}`,
      `icon-${this.iconPosition()}`,
    ];
    return rootClasses(modifiers, states);
  });
}

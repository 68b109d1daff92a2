import { Directive, computed, input } from '@angular/core';
import { SpinnerColor, SpinnerSize, SpinnerType } from './marlo-loader-spinner.enums';

/** Says that something is loading; with an icon, a percentage or a message where asked for. */
@Directive({
  host: { role: 'status' },
})
export abstract class LoaderSpinnerBase {
  readonly type = input<SpinnerType>(SpinnerType.Icon);
  readonly size = input<SpinnerSize>(SpinnerSize.Large);
  readonly color = input<SpinnerColor>(SpinnerColor.Brand);
  readonly message = input<string>();
  readonly percent = input<number>();
  readonly icon = input<string>();

  /** Around the texts. */
  protected readonly blank: string = '';
  protected readonly spinnerType = SpinnerType;
  protected readonly classes = computed(
    () => `component component--${this.type()} component--${this.size()} component--color-${this.color()}`,
  );
}

import { Directive, input, signal } from '@angular/core';

/** A tile with a round picture, a title and a subtitle. The screen handles taps on its tag. */
@Directive()
export abstract class SimpleCardBase {
  readonly title = input<string>();
  readonly subtitle = input<string>();
  readonly imageSrc = input<string>();
  readonly icon = input<string>();
  readonly fixedSize = input(true);

  readonly imageError = signal(false);
}

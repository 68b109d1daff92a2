import { Directive, computed, input, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { interval } from 'rxjs';

export const INTERVAL_TIME = 1500;
/** Half of the way is covered by then. */
const HALF_TIME = 6000;

/** Runs down along a slowing curve for as long as it is shown; it never claims to be done. */
@Directive()
export abstract class LoaderBaseComponent {
  readonly message = input<string | null>();
  readonly inverse = input(false);
  readonly lightBackground = input(false);
  /** Milliseconds that count as passed already. */
  readonly elapsedTime = input(0);

  private readonly elapsed = linkedSignal(() => this.elapsedTime());

  /** From 0 towards 1. */
  readonly percentageFinished = signal(0);

  /** What is left, as a length in CSS. */
  readonly progress = computed(() => `${(1 - this.percentageFinished()) * 100}%`);

  constructor() {
    interval(INTERVAL_TIME)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.elapsed.update(time => time + INTERVAL_TIME);
        this.percentageFinished.set(Math.atan(this.elapsed() / HALF_TIME) / (Math.PI / 2));
      });
  }
}

import { signal } from '@angular/core';
import { Abandoned, Outcome } from './outcome';

type Write<T> = () => Promise<Outcome<T>>;

/**
 * What a button that saves needs. A tap while it is busy does nothing; `done` or `failed` hears of the write's own
 * outcome, also after the screen has closed, but not after a sign-out.
 *
 *     this.saving.run(() => this.tasksFacade.updateTask(task), saved => this.toast.show(…));
 */
export class Saving {
  private readonly isBusy = signal(false);
  readonly busy = this.isBusy.asReadonly();

  /** Free again with the answer. */
  run<T>(write: Write<T>, done?: (value: T) => unknown, failed?: (error: unknown) => unknown): void {
    void this.start(write, false, done, failed);
  }

  /** Free again only after a failure: for screens that close, and can still be tapped while they do. */
  once<T>(write: Write<T>, done?: (value: T) => unknown, failed?: (error: unknown) => unknown): void {
    void this.start(write, true, done, failed);
  }

  private async start<T>(
    write: Write<T>,
    staysBusy: boolean,
    done?: (value: T) => unknown,
    failed?: (error: unknown) => unknown,
  ): Promise<void> {
    if (this.isBusy()) {
      return;
    }
    this.isBusy.set(true);
    let outcome: Outcome<T> | undefined;
    try {
      outcome = await write();
    } finally {
      this.isBusy.set(staysBusy && !!outcome?.ok);
    }
    if (outcome.ok) {
      done?.(outcome.value);
    } else if (!(outcome.error instanceof Abandoned)) {
      failed?.(outcome.error);
    }
  }
}

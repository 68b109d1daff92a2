import { DestroyRef, Directive, Signal, inject, linkedSignal, signal } from '@angular/core';
import { Dictionary } from '@ngrx/entity';
import { IsStillMeant, stillMeant } from '../../services/common/picked-records';
import { withOwnNotice } from '../../store/changes/own-notices';
import { Outcome } from '../../utils/outcome';
import { Saving } from '../../utils/saving';

/** One act on many records that the user has picked. It reaches those that `remaining` lists, and the modal shows them. */
@Directive()
export abstract class BulkModalBase<T extends { id: string }> {
  protected readonly destroyRef = inject(DestroyRef);
  private readonly saving = new Saving();

  readonly isSaving = this.saving.busy;
  /** The last try has not gone through, or not for all. */
  readonly hasFailed = signal(false);
  /** What is still to be done, as it is stored now. While it is being written, the list stays as it was sent. */
  readonly remaining = linkedSignal<T[] | undefined, readonly T[]>({
    source: () => (this.isSaving() ? undefined : stillMeant(this.picked(), this.stored(), this.isStillMeant)),
    computation: (now, sent) => now ?? sent?.value ?? [],
  });

  protected abstract readonly picked: Signal<readonly T[]>;
  protected abstract readonly stored: Signal<Dictionary<T>>;
  protected abstract readonly isStillMeant: IsStillMeant<T>;

  /** Makes these the list's selection. */
  protected abstract select(records: readonly T[]): void;

  /** What is under way is no longer selected; what was refused is again, while the modal is there to try it once more. */
  protected saveAll<R>(
    write: (records: T[]) => Promise<Outcome<R>>,
    done?: (value: R) => void,
    failed?: (error: unknown) => void,
  ): void {
    const records = [...this.remaining()];
    this.saving.once(
      () => {
        this.hasFailed.set(false);
        this.select([]);
        return withOwnNotice(
          () => !this.destroyRef.destroyed,
          () => write(records),
        );
      },
      done,
      error => {
        this.hasFailed.set(true);
        failed?.(error);
        if (!this.destroyRef.destroyed) {
          this.select(this.remaining());
        }
      },
    );
  }
}

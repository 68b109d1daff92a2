import { Directive, inject, input, linkedSignal, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '../../../classes/contacts/contact';
import { Task } from '../../../classes/tasks/task';
import { arrivedOf } from '../../../services/rest/bulk-write';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { selectEntitiesTask } from '../../../store/selectors/tasks.selectors';
import { Outcome } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';

/** One write for many tasks. A second try sends only those that have not gone through. */
@Directive()
export abstract class BulkTasksModalBaseComponent {
  private readonly transloco = inject(TranslocoService);
  protected readonly tasksFacade = inject(TasksFacade);

  readonly tasks = input.required<readonly Task[]>();
  /** One for each task, so a contact may stand twice. */
  readonly contacts = input<readonly Contact[]>([]);

  private readonly storedTasks = inject(Store).selectSignal(selectEntitiesTask);
  private readonly saving = new Saving();
  private readonly written: Task[] = [];

  readonly isSaving = this.saving.busy;
  /** Tells what became of the last try. */
  readonly failure = signal<string | null>(null);
  /** The tasks that are still to be written. */
  readonly remaining = linkedSignal(() => this.tasks());

  /** Hands `write` the tasks as they are stored now, and `done` what all tries have written. */
  protected saveAll(write: (tasks: Task[]) => Promise<Outcome<Task[]>>, done: (written: Task[]) => void): void {
    this.saving.once(
      () => write(this.remaining().flatMap(({ id }) => this.storedTasks()[id] ?? [])),
      saved => done([...this.written, ...saved]),
      error => {
        const arrived = arrivedOf<Task>(error);
        const ids = new Set(arrived.map(({ id }) => id));
        this.written.push(...arrived);
        this.remaining.update(tasks => tasks.filter(({ id }) => !ids.has(id)));
        this.failure.set(
          this.written.length
            ? this.transloco.translate('tasks_partly_saved', { done: this.written.length, total: this.tasks().length })
            : this.transloco.translate('tasks_not_saved'),
        );
      },
    );
  }
}

import { Directive, computed, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '../../../classes/contacts/contact';
import { Task } from '../../../classes/tasks/task';
import { IsStillMeant, isTaskStillMeant } from '../../../services/common/picked-records';
import { arrivedOf } from '../../../services/rest/bulk-write';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { selectEntitiesTask } from '../../../store/selectors/tasks.selectors';
import { Outcome } from '../../../utils/outcome';
import { BulkModalBase } from '../../common/bulk-modal.base';

/** One write for many tasks. A second try sends only those that have not gone through. */
@Directive()
export abstract class BulkTasksModalBaseComponent extends BulkModalBase<Task> {
  private readonly store = inject(Store);
  private readonly transloco = inject(TranslocoService);
  protected readonly tasksFacade = inject(TasksFacade);

  readonly tasks = input.required<readonly Task[]>();
  /** One for each task, so a contact may stand twice. */
  readonly contacts = input<readonly Contact[]>([]);

  private readonly written = signal<readonly Task[]>([]);
  protected readonly picked = computed(() =>
    this.tasks().filter(({ id }) => !this.written().some(task => task.id === id)),
  );
  protected readonly stored = this.store.selectSignal(selectEntitiesTask);
  protected readonly isStillMeant: IsStillMeant<Task> = isTaskStillMeant;

  protected readonly remainingContacts = computed(() => this.contactsOf(this.remaining()));
  /** Tells what became of the last try, while there is something to try again. */
  readonly failure = computed(() => {
    const [done, left] = [this.written().length, this.remaining().length];
    if (!this.hasFailed() || !left) {
      return null;
    }
    return done
      ? this.transloco.translate('tasks_partly_saved', { done, total: done + left })
      : this.transloco.translate('tasks_not_saved');
  });

  protected contactsOf(tasks: readonly Task[]): Contact[] {
    const contacts = new Map(this.contacts().map(contact => [contact.id, contact]));
    return tasks.flatMap(task => contacts.get(task.contact_id ?? '') ?? []);
  }

  protected select(tasks: readonly Task[]): void {
    this.tasksFacade.setSelectedTasks(tasks);
  }

  /** Hands `done` what all tries have written. */
  protected writeAll(write: (tasks: Task[]) => Promise<Outcome<Task[]>>, done: (written: Task[]) => void): void {
    this.saveAll(
      write,
      saved => done([...this.written(), ...saved]),
      error => this.written.update(written => [...written, ...arrivedOf<Task>(error)]),
    );
  }
}

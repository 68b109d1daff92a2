import { Directive, OnInit, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Task } from '../../classes/tasks/task';
import { UserFacade } from '../../store/facades/user.facade';
import { Outcome } from '../../utils/outcome';
import { Saving } from '../../utils/saving';

/** How an assignment has ended: with the tasks that the back end has made for it, or not at all. */
@Directive()
export abstract class AssignOrderDisplayTasksModalBaseComponent implements OnInit {
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);

  readonly contactName = input.required<string>();
  /** Of the assignment that has just been sent. */
  readonly outcome = input.required<Promise<Outcome<Task[]>>>();

  readonly tasks = signal<readonly Task[] | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly saving = new Saving();

  /** The notice also reaches a user who has closed the step meanwhile. */
  ngOnInit(): void {
    const name = this.contactName();
    this.saving.run(
      this.outcome,
      tasks => this.tasks.set(tasks),
      () => {
        this.hasFailed.set(true);
        this.userFacade.notifyUser(this.transloco.translate('stock.not_assigned_to_name', { name }), true);
      },
    );
  }
}

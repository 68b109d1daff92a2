import { Directive, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '../../../classes/contacts/contact';
import { Task } from '../../../classes/tasks/task';
import { ContactType, isCategorizable } from '../../../constants/contacts/contact-types';
import { TaskType } from '../../../constants/task-types';
import { TasksArrived } from '../../../services/contacts/tasks-arrived';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { BulkContactsModalBaseComponent } from './bulk-contacts-modal.base';

/** Makes prospects of those who can become one, each with a reach-out for today. */
@Directive()
export abstract class BulkCategorizeProspectsModalBaseComponent extends BulkContactsModalBaseComponent {
  private readonly storedTasks = toSignal(inject(TasksFacade).allTasks$, { initialValue: [] });

  readonly categorizableContacts = computed(() => this.contacts().filter(canBecomeProspect));
  readonly unCategorizableContacts = computed(() => this.contacts().filter(contact => !canBecomeProspect(contact)));

  private idsBeforeFirstTry?: ReadonlySet<string>;
  private arrivedTasks: readonly Task[] = [];

  protected abstract goToAddNoteTags(contacts: Contact[]): void;

  save(): void {
    this.saveAll(
      () => {
        // the back office may have made a customer of somebody meanwhile
        const contacts = this.newest(this.categorizableContacts()).filter(isCategorizable);
        const prospects = this.retyped(contacts, ContactType.Prospect);
        return this.contactsFacade.bulkCategorizeContacts(prospects, this.reachoutTasks(prospects));
      },
      ({ contacts }) => {
        if (!this.destroyRef.destroyed) {
          this.goToAddNoteTags(contacts);
        }
      },
      error => (this.arrivedTasks = [...this.arrivedTasks, ...(error instanceof TasksArrived ? error.tasks : [])]),
    );
  }

  /** Nobody gets a second one at a second try, whether its answer came or only a later load has brought it. */
  private reachoutTasks(contacts: readonly Contact[]): Task[] {
    const known = (this.idsBeforeFirstTry ??= new Set(this.storedTasks().map(({ id }) => id)));
    const loaded = this.storedTasks().filter(task => task.task_type === TaskType.Reachout && !known.has(task.id));
    const served = new Set([...this.arrivedTasks, ...loaded].map(task => task.contact_id));
    const date_assigned = new Date().toISOString();
    return contacts
      .filter(({ id }) => !served.has(id))
      .map(
        ({ id }) => new Task({ task_type: TaskType.Reachout, contact_id: id, created_by_marlo: false, date_assigned }),
      );
  }
}

function canBecomeProspect(contact: Contact): boolean {
  return isCategorizable(contact) && contact.contact_type !== ContactType.Prospect;
}

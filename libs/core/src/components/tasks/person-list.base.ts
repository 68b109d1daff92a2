import { Directive, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { UserFacade } from '../../store/facades/user.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';

export const NUMBER_OF_NAMES = 2;

/** Whom a list of tasks is for: the first names, and how many more there are. */
@Directive()
export abstract class PersonListBaseComponent {
  private readonly contacts = inject(Store).selectSignal(selectEntitiesContact);

  /** At least one. */
  readonly tasks = input.required<readonly Task[]>();

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  private readonly tasksShortenedCopy = computed(() => this.tasks().slice(0, NUMBER_OF_NAMES));
  protected readonly names = computed(() =>
    this.tasksShortenedCopy()
      .map(task => this.getContact(task.contact_id).rawFullName())
      .join(', '),
  );
  protected readonly others = computed(() => Math.max(this.tasks().length - NUMBER_OF_NAMES, 0));

  getContact(contactId: string | undefined): Contact {
    return this.contacts()[contactId ?? ''] ?? new Contact();
  }
}

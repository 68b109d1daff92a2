/*
 * Turns the first three tasks into faces, each with a contact from the store, a picture and
 * initials. The contacts and missingImages are read inside the computed signal, so a contact that
 * arrives late or a picture that fails brings the faces up to date.
 */
import { Directive, computed, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ContactService } from '../../services/contacts/contact.service';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';

const NUMBER_OF_FACES = 3;

/** The faces of the first contacts of a list of tasks, and how many tasks there are. */
@Directive()
export abstract class TasksAvatarBaseComponent {
  protected readonly contactService = inject(ContactService);
  private readonly contacts = inject(Store).selectSignal(selectEntitiesContact);

  readonly tasks = input.required<readonly Task[]>();
  /** Contacts whose picture did not load. */
  protected readonly missingImages = signal<readonly string[]>([]);

  protected readonly faces = computed(() =>
    this.tasks()
      .slice(0, NUMBER_OF_FACES)
      .map(task => {
        const contact = this.getContact(task.contact_id);
        // A contact listed in missingImages gets an empty picture, but its initials are given
        // either way.
        const picture = this.missingImages().includes(contact.id) ? '' : contact.getPictureURL();
        return { taskId: task.id, contact, picture, initials: this.contactService.displayInitials(contact) };
      }),
  );

  /**
   * A task without a contact, or with one the store lacks, gets a blank Contact, so that faces can
   * call its methods unchecked.
   */
  getContact(contactId: string | undefined): Contact {
    return this.contacts()[contactId ?? ''] ?? new Contact();
  }
}

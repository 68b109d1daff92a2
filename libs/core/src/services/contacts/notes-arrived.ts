import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { PartlyRefused, arrivedOf } from '../rest/bulk-write';

/** Saving notes and tags for many contacts has failed, but these notes exist: to send them again would double them. */
export class NotesArrived extends PartlyRefused<Contact> {
  constructor(
    cause: unknown,
    readonly notes: readonly ContactNote[],
  ) {
    super(cause, arrivedOf<Contact>(cause));
  }
}

import { Contact } from '../../classes/contacts/contact';

/** A prospect was created, and their first task then refused: a second try must not create them again. */
export class ProspectWithoutTask extends Error {
  constructor(
    cause: unknown,
    readonly contact: Contact,
  ) {
    super('The prospect is stored without a task.', { cause });
  }
}

import { computed, inject, linkedSignal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { isWithheld } from '../../constants/contacts/withheld-contacts';
import { DoNotContactExceptions } from '../../constants/firms/do-not-contact-exceptions';
import { TasksQuery } from '../../store/queries/tasks.query';
import { sameItems } from '../../utils/same-items';

/** What keeps somebody from getting a text, as the lists say it beside them. */
export function obstacleToText(
  contact: Contact | undefined,
  tasksQuery: TasksQuery,
): 'do_not_contact' | 'add_phone' | undefined {
  if (contact && tasksQuery.isContactDoNotContact(contact, DoNotContactExceptions)) {
    return 'do_not_contact';
  }
  return contact?.getPhone() ? undefined : 'add_phone';
}

/**
 * Whom of a list the user has picked to get a message. Who leaves the list, or can't be texted any more, is out.
 * Make it where `inject` works.
 */
export class Recipients {
  private readonly tasksQuery = inject(TasksQuery);

  private readonly reachable = computed(() => this.reachableOf(this.everybody()));
  private readonly picked = linkedSignal<ReadonlySet<string>, readonly string[]>({
    source: this.reachable,
    computation: (reachable, picked) => (picked?.value ?? []).filter(id => reachable.has(id)),
    equal: sameItems,
  });

  /** Their ids, in the order of picking. */
  readonly ids = this.picked.asReadonly();
  /** Whether all on show are picked. */
  readonly allSelected = computed(() => {
    const [onShow, picked] = [this.reachableOf(this.onShow()), new Set(this.ids())];
    return onShow.size > 0 && [...onShow].every(id => picked.has(id));
  });

  /** `onShow` are those whom a search has left of everybody. */
  constructor(
    private readonly everybody: () => readonly Contact[],
    private readonly onShow = everybody,
  ) {}

  pick(ids: readonly string[]): void {
    this.picked.set(ids.filter(id => this.reachable().has(id)));
  }

  /** Picks just those on show, or nobody. */
  toggleAll(): void {
    this.picked.set(this.allSelected() ? [] : [...this.reachableOf(this.onShow())]);
  }

  private reachableOf(contacts: readonly Contact[]): ReadonlySet<string> {
    const reachable = contacts.filter(contact => !isWithheld(contact) && !obstacleToText(contact, this.tasksQuery));
    return new Set(reachable.map(({ id }) => id));
  }
}

import { computed, inject, linkedSignal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { isWithheld } from '../../constants/contacts/withheld-contacts';
import { DoNotContactExceptions } from '../../constants/firms/do-not-contact-exceptions';
import { TasksQuery } from '../../store/queries/tasks.query';
import { sameItems } from '../../utils/same-items';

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
    return new Set(contacts.filter(contact => this.canBeTexted(contact)).map(({ id }) => id));
  }

  private canBeTexted(contact: Contact): boolean {
    return (
      !!contact.getPhone() &&
      !isWithheld(contact) &&
      !this.tasksQuery.isContactDoNotContact(contact, DoNotContactExceptions)
    );
  }
}

import { Directive, input, output } from '@angular/core';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { ContactMethod, ContactMethods } from '../../constants/contacts/contact-methods';
import { EventNames } from '../../constants/event-names';

/** The ways of reaching people by which a list can be narrowed. The host keeps the selection. */
@Directive()
export abstract class ContactMethodTogglesBaseComponent {
  /** Entries of `ContactMethods` themselves, no copies. */
  readonly selectedItems = input<readonly AutoCompleteItem[]>([]);
  readonly disabled = input(false);
  /** A finished text. */
  readonly message = input('');
  readonly itemSelected = output<ContactMethod>();

  readonly contactMethods = ContactMethods.filter(method => method.filterMenu);
  protected readonly EventNames = EventNames;
}

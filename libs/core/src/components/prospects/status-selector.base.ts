import { Directive, booleanAttribute, input, output } from '@angular/core';
import { ProspectStatus } from '../../constants/contacts/contact-types';

/** Asks how interested a prospect is. What follows from the answer is up to the host. */
@Directive()
export abstract class StatusSelectorBaseComponent {
  /** The firm's word for a consultant. */
  readonly consultantLabel = input('consultant');
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly onSelect = output<ProspectStatus>();

  protected readonly ProspectStatus = ProspectStatus;
}

/*
 * Holds the state of a checklist line as inputs, without behaviour; a bare attribute such as
 * `checked` counts as true, and only `clickable` is on by default.
 */
import { Directive, booleanAttribute, input } from '@angular/core';

/** One line of a checklist. */
@Directive()
export abstract class ChecklistItemBaseComponent {
  readonly text = input<string>();
  readonly clickable = input(true, { transform: booleanAttribute });
  readonly checked = input(false, { transform: booleanAttribute });
  readonly processing = input(false, { transform: booleanAttribute });
  readonly active = input(false, { transform: booleanAttribute });
}

/*
 * Renders the same user icon each time with one line of text, its single input, so a list hands
 * over that text and nothing else about the contact.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';

/** Stands in a list for a contact that must not be shown. */
@Component({
  selector: 'disabled-contact-list-item',
  imports: [MarloIconComponent],
  template: `
    <div class="component">
      <marlo-icon class="component__icon" icon="user" [size]="34" />
      <p class="component__type">{{ type() }}</p>
    </div>
  `,
  styleUrl: './disabled-contact-list-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DisabledContactListItemComponent {
  readonly type = input<string>();
}

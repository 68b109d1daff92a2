import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import type { MarloModalService } from '../../../services/marlo-modal.service';

/** Shows who something is for; a tap asks for another choice. */
@Component({
  selector: 'recipient-field',
  imports: [AvatarComponent],
  template: `
    <div class="field" role="group" [attr.aria-label]="label()">
      <span class="field__label">{{ label() }}</span>
      <button type="button" class="field__control" [disabled]="disabled()" (click)="pick.emit()">
        @if (contact(); as contact) {
          <avatar small hideIcon [contact]="contact" />
          <span class="name">{{ contactService.nameInText(contact) }}</span>
        } @else {
          <span class="name name--missing">{{ placeholder() }}</span>
        }
        @if (!disabled()) {
          <i class="icon-search" aria-hidden="true"></i>
        }
      </button>
    </div>
  `,
  styleUrl: './recipient-field.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecipientFieldComponent {
  protected readonly contactService = inject(ContactService);

  readonly label = input.required<string>();
  readonly placeholder = input.required<string>();
  readonly contact = input<Contact>();
  readonly disabled = input(false);
  readonly pick = output<void>();
}

export async function pickRecipient(modalService: MarloModalService): Promise<Contact | undefined> {
  const picked = await modalService.open(
    () => import('../../../contacts/list/contact-select/contact-select.component').then(m => m.ContactSelectComponent),
    {},
    { answersEarly: true },
  );
  return picked?.contact;
}

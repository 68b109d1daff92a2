import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { AvatarComponent } from '../avatar/avatar.component';

/** A sentence about somebody, beside their picture. */
@Component({
  selector: 'avatar-text',
  imports: [AvatarComponent],
  template: `
    <div class="component" [class.isMobile]="isMobile()">
      <avatar [contact]="contact()" [small]="size() === 'small'" [medium]="size() === 'medium'" />
      <p [innerHTML]="message()"></p>
    </div>
  `,
  styleUrl: './avatar-text.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvatarTextComponent {
  readonly contact = input<Contact | MarloUser | null>();
  /** Markup: names in it are escaped by the host. */
  readonly message = input<string | null>('');
  readonly size = input<string>();
  readonly isMobile = input(false, { transform: booleanAttribute });
}

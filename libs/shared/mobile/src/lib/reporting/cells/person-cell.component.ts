import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { AvatarComponent } from '../../common/avatar/avatar.component';

/** The look of the grid's cells that name a person. */
@Component({
  selector: 'person-cell',
  imports: [AvatarComponent, NgTemplateOutlet],
  template: `
    <ng-template #content>
      @if (avatarOf(); as contact) {
        <avatar smaller hideIcon aria-hidden="true" [contact]="contact" />
      }
      <span class="name">{{ name() }}</span>
    </ng-template>
    @if (isTappable() && name()) {
      <button type="button" class="person" (click)="tap.emit()"><ng-container [ngTemplateOutlet]="content" /></button>
    } @else {
      <span class="person"><ng-container [ngTemplateOutlet]="content" /></span>
    }
  `,
  styleUrl: './person-cell.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PersonCellComponent {
  readonly name = input.required<string>();
  readonly avatarOf = input<Contact | MarloUser>();
  readonly isTappable = input(false);

  readonly tap = output<void>();
}

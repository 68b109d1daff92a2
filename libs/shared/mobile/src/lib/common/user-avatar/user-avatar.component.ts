import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { AvatarComponent } from '../avatar/avatar.component';

/** The avatar of whoever is signed in. */
@Component({
  selector: 'user-avatar',
  imports: [AvatarComponent],
  template: '<avatar [contact]="user()" [small]="small()" />',
  styles: ':host { display: inline-flex; flex: none; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UserAvatarComponent {
  readonly small = input(false, { transform: booleanAttribute });
  // accepted as on other avatars, and without effect
  readonly fluid = input(false, { transform: booleanAttribute });
  readonly contact = input<unknown>();

  protected readonly user = toSignal(inject(UserFacade).marloUser$);
}

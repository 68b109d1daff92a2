import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { TapticClickDirective } from '@marlo/core/directives/taptic-click.directive';
import { UserAvatarComponent } from '../user-avatar/user-avatar.component';

/** One large row of a menu screen. Screens listen to the native `click` of its tag. */
@Component({
  selector: 'menu-button',
  imports: [TapticClickDirective, UserAvatarComponent],
  template: `
    <button tapticClick type="button" class="component" [disabled]="disabled()">
      @if (icon()) {
        <span class="component__icon"><i aria-hidden="true" [class]="icon()"></i></span>
      }
      @if (avatar()) {
        <user-avatar small aria-hidden="true" />
      }
      <span class="component__texts">
        <span class="component__text">{{ text() }}</span>
        @if (subtext()) {
          <span class="component__subtext">{{ subtext() }}</span>
        }
      </span>
      <i class="component__arrow icon-chevron-right" aria-hidden="true"></i>
    </button>
  `,
  styleUrl: './menu-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuButtonComponent {
  readonly text = input<string | null>();
  readonly subtext = input<string | null>();
  /** A class of the icon font, such as "icon-settings". */
  readonly icon = input<string | null>();
  /** Shows the user's own picture. */
  readonly avatar = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
}

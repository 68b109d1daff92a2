/*
 * Renders a page of shared styles from a template file; the class is empty and the stylesheet does
 * the work. It adapts to its surroundings: inside .kit it widens by one spacing step on both
 * sides, and inside modal-layout it hides the bottom bar.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { UserAvatarComponent } from '@marlo/shared/common/user-avatar/user-avatar.component';

@Component({
  selector: 'kit-styles',
  imports: [PrimaryButtonComponent, UserAvatarComponent],
  templateUrl: './styles.section.html',
  styles: `
    @use 'screen';
    @use 'list-row';
    @use 'card';
    @use 'chip';
    @use 'field';
    @use 'bottom-bar';

    // the developers' page has a padding of its own, and a modal has its footer
    :host-context(.kit) {
      display: block;
      margin-inline: calc(-1 * var(--space-4));
    }

    :host-context(modal-layout) .bottom-bar {
      display: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class StylesSection {}

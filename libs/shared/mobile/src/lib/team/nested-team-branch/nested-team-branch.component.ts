/*
 * Shows one contact of a team tree and opens that contact's profile when the name is tapped. The
 * contact comes from the base class, while this class adds the depth, the number of branches drawn
 * and the tap. The tree uses the same step size for its own list.
 */
import { TitleCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, ElementRef, inject, input, viewChild } from '@angular/core';
import { NestedTeamBranchBaseComponent } from '@marlo/core/components/team/nested-team-branch.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { drawnCount } from '@marlo/core/utils/drawn-count';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { openContactProfile } from '../../contacts/profile/contact-profile/open-contact-profile';
import { MarloModalService } from '../../services/marlo-modal.service';

/** About a screenful; the next ones are drawn as the user scrolls. */
export const BRANCHES_AT_A_TIME = 12;

@Component({
  selector: 'nested-team-branch',
  imports: [AvatarComponent, TitleCasePipe, TranslationRootModule],
  templateUrl: './nested-team-branch.component.html',
  styleUrl: './nested-team-branch.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NestedTeamBranchComponent extends NestedTeamBranchBaseComponent {
  private readonly modalService = inject(MarloModalService);

  /** How many branches stand above it. */
  readonly depth = input(0);

  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  /**
   * Gets the query itself and not its result, because the element marked end exists only after the
   * template has been drawn.
   */
  protected readonly drawn = drawnCount(this.end, BRANCHES_AT_A_TIME);

  /**
   * The event is stopped first, so a tap on the name does not also reach handlers on the elements
   * around it. A contact without an id opens nothing.
   */
  onNameClick(event: Event): void {
    event.stopPropagation();
    const contactID = this.contact().id;
    if (contactID) {
      void openContactProfile(this.modalService, { contactID }, { isMilestone: true, contactId: contactID });
    }
  }
}

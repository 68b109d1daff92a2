/*
 * Shows the user's team as a tree of branches, with the time at which the contacts were last
 * loaded. The base class supplies that time, and the list grows by the same step as the branches
 * inside it.
 */
import { ChangeDetectionStrategy, Component, ElementRef, computed, viewChild } from '@angular/core';
import { NestedTeamTreeBaseComponent } from '@marlo/core/components/team/nested-team-tree.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatDay } from '@marlo/core/utils/dates';
import { drawnCount } from '@marlo/core/utils/drawn-count';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { BRANCHES_AT_A_TIME, NestedTeamBranchComponent } from '../nested-team-branch/nested-team-branch.component';

/** Its modal places it once the contacts are in. */
@Component({
  selector: 'nested-team-tree',
  imports: [EmptyStateComponent, MarloIconComponent, NestedTeamBranchComponent, TranslationRootModule],
  templateUrl: './nested-team-tree.component.html',
  styleUrl: './nested-team-tree.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NestedTeamTreeComponent extends NestedTeamTreeBaseComponent {
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  protected readonly drawn = drawnCount(this.end, BRANCHES_AT_A_TIME);

  /**
   * The stored time is in seconds and may be text, whereas formatDay is given milliseconds:
   * '1700000000' becomes 1700000000000. Without the test, a missing time (NaN) or 0 would be
   * formatted as a date, so both give an empty text.
   */
  protected readonly lastUpdated = computed(() => {
    const seconds = Number(this.contactsLastLoaded());
    return seconds ? formatDay(seconds * 1000, 'MMM D, YYYY hh:mm:ss') : '';
  });
}

/*
 * Draws a contact's scores as a small coloured line. The contact's user_id selects the scores in
 * the trending users facade, and miniGraphLine turns them into an SVG path. While there is no
 * path, the template leaves out the svg. The colour comes from the task's type alone and not from
 * the way the line runs.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { miniGraphLine } from '@marlo/core/components/team/mini-graph-line';
import { TaskType } from '@marlo/core/constants/task-types';
import { TrendingUsersFacade } from '@marlo/core/store/facades/trending-users.facade';
import { follow } from '@marlo/core/utils/follow';

/** A member's newest four weeks at a glance. The task behind it tells the same in words and figures. */
@Component({
  selector: 'mini-performance-graph',
  template: `
    @if (drawLine(); as line) {
      <svg viewBox="0 0 150 100" aria-hidden="true" [class.emerging]="isEmerging()"><path [attr.d]="line" /></svg>
    }
  `,
  styles: `
    svg {
      display: block;
      width: 60px;
      height: 40px;
      overflow: visible;
      fill: none;
      stroke: var(--error);
      stroke-linecap: round;
      stroke-linejoin: round;
      stroke-width: 6;
      // heights count from the bottom
      scale: 1 -1;
    }

    .emerging {
      stroke: var(--success);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MiniPerformanceGraphComponent {
  private readonly trendingUsersFacade = inject(TrendingUsersFacade);

  readonly contact = input<Contact>();
  /** The task's type, which chooses the colour. */
  readonly type = input<string>();

  /**
   * The key is the user_id and not the contact object, since the facade looks the scores up by
   * user.
   */
  private readonly months = follow(
    () => this.contact()?.user_id,
    userId => this.trendingUsersFacade.getTrendingUsersPerformanceByUserId$(userId),
  );
  /**
   * Undefined when there is nothing to draw, as for the scores 0, 0, 0, 0, 0.
   */
  readonly drawLine = computed(() => miniGraphLine(this.months()));
  protected readonly isEmerging = computed(() => this.type() === TaskType.EmergingLeaders);
}

/*
 * Renders a single shared-cart activity as a timestamp beside a bubble with its description and
 * message. The template reads the timestamp once, gives it unformatted to the datetime attribute,
 * and formats it three times for month, day and time; a month of "Mar" is shown as "MAR".
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SharedCartActivity } from '@marlo/core/classes/orders/shared-cart';
import { formatDay } from '@marlo/core/utils/dates';

/** One step of somebody's shopping, beside its time. */
@Component({
  selector: 'recommended-cart-activity-item',
  template: `
    @let time = activity().partner_event_timestamp;
    <time [attr.datetime]="time">
      <span>{{ formatDay(time, 'MMM').toUpperCase() }}</span>
      <span class="day">{{ formatDay(time, 'DD') }}</span>
      <span>{{ formatDay(time, 'h:mm A') }}</span>
    </time>
    <div class="divider"></div>
    <div class="bubble">
      <p class="title">{{ activity().getDescription() }}</p>
      <p>{{ activity().message }}</p>
    </div>
  `,
  styleUrl: './recommended-cart-activity-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartActivityItemComponent {
  readonly activity = input.required<SharedCartActivity>();

  /**
   * Templates reach only members of their class, so the imported function is exposed as one.
   */
  protected readonly formatDay = formatDay;
}

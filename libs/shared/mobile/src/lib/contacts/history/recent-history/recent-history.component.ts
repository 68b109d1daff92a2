import { ChangeDetectionStrategy, Component, ElementRef, viewChild } from '@angular/core';
import { historyKey } from '@marlo/core/components/contacts/history/history-kinds';
import { RecentHistoryBase } from '@marlo/core/components/contacts/history/recent-history.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { drawnCount } from '@marlo/core/utils/drawn-count';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { RecentHistoryItemComponent } from '../recent-history-item/recent-history-item.component';
import { SamplesSentComponent } from '../samples-sent/samples-sent.component';

/** Half a screen: a slow phone draws that many without a pause that shows. */
const ENTRIES_AT_ONCE = 5;
/** A little more than a screen holds. */
const ENTRIES_AT_LEAST = 10;

/** A contact's timeline. It may have hundreds of entries, of any height: they are drawn as the user scrolls. */
@Component({
  selector: 'recent-history',
  imports: [CoreModule, RecentHistoryItemComponent, SamplesSentComponent, UntilLoadedComponent],
  templateUrl: './recent-history.component.html',
  styleUrl: './recent-history.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecentHistoryComponent extends RecentHistoryBase {
  protected readonly historyKey = historyKey;
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  private readonly shownCount = drawnCount(this.end, ENTRIES_AT_ONCE, ENTRIES_AT_LEAST);

  protected timeline() {
    const { scheduledActivity, pastActivity } = this;
    const count = this.shownCount();
    return {
      sections: [
        { title: 'scheduled_activity', items: scheduledActivity.slice(0, count) },
        { title: 'past_activity', items: pastActivity.slice(0, Math.max(0, count - scheduledActivity.length)) },
      ].filter(({ items }) => items.length),
      hasPast: pastActivity.length > 0,
      hasMore: scheduledActivity.length + pastActivity.length > count,
    };
  }
}

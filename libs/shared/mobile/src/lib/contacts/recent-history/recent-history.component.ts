import { ChangeDetectionStrategy, Component, ElementRef, effect, signal, viewChild } from '@angular/core';
import { historyKey } from '@marlo/core/components/contacts/history/history-kinds';
import { RecentHistoryBase } from '@marlo/core/components/contacts/history/recent-history.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { RecentHistoryItemComponent } from '../recent-history-item/recent-history-item.component';
import { SamplesSentComponent } from '../samples-sent/samples-sent.component';

/** A little more than a screen holds. */
const ENTRIES_AT_ONCE = 10;

/** A contact's timeline. It may have hundreds of entries, of any height: they are drawn as the user scrolls. */
@Component({
  selector: 'recent-history',
  imports: [CoreModule, RecentHistoryItemComponent, SamplesSentComponent],
  templateUrl: './recent-history.component.html',
  styleUrl: './recent-history.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecentHistoryComponent extends RecentHistoryBase {
  protected readonly historyKey = historyKey;
  private readonly shownCount = signal(ENTRIES_AT_ONCE);
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  constructor() {
    super();
    // watched anew after each step, since the end may still be in sight
    effect(onCleanup => {
      const end = this.end()?.nativeElement;
      const count = this.shownCount();
      if (end) {
        const observer = new IntersectionObserver(entries => {
          if (entries.some(({ isIntersecting }) => isIntersecting)) {
            this.shownCount.set(count + ENTRIES_AT_ONCE);
          }
        });
        observer.observe(end);
        onCleanup(() => observer.disconnect());
      }
    });
  }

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

import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { campaignEnd } from '@marlo/core/components/campaigns/campaign-end';
import { TaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomListsFacade } from '@marlo/core/store/facades/custom-lists.facade';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { formatDay } from '@marlo/core/utils/dates';
import { follow } from '@marlo/core/utils/follow';
import { map } from 'rxjs';

/** A campaign's row, for a list whose route has the child "detail/:id". */
@Component({
  selector: 'campaign-item',
  imports: [TranslationRootModule],
  template: `
    <button type="button" class="list-row" [class.list-row--expired]="end.isExpired()" (click)="goToDetailView()">
      <span class="list-row__icon">
        @if (end.isExpired()) {
          <i class="icon-expiring" role="img" [attr.aria-label]="'campaign.expired' | transloco"></i>
        } @else {
          {{ end.daysLeft() }}
        }
      </span>
      <span class="list-row__text">
        <span class="list-row__title">{{ campaign().name }}</span>
        @if (campaignReachoutTasks$(); as tasks) {
          <span class="list-row__sub">{{ 'campaign.people' | transloco: { count: tasks.length } }}</span>
        }
      </span>
      <span class="list-row__trailing">{{ endText() }}</span>
      @if (end.isExpiring() && !end.isExpired()) {
        <span class="badge badge--warning">{{ 'campaign.ends_today' | transloco }}</span>
      }
    </button>
  `,
  styles: `
    @use 'chip';
    @use 'list-row';

    :host {
      display: block;
    }

    .list-row--expired {
      color: var(--text-secondary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CampaignItemComponent {
  private readonly tasksQuery = inject(TasksQuery);
  private readonly customListsFacade = inject(CustomListsFacade);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);

  readonly campaign = input.required<Campaign>();

  protected readonly end = campaignEnd(this.campaign);
  protected readonly endText = computed(() => formatDay(this.campaign().date_expired, 'MMM D'));
  protected readonly campaignReachoutTasks$ = follow(
    () => this.campaign().id,
    id =>
      this.tasksQuery
        .getNonSkippedTasksForCampaign(id)
        .pipe(map(tasks => tasks.filter(task => task.task_type === TaskType.CampaignReachout))),
  );

  goToDetailView(): void {
    void this.router.navigate(['detail', this.campaign().id], { relativeTo: this.route });
  }

  /** Takes a finished list off the lists page. */
  removeCampaign(): void {
    void this.customListsFacade.updateCustomList(new Campaign({ ...this.campaign(), removed_completed: true }));
  }
}

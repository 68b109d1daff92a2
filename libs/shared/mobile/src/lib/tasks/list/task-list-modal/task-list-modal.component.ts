import { ChangeDetectionStrategy, Component, computed, effect, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { DailyBaseComponent } from '@marlo/core/components/daily/daily.base';
import { TaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TaskTypeOrCampaignLabelPipe } from '@marlo/core/pipes/task-type-or-campaign-label.pipe';
import { map, of, switchMap } from 'rxjs';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { TaskGroupRowsComponent } from '../task-group-rows/task-group-rows.component';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { TaskComponent } from '../task/task.component';

/** One group of the day's tasks: those still open, and on request those done today. */
@Component({
  selector: 'task-list-modal',
  imports: [
    EmptyStateComponent,
    ModalLayoutComponent,
    TaskComponent,
    TaskGroupRowsComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  providers: [TaskTypeOrCampaignLabelPipe],
  templateUrl: './task-list-modal.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskListModalComponent extends DailyBaseComponent {
  private readonly groupLabel = inject(TaskTypeOrCampaignLabelPipe);

  /** A task type, or a campaign's id. */
  readonly taskType = input.required<string>();

  /** Stays, without tasks, when the day has no such group any more. */
  protected readonly group = computed(
    () =>
      this.allTasks().find(group => group.id === this.taskType()) ?? {
        id: this.taskType(),
        taskType: this.isCampaign() ? TaskType.CampaignReachout : (this.taskType() as TaskType),
        campaignID: this.isCampaign() ? this.taskType() : undefined,
        tasks: [],
        completedTasks: [],
      },
  );
  private readonly isCampaign = computed(() => !Object.values<string>(TaskType).includes(this.taskType()));

  protected readonly title = toSignal(
    toObservable(this.group).pipe(
      switchMap(group => this.groupLabel.transform(group) ?? of('')),
      map(label => label || translate('daily.unnamed_list')),
    ),
  );

  protected readonly modalTheme = computed(() => {
    if (this.showCompleted()) {
      return ModalColourTheme.Completed;
    }
    switch (this.taskType()) {
      case TaskType.Reachout:
      case TaskType.Followup:
        return ModalColourTheme.Prospects;
      case TaskType.CampaignReachout:
      case TaskType.CampaignFollowup:
        return ModalColourTheme.CustomLists;
      default:
        return this.isCampaign() ? ModalColourTheme.CustomLists : ModalColourTheme.CustomerCare;
    }
  });

  constructor() {
    super();
    effect(() => {
      if (!this.group().completedTasks.length) {
        this.showCompleted.set(false);
      }
    });
  }

  /** The modal stays open whatever happens to its group. */
  protected goBack(): void {}
}

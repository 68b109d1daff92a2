import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { DailyBaseComponent } from '@marlo/core/components/daily/daily.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { of } from 'rxjs';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../../services/own-modal';
import { CompletedTaskListComponent } from '../completed-task-list/completed-task-list.component';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { CompletedTaskTypeListComponent } from '../completed-task-type-list/completed-task-type-list.component';

/** What has been completed today: the way to the tasks of a group whose tile has left the daily list. */
@Component({
  selector: 'completed-tasks-modal',
  imports: [
    CompletedTaskListComponent,
    CompletedTaskTypeListComponent,
    EmptyStateComponent,
    ModalLayoutComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  providers: [OwnModal],
  template: `
    <modal-layout [text]="'completed' | transloco" [theme]="theme">
      @if (group(); as group) {
        <completed-task-list [allTasks]="group" (back)="goBack()" />
      } @else if (totalAllCompletedTasksCount()) {
        <completed-task-type-list
          [allTasks$]="groups$()"
          [totalCompleted]="totalAllCompletedTasksCount()"
          (selectTasks)="selectedTaskTypeOrCampaignID.set($event)"
          (back)="ownModal.dismiss()"
        />
      } @else {
        <until-loaded [status]="tasksStatus()">
          <empty-state icon="task-list-outline" [title]="'daily.nothing_completed' | transloco" />
        </until-loaded>
      }
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedTasksModalComponent extends DailyBaseComponent {
  protected readonly ownModal = inject(OwnModal);

  protected readonly theme = ModalColourTheme.Completed;
  protected readonly groups$ = computed(() => of(this.tasksCompletedToday$()));
  protected readonly group = computed(() =>
    this.tasksCompletedToday$().find(({ id }) => id === this.selectedTaskTypeOrCampaignID()),
  );

  constructor() {
    super();
    this.showCompleted.set(true);
  }

  protected goBack(): void {
    this.selectedTaskTypeOrCampaignID.set(undefined);
  }
}

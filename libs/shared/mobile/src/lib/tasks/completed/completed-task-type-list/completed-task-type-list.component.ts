import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { DailyTaskGroup } from '@marlo/core/components/daily/daily-task-group';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { follow } from '@marlo/core/utils/follow';
import { Observable } from 'rxjs';
import { TaskGroupHeaderComponent } from '../../list/task-group-header/task-group-header.component';
import { TaskGroupTileComponent } from '../../list/task-group-tile/task-group-tile.component';

/** One tile for each kind and each campaign of which something has been completed today. */
@Component({
  selector: 'completed-task-type-list',
  imports: [TaskGroupHeaderComponent, TaskGroupTileComponent, TranslationRootModule],
  template: `
    <task-group-header [count]="totalCompleted()" (back)="back.emit()">
      {{ 'tasks_completed_today_text' | transloco }}
    </task-group-header>
    <ul class="tiles">
      @for (group of groups(); track group.id) {
        @if (group.completedTasks.length) {
          <li>
            <task-group-tile [group]="group" [tasks]="group.completedTasks" (selected)="selectTasks.emit(group.id)">
              <i class="icon-chevron-right" aria-hidden="true"></i>
            </task-group-tile>
          </li>
        }
      }
    </ul>
  `,
  styles: `
    @use '../../list/task-group-tile/tiles';

    .tiles {
      padding: var(--space-1) var(--space-4) var(--space-5);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedTaskTypeListComponent {
  readonly allTasks$ = input.required<Observable<readonly DailyTaskGroup[]>>();
  readonly totalCompleted = input(0);
  /** The id of the group whose tile was tapped. */
  readonly selectTasks = output<string>();
  readonly back = output<void>();

  protected readonly groups = follow(this.allTasks$, groups$ => groups$);
}

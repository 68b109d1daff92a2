import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { TaskMarksComponent } from '../../tasks/list/task-marks/task-marks.component';
import { TaskComponent } from '../../tasks/list/task/task.component';
import { MiniPerformanceGraphComponent } from '../mini-performance-graph/mini-performance-graph.component';

/** A task's row that shows how the team member is doing, in place of the task's type. */
@Component({
  selector: 'team-care-task',
  imports: [
    AvatarComponent,
    MiniPerformanceGraphComponent,
    TaskMarksComponent,
    TranslationRootModule,
    TranslocoDatePipe,
  ],
  templateUrl: './team-care-task.component.html',
  styleUrl: '../../tasks/list/task/task.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeamCareTaskComponent extends TaskComponent {}

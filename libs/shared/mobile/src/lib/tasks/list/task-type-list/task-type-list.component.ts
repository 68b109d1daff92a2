import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TaskTypeListBaseComponent } from '@marlo/core/components/tasks/task-type-list.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloInfoTooltipComponent } from '@marlo/ui-kit/marlo-info-tooltip/marlo-info-tooltip.component';
import { TaskGroupTileComponent } from '../task-group-tile/task-group-tile.component';

/** One tile for each of the day's groups that has open tasks. */
@Component({
  selector: 'task-type-list',
  imports: [MarloInfoTooltipComponent, TaskGroupTileComponent, TranslationRootModule],
  templateUrl: './task-type-list.component.html',
  styles: `
    @use '../task-group-tile/tiles';

    marlo-info-tooltip {
      pointer-events: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskTypeListComponent extends TaskTypeListBaseComponent {}

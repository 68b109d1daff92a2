import { ScrollingModule } from '@angular/cdk/scrolling';
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, contentChild, input } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TASK_ROW_HEIGHT } from '../task/task-row-height';

/**
 * The rows of one of the day's groups, each drawn by the template placed inside. A group can hold hundreds; the buffer
 * is wide enough for an ordinary one to be there whole, for a screen reader too.
 */
@Component({
  selector: 'task-group-rows',
  imports: [NgTemplateOutlet, ScrollingModule, ViewportSizeDirective],
  template: `
    <cdk-virtual-scroll-viewport
      class="ion-content-scroll-host"
      [itemSize]="rowHeight"
      [minBufferPx]="rowHeight * 10"
      [maxBufferPx]="rowHeight * 11"
    >
      <div *cdkVirtualFor="let task of tasks(); trackBy: trackTask" [style.height.px]="rowHeight">
        <ng-container *ngTemplateOutlet="row(); context: { $implicit: task }" />
      </div>
    </cdk-virtual-scroll-viewport>
  `,
  styles: `
    @use 'mixins';

    :host {
      display: flex;
      flex: 1;
      flex-direction: column;
      min-height: 11rem;
    }

    cdk-virtual-scroll-viewport {
      @include mixins.virtual-list;

      overscroll-behavior: contain;
    }

    div {
      // a row that changes leaves the others' layout and paint as they are
      contain: strict;
      box-shadow: inset 0 -1px var(--divider);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskGroupRowsComponent {
  readonly tasks = input.required<readonly Task[]>();

  protected readonly row = contentChild.required(TemplateRef);
  protected readonly rowHeight = TASK_ROW_HEIGHT;

  protected trackTask(_: number, task: Task): string {
    return task.id;
  }
}

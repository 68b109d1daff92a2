import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Three rows shaped like the daily list's tiles, while there is nothing to show yet. */
@Component({
  selector: 'skeleton-task-type-list',
  template: `
    @for (row of [1, 2, 3]; track row) {
      <div class="component__row">
        <span class="component__face"></span>
        <span class="component__lines"><span></span><span></span></span>
      </div>
    }
  `,
  styleUrl: './skeleton-task-type-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'aria-hidden': 'true' },
})
export class SkeletonTaskListComponent {}

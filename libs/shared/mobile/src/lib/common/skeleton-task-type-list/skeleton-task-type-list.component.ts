import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Three rows shaped like the daily list's tiles, while there is nothing to show yet. */
@Component({
  selector: 'skeleton-task-type-list',
  template: `<div></div>
    <div></div>
    <div></div>`,
  styleUrl: './skeleton-task-type-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'aria-hidden': 'true' },
})
export class SkeletonTaskListComponent {}

import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TaskContentLabelBaseComponent } from '@marlo/core/components/tasks/task-content-label.base';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';

@Component({
  selector: 'task-content-label',
  imports: [ContentNamePipe],
  template: `
    @if (contactContentId()) {
      @if (isContent()) {
        <i class="content-icon icon-content-outline" aria-hidden="true"></i>
      } @else if (isSharedCart()) {
        <i class="content-icon icon-cart-outline" aria-hidden="true"></i>
      }
      <span class="content-name">{{ contentName() | contentName }}</span>
    }
  `,
  styles: `
    @use 'mixins';

    :host {
      display: flex;
      align-items: center;
      gap: var(--space-1);
      max-width: min(100%, 200px);
      color: var(--text-secondary);
    }

    .content-name {
      @include mixins.one-line;

      font-size: var(--font-size-xs);
      font-weight: var(--font-weight-bold);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskContentLabelComponent extends TaskContentLabelBaseComponent {}

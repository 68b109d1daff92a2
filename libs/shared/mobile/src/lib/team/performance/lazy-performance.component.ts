import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, input, signal } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';

/** A member's performance on a screen that mostly shows none. `@defer` would add its runtime to the first load. */
@Component({
  selector: 'lazy-performance',
  imports: [NgComponentOutlet],
  template: `<ng-container *ngComponentOutlet="view(); inputs: { contact: contact() }" />`,
  // the room is kept, so that no button below moves under the finger
  host: { style: 'display: block', '[style.min-height.rem]': 'isLoading() && contact().user_id ? 13.875 : 0' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LazyPerformanceComponent {
  readonly contact = input.required<Contact>();

  protected readonly view = signal<Type<unknown> | null>(null);
  protected readonly isLoading = signal(true);

  constructor() {
    void import('./performance.component')
      .then(m => this.view.set(m.PerformanceComponent), console.warn)
      .finally(() => this.isLoading.set(false));
  }
}

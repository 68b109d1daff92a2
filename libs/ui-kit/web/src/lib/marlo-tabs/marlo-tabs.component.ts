import { ChangeDetectionStrategy, Component, ElementRef, inject } from '@angular/core';
import { moveFocus } from '../abstracts/move-focus';

/** Lays its tabs out in one row; the arrow keys move along it. The screen keeps which one is active. */
@Component({
  selector: 'marlo-tabs',
  template: `<div class="component" role="tablist"><ng-content /></div>`,
  styleUrl: './marlo-tabs.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(keydown)': 'keydown($event)' },
})
export class MarloTabsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected keydown(event: KeyboardEvent): void {
    moveFocus(event, [...this.host.querySelectorAll<HTMLElement>('[role=tab]:enabled')], 'ArrowLeft', 'ArrowRight');
  }
}

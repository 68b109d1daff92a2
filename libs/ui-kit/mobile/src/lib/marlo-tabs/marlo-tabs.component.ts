import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Lays its tabs out side by side. The screen keeps which one is active. */
@Component({
  selector: 'marlo-tabs',
  template: `<div class="component" role="tablist"><ng-content /></div>`,
  styles: `
    :host {
      display: block;
      width: 100%;
    }

    .component {
      display: flex;
      flex-wrap: wrap;
      min-height: 2rem;
      margin-bottom: var(--space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloTabsComponent {}

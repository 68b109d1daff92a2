/*
 * Draws a progress bar with an optional message under it. It has no state of its own: the width,
 * the message and the two flags for the colours are inherited from the base class, so its members
 * can't be renamed without this template.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LoaderBaseComponent } from '@marlo/core/components/common/loader.base';

@Component({
  selector: 'loader',
  template: `
    <div
      class="component"
      role="status"
      [class.component--inverse]="inverse()"
      [class.component--light]="lightBackground()"
    >
      <div class="component__frame">
        <div class="component__track"><div class="component__indicator" [style.width]="progress()"></div></div>
      </div>
      @if (message()) {
        <p class="component__message">{{ message() }}</p>
      }
    </div>
  `,
  styleUrl: './loader.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoaderComponent extends LoaderBaseComponent {}

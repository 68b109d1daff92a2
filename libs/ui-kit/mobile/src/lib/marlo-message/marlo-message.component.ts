/*
 * Shows a title and a text, with a picture above them if one is given.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** Fills a page that has nothing else to show. */
@Component({
  selector: 'marlo-message',
  template: `
    <div class="component">
      @if (image()) {
        <img class="component__image" [alt]="imageAlt() ?? ''" [src]="image()" />
      }
      <p class="component__title">{{ title() }}</p>
      <p class="component__body">{{ body() }}</p>
    </div>
  `,
  styleUrl: './marlo-message.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloMessageComponent {
  readonly image = input<string>();
  /**
   * Without it the picture gets an empty alternative text, which makes screen readers pass over it
   * as decoration.
   */
  readonly imageAlt = input<string>();
  /**
   * Its paragraph is drawn even when there is no title.
   */
  readonly title = input<string>();
  readonly body = input<string>();
}

/*
 * Draws a ring around a contacts icon and a message, marked as a status for screen readers.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';

/** A turning ring for work on many contacts at once. */
@Component({
  selector: 'loader-spinner',
  template: `
    <div class="component" role="status">
      <div class="component__ring"></div>
      <div class="component__centre">
        <i class="icon-contacts-outline" aria-hidden="true"></i>
        <p class="component__message">{{ message() }}</p>
      </div>
    </div>
  `,
  styleUrl: './loader-spinner.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoaderSpinnerComponent {
  /**
   * The default is translated once, when the component is created, so a later change of language
   * doesn't reach it.
   */
  readonly message = input<string | null>(inject(TranslocoService).translate('retrieving_ellipsis'));
}

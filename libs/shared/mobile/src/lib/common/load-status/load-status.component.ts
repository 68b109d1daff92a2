/*
 * Shows either a loader or an alert with a button, depending on the status alone. It loads nothing
 * itself: a tap on the button goes out as an output, and the parent has to act on it and pass the
 * new status in.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoadStatus } from '@marlo/core/store/loads/load-family';
import { EmptyStateComponent } from '../empty-state/empty-state.component';
import { LoaderComponent } from '../loader/loader.component';

/** Stands in the place of records until they are in: a loader, or what has failed, and the way to ask again. */
@Component({
  selector: 'load-status',
  imports: [EmptyStateComponent, LoaderComponent, TranslationRootModule],
  template: `
    @if (status() === 'failed') {
      <empty-state
        role="alert"
        icon="alert-triangle"
        [text]="failure()"
        [buttonText]="'try_again' | transloco"
        (action)="tryAgain.emit()"
      />
    } @else {
      <loader [message]="message() ?? ('loading_ellipsis' | transloco)" />
    }
  `,
  styles: `
    :host {
      margin-block: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoadStatusComponent {
  /**
   * Any status other than 'failed' shows the loader, `undefined` included.
   */
  readonly status = input.required<LoadStatus | undefined>();
  readonly failure = input.required<string>();
  /**
   * Left out, it gives way to the translated default; an empty string is kept and doesn't.
   */
  readonly message = input<string>();

  readonly tryAgain = output<void>();
}

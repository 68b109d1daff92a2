import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { LoadStatus } from '@marlo/core/store/loads/load-family';
import { LoadStatusComponent } from '../load-status/load-status.component';

/** Stands around the words for "none", for records that the app loads by itself: those are said once they are in. */
@Component({
  selector: 'until-loaded',
  imports: [LoadStatusComponent, TranslationRootModule],
  template: `
    @if (status() === 'loaded') {
      <ng-content />
    } @else {
      <load-status
        [status]="status()"
        [failure]="failure() ?? ('not_loaded' | transloco)"
        (tryAgain)="marloFacade.getLatestInformation(); tryAgain.emit()"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      margin-block: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UntilLoadedComponent {
  protected readonly marloFacade = inject(MarloFacade);

  readonly status = input.required<LoadStatus | undefined>();
  readonly failure = input<string>();

  /** For records that the app's refresh leaves out. */
  readonly tryAgain = output<void>();
}

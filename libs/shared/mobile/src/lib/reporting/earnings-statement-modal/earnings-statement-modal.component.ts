import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { EarningsStatementBaseComponent } from '@marlo/core/components/reporting/earnings/earnings-statement.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { SafeURL } from '@marlo/core/pipes/safe-url.pipe';
import { MarloButtonComponent } from '@marlo/ui-kit/marlo-button/marlo-button.component';
import { MarloLoaderSpinnerComponent } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.component';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';

@Component({
  selector: 'earnings-statement-modal',
  imports: [
    EmptyStateComponent,
    MarloButtonComponent,
    MarloLoaderSpinnerComponent,
    ModalLayoutComponent,
    SafeURL,
    TranslationRootModule,
  ],
  template: `
    <modal-layout [text]="'report.name.earnings_statement' | transloco">
      <marlo-button
        type="PRIMARY"
        [text]="'view_past_statements' | transloco"
        [disabled]="statement.isOpening()"
        (onClick)="openEarningsReport()"
      />
      @if (url()) {
        <iframe [title]="'report.name.earnings_statement' | transloco" [src]="url() | safeURL"></iframe>
      } @else if (url() === '') {
        <empty-state
          icon="alert-triangle"
          [text]="'report.earnings.failed' | transloco"
          [secondaryButtonText]="'try_again' | transloco"
          (secondaryAction)="loadAddress()"
        />
      } @else {
        <marlo-loader-spinner [attr.aria-label]="'report.grid.loading' | transloco" />
      }
    </modal-layout>
  `,
  styles: `
    marlo-button {
      margin: var(--space-4) var(--space-4) var(--space-2);
    }

    iframe {
      flex-grow: 1;
      border: 0;
      // the firm's page is made for a light ground
      background: var(--item-light);
    }

    empty-state,
    marlo-loader-spinner {
      margin: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EarningsStatementModalComponent extends EarningsStatementBaseComponent {
  private readonly toastService = inject(ToastService);

  protected notifyOfFailure(): void {
    this.toastService.show(translate('report.earnings.failed'));
  }
}

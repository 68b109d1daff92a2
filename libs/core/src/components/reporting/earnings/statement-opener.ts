import { DestroyRef, ErrorHandler, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, catchError, of } from 'rxjs';
import { MarloUser } from '../../../classes/user/marlo-user';
import { ReportsService } from '../../../services/reports/reports.service';

const WINDOW_NAME = '__blank';

/** Leads to the firm's earnings statement. A screen creates its own, and an answer after its end is dropped. */
export class StatementOpener {
  private readonly reportsService = inject(ReportsService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly destroyRef = inject(DestroyRef);

  /** The address is on its way, and a second tap does nothing. */
  readonly isOpening = signal(false);

  /** Over the app on a phone, in a window of its own in a browser. */
  open(user: MarloUser, failed: () => void): void {
    if (this.isOpening()) {
      return;
    }
    this.isOpening.set(true);
    this.orEmpty(this.reportsService.getEarningsReportURL(user)).subscribe(url => {
      this.isOpening.set(false);
      if (url) {
        // with an opener the page could lead the app elsewhere
        window.open(url, WINDOW_NAME, 'noopener');
      } else {
        failed();
      }
    });
  }

  /** Empty where there is none to be had. */
  addressToEmbed(user: MarloUser): Observable<string> {
    return this.orEmpty(this.reportsService.getEarningsReportURLEmbed(user));
  }

  private orEmpty(address$: Observable<string>): Observable<string> {
    return address$.pipe(
      catchError(error => {
        this.errorHandler.handleError(error);
        return of('');
      }),
      takeUntilDestroyed(this.destroyRef),
    );
  }
}

import { ErrorHandler, Injectable, inject } from '@angular/core';
import { ErrorTrackerService } from '@marlo/core/services/platform/error-tracker.service';

/** Sends every uncaught error to the error tracker. */
@Injectable()
export class SentryErrorHandler extends ErrorHandler {
  private readonly errorTracker = inject(ErrorTrackerService);

  override handleError(error: unknown): void {
    super.handleError(error);
    try {
      this.errorTracker.captureException((error as { originalError?: unknown } | null)?.originalError ?? error);
    } catch (failure) {
      console.error(failure);
    }
  }
}

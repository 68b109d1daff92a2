import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, RetryConfig, retry, throwError, timer } from 'rxjs';

export interface RetryParams {
  maxAttempts: number;
  /** Milliseconds by which each delay is longer than the one before. */
  scalingDuration: number;
  shouldRetry: (error: HttpErrorResponse) => boolean;
}

export const defaultParams: RetryParams = {
  maxAttempts: 3,
  scalingDuration: 1000,
  shouldRetry: error => error.status >= 400,
};

const GATEWAY_FAILURES = [504, 502, 0];

export function genericRetryStrategy(params: Partial<RetryParams> = {}): RetryConfig {
  const { maxAttempts, scalingDuration, shouldRetry } = { ...defaultParams, ...params };
  return {
    delay: (error: HttpErrorResponse, attempt) => {
      if (attempt > maxAttempts || !shouldRetry(error)) {
        return throwError(() => error);
      }
      const delay = attempt * scalingDuration;
      console.log(`Attempt ${attempt}: retrying in ${delay}ms`);
      return timer(delay);
    },
  };
}

/** Sends a request again when the gateway failed or the phone had no network. */
@Injectable()
export class HttpRetryInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const shouldRetry = request.method === 'POST' ? wasNeverSent : hadNoAnswer;
    return next.handle(request).pipe(retry(genericRetryStrategy({ shouldRetry })));
  }
}

function hadNoAnswer(error: HttpErrorResponse): boolean {
  return GATEWAY_FAILURES.includes(error.status);
}

/** A POST that may have arrived must not be sent twice: it would create its record again. */
function wasNeverSent(error: HttpErrorResponse): boolean {
  return error.status === 0 && !navigator.onLine;
}

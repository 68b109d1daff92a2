import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, RetryConfig, defer, retry, throwError, timer } from 'rxjs';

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

/** Without a network the status is 0, or 504 where the service worker stands in between. */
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
    let wasOffline = false;
    // a POST that may have arrived must not be sent twice: it would create its record again
    const mayRepeat = () => request.method !== 'POST' || (wasOffline && !navigator.onLine);
    const shouldRetry = (error: HttpErrorResponse) => GATEWAY_FAILURES.includes(error.status) && mayRepeat();
    const answer$ = next.handle(request);
    return defer(() => {
      wasOffline = !navigator.onLine;
      return answer$;
    }).pipe(retry(genericRetryStrategy({ shouldRetry })));
  }
}

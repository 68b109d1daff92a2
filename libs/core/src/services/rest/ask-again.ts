import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { MonoTypeOperatorFunction, fromEvent, merge, retry, throwError, timer } from 'rxjs';

/** Waits between two tries of what a start cannot do without. */
export const FIRST_RETRY_MS = 5_000;
export const LONGEST_RETRY_MS = 60_000;

export function retryDelay(earlierFailures: number): number {
  return Math.min(FIRST_RETRY_MS * 2 ** earlierFailures, LONGEST_RETRY_MS);
}

/** The back end itself has said no to the token; any other failure says nothing about it. */
export function isTokenRefused(error: unknown): boolean {
  const { status, headers } = (error ?? {}) as Partial<HttpErrorResponse>;
  // the page of a hotel's network or a firewall that stands in between
  const isPage = !!headers?.get('Content-Type')?.startsWith('text/html');
  return status === HttpStatusCode.Unauthorized || (status === HttpStatusCode.Forbidden && !isPage);
}

/** Asks ever more seldom, and at once when the network is back, until there is an answer or a final error. */
export function askAgainUnless<T>(isFinal: (error: unknown) => boolean, times = Infinity): MonoTypeOperatorFunction<T> {
  return retry({
    count: times,
    delay: (error, attempt) =>
      isFinal(error) ? throwError(() => error) : merge(timer(retryDelay(attempt - 1)), fromEvent(window, 'online')),
  });
}

export function askAgainUnlessRefused<T>(times = Infinity): MonoTypeOperatorFunction<T> {
  return askAgainUnless(isTokenRefused, times);
}

import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { MonoTypeOperatorFunction, fromEvent, merge, retry, throwError, timer } from 'rxjs';

const FIRST_RETRY_MS = 5_000;
const LONGEST_RETRY_MS = 60_000;

/** The back end itself has said no to the token; any other failure says nothing about it. */
export function isTokenRefused(error: unknown): boolean {
  const { status } = (error ?? {}) as Partial<HttpErrorResponse>;
  return status === HttpStatusCode.Unauthorized || status === HttpStatusCode.Forbidden;
}

/** For what a start cannot do without: asks ever more seldom, and at once when the network is back. */
export function askAgainUnlessRefused<T>(): MonoTypeOperatorFunction<T> {
  return retry({
    delay: (error, attempt) =>
      isTokenRefused(error)
        ? throwError(() => error)
        : merge(timer(Math.min(FIRST_RETRY_MS * 2 ** (attempt - 1), LONGEST_RETRY_MS)), fromEvent(window, 'online')),
  });
}

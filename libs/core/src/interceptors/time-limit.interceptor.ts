import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, throwError, timeout } from 'rxjs';
import { IS_LONG_CALL } from '../services/rest/request-context';

const READ_LIMIT_MS = 20_000;
/** One that is given up may arrive all the same, and undo what the user does next. */
const WRITE_LIMIT_MS = 60_000;
const LONG_CALL_LIMIT_MS = 120_000;
const UPLOAD_LIMIT_MS = 600_000;

/** Gives up a request of which nothing has been heard for too long. It fails as it would without a network. */
@Injectable()
export class TimeLimitInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const timedOut = () => new HttpErrorResponse({ status: 0, statusText: 'Timeout', url: request.url });
    // a long list on a poor network may take its time, as long as it keeps coming
    const watched = request.method === 'GET' ? request.clone({ reportProgress: true }) : request;
    return next.handle(watched).pipe(timeout({ each: limitOf(request), with: () => throwError(timedOut) }));
  }
}

function limitOf({ method, body, context }: HttpRequest<unknown>): number {
  if (body instanceof FormData) {
    return UPLOAD_LIMIT_MS;
  }
  const isBulkWrite = Array.isArray(body) && body.length > 1;
  if (isBulkWrite || context.get(IS_LONG_CALL)) {
    return LONG_CALL_LIMIT_MS;
  }
  return method === 'GET' ? READ_LIMIT_MS : WRITE_LIMIT_MS;
}

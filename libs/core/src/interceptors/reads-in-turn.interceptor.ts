import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable, defer, switchMap } from 'rxjs';
import { API } from '../constants/core.config';
import { nextTurn } from '../utils/in-turns';

/**
 * Sends each read of the back end in a turn of its own: a refresh asks for dozens at once, which would block the page.
 * One that is replaced while it waits never leaves. Writes don't wait, as the app may be about to close.
 */
@Injectable()
export class ReadsInTurnInterceptor implements HttpInterceptor {
  private readonly api = inject(API);
  private lastTurn = Promise.resolve();

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (request.method !== 'GET' || !request.url.startsWith(`${this.api}/api/`)) {
      return next.handle(request);
    }
    return defer(() => (this.lastTurn = this.lastTurn.then(nextTurn))).pipe(switchMap(() => next.handle(request)));
  }
}

import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, map } from 'rxjs';
import { withoutGaps } from '../utils/gaps';

/** One missing record must not cost a screen all others: no list reaches the REST clients with a gap in it. */
@Injectable()
export class GapsInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next
      .handle(request)
      .pipe(map(event => (event instanceof HttpResponse ? event.clone({ body: closeGaps(event.body) }) : event)));
  }
}

/** A list may come bare, or beside others in an object such as a page. */
function closeGaps(body: unknown): unknown {
  if (Array.isArray(body)) {
    return withoutGaps(body);
  }
  const lists = Object.entries(typeof body === 'object' && body ? body : {}).filter(
    ([, value]) => Array.isArray(value) && value.includes(null),
  );
  return lists.length
    ? { ...(body as object), ...Object.fromEntries(lists.map(([name, list]) => [name, withoutGaps(list)])) }
    : body;
}

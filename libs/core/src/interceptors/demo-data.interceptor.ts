import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, of } from 'rxjs';
import { DEMO_ID_PREFIX } from '../constants/onboarding/demo-ids';

const WRITES = ['POST', 'PATCH', 'DELETE'];

/** Changes to the tutorial's demo data never leave the phone: they are answered with their own body. */
@Injectable()
export class DemoDataInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const body = request.body as { is_demo_data?: unknown } | null;
    if (WRITES.includes(request.method) && body?.is_demo_data) {
      return of(new HttpResponse({ status: 200, body }));
    }
    // the back end has never heard of these people: they have no notes, orders or history
    if (request.method === 'GET' && request.urlWithParams.includes(DEMO_ID_PREFIX)) {
      return of(new HttpResponse({ status: 200, body: [] }));
    }
    return next.handle(request);
  }
}

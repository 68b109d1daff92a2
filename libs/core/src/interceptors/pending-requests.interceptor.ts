import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, computed, inject, signal } from '@angular/core';
import { Observable, defer, finalize } from 'rxjs';

/** How many requests are under way; the app shows a thin bar while there are any. */
@Injectable({ providedIn: 'root' })
export class PendingRequestsService {
  private readonly count = signal(0);
  readonly isPending = computed(() => this.count() > 0);

  add(change: 1 | -1): void {
    // a template that asks for its texts starts a request while it is being drawn
    queueMicrotask(() => this.count.update(count => count + change));
  }
}

@Injectable()
export class PendingRequestsInterceptor implements HttpInterceptor {
  private readonly pendingRequests = inject(PendingRequestsService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    // a request that is sent again ends again
    return defer(() => {
      this.pendingRequests.add(1);
      return next.handle(request).pipe(finalize(() => this.pendingRequests.add(-1)));
    });
  }
}

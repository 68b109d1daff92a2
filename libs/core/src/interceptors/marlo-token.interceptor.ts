import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Observable, tap } from 'rxjs';
import { API } from '../constants/core.config';
import { MarloUserService } from '../services/session/marlo-user.service';

/** Part of every path to which an identity provider's answer is sent. */
export const EXTERNAL_LOGIN_PROVIDER_SEGMENT = '/login/callback';

const REFUSALS = [401, 403];

/** Keeps the session alive while requests go out, and ends it when the back end refuses one. */
@Injectable()
export class MarloTokenInterceptor implements HttpInterceptor {
  private readonly router = inject(Router);
  private readonly marloUserService = inject(MarloUserService);
  private readonly api = inject(API);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { tokenRefresh, login, registration, resetPassword } = this.marloUserService.endPoints;
    const checksToken = ![tokenRefresh, login, registration, resetPassword].some(path => request.url.includes(path));
    const leavesFailureToCaller = [tokenRefresh, EXTERNAL_LOGIN_PROVIDER_SEGMENT].some(p => request.url.includes(p));

    return next.handle(request).pipe(
      tap({
        next: () => {
          if (checksToken) {
            this.marloUserService.checkTokenAndRefresh();
          }
        },
        error: (error: HttpErrorResponse) => {
          if (!leavesFailureToCaller && REFUSALS.includes(error.status) && this.isBackEnd(request.url)) {
            void this.router.navigate(['/logout']);
          }
        },
      }),
    );
  }

  /** Other services, such as the weather's, may refuse us without a word about the session. */
  private isBackEnd(url: string): boolean {
    return new URL(url, location.href).host === new URL(this.api || '/', location.href).host;
  }
}

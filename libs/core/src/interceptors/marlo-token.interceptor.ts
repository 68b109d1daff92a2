import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NEVER, Observable, tap } from 'rxjs';
import { API } from '../constants/core.config';
import { isTokenRefused } from '../services/rest/ask-again';
import { OTHER_TOKEN } from '../services/rest/request-context';
import { MarloUserService } from '../services/session/marlo-user.service';
import { TokenOwnerService } from '../services/session/token-owner.service';

/** Part of every path to which an identity provider's answer is sent. */
export const EXTERNAL_LOGIN_PROVIDER_SEGMENT = '/login/callback';

/** Keeps the session alive while requests go out, and ends it when the back end refuses one. */
@Injectable()
export class MarloTokenInterceptor implements HttpInterceptor {
  private readonly router = inject(Router);
  private readonly marloUserService = inject(MarloUserService);
  private readonly tokenOwner = inject(TokenOwnerService);
  private readonly api = inject(API);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (this.tokenOwner.hasChangedElsewhere()) {
      // this tab is about to start anew; its requests must not go out with another user's token
      return NEVER;
    }
    const token = this.marloUserService.getToken();
    const { tokenRefresh, login, registration, resetPassword } = this.marloUserService.endPoints;
    const checksToken = ![tokenRefresh, login, registration, resetPassword].some(path => request.url.includes(path));
    const leavesFailureToCaller =
      !!request.context.get(OTHER_TOKEN) ||
      [tokenRefresh, EXTERNAL_LOGIN_PROVIDER_SEGMENT].some(p => request.url.includes(p));

    return next.handle(request).pipe(
      tap({
        next: () => {
          if (checksToken) {
            this.marloUserService.checkTokenAndRefresh();
          }
        },
        error: (error: HttpErrorResponse) => {
          // the refusal of a former token says nothing about the present one
          const isSessionRefused = isTokenRefused(error) && token === this.marloUserService.getToken();
          if (!leavesFailureToCaller && isSessionRefused && this.isBackEnd(request.url)) {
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

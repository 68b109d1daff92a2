import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, InjectionToken, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { OTHER_TOKEN } from '../services/rest/request-context';

export interface JwtOptions {
  tokenGetter: () => string | null;
  /** Hosts that receive the token, with a port where they have one. */
  whitelistedDomains: readonly string[];
  /** Requests whose address contains one of these never carry it. */
  blacklistedRoutes: readonly string[];
  /** Written before the token, its blank included. */
  authScheme: string;
}

export const JWT_OPTIONS = new InjectionToken<JwtOptions>('JWT_OPTIONS');

/** Puts the session's token on requests to the back end, and on no others. */
@Injectable()
export class JwtInterceptor implements HttpInterceptor {
  private readonly options = inject(JWT_OPTIONS);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { tokenGetter, authScheme } = this.options;
    const token = request.context.get(OTHER_TOKEN) ?? tokenGetter();
    return next.handle(
      token && this.mayCarryToken(request.url)
        ? request.clone({ setHeaders: { Authorization: authScheme + token } })
        : request,
    );
  }

  private mayCarryToken(url: string): boolean {
    const { whitelistedDomains, blacklistedRoutes } = this.options;
    return (
      whitelistedDomains.includes(new URL(url, location.href).host) &&
      !blacklistedRoutes.some(route => url.includes(route))
    );
  }
}

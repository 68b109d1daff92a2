import { TOKEN_KEY } from '@marlo/core/constants/authentication';
import { JwtOptions } from '@marlo/core/interceptors/jwt.interceptor';
import { environment } from '../environments/environment.aubrel-mobile';

export function jwtOptionsFactory(): JwtOptions {
  return {
    tokenGetter: () => localStorage.getItem(TOKEN_KEY),
    whitelistedDomains: environment.JWT_WHITELISTED_DOMAINS,
    blacklistedRoutes: [
      '/api/v1/auth/request-reset-password/',
      '/api/v1/auth/registration/',
      '/api/v1/auth/login/',
      // an earlier session has no part in a sign-in
      '/accounts/aubrel/login/callback',
    ],
    authScheme: 'JWT ',
  };
}

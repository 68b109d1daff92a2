import { HTTP_INTERCEPTORS, HttpClient } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TOKEN_KEY } from '@marlo/core/constants/authentication';
import { JWT_OPTIONS, JwtInterceptor } from '@marlo/core/interceptors/jwt.interceptor';
import { environment } from '../environments/environment.aubrel-mobile';
import { loadAnalytics } from './analytics-loader';
import { jwtOptionsFactory } from './jwt-options';

describe('the token', () => {
  afterEach(() => localStorage.clear());

  it.each([
    [`${environment.API}/api/v1/1/tasks`, 'JWT a.b.c'],
    [`${environment.API}/api/v1/auth/login/`, null],
    [`${environment.API}/accounts/aubrel/login/callback`, null],
    ['https://weather.example/api/v1/1/tasks', null],
  ])('goes to %s as %s', (url, header) => {
    localStorage.setItem(TOKEN_KEY, 'a.b.c');
    TestBed.configureTestingModule({
      providers: [
        { provide: JWT_OPTIONS, useFactory: jwtOptionsFactory },
        { provide: HTTP_INTERCEPTORS, useClass: JwtInterceptor, multi: true },
      ],
    });
    TestBed.inject(HttpClient).get(url).subscribe();
    expect(TestBed.inject(HttpTestingController).expectOne(url).request.headers.get('Authorization')).toBe(header);
  });
});

describe('analytics', () => {
  const page = window as unknown as { analytics?: unknown[] & { track(name: string): void } };
  afterEach(() => delete page.analytics);

  it('keeps calls until the library is there, which it asks for once', () => {
    const error = vi.spyOn(console, 'error').mockReturnValue();
    loadAnalytics('key');
    page.analytics!.track('NAVIGATION');
    loadAnalytics('key');
    expect([...page.analytics!]).toEqual([
      ['addSourceMiddleware', expect.any(Function)],
      ['page'],
      ['track', 'NAVIGATION'],
    ]);
    expect(document.querySelectorAll('script[src$="/key/analytics.min.js"]')).toHaveLength(1);
    expect(error).toHaveBeenCalledWith('Segment snippet included twice.');
  });
});

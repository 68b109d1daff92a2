import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withNavigationErrorHandler } from '@angular/router';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { handlePageNotLoaded } from './page-not-loaded';

@Component({ template: '' })
class Page {}

describe('a page whose code does not come', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'warn').mockReturnValue();
  });
  afterEach(() => vi.useRealTimers());

  it('is asked for again by a start, and the user is told of it after a tap', async () => {
    const missing = () => Promise.reject(new TypeError('Failed to fetch'));
    const load = vi.fn(missing as () => Promise<typeof Page>);
    TestBed.configureTestingModule({
      providers: [
        provideRouter(
          [
            { path: 'daily', loadComponent: load },
            { path: 'more', loadComponent: missing },
          ],
          withNavigationErrorHandler(handlePageNotLoaded),
        ),
      ],
    });
    const router = TestBed.inject(Router);
    const { toasts } = TestBed.inject(ToastService);

    await expect(router.navigateByUrl('/daily?from=mail')).rejects.toThrow();
    await vi.advanceTimersByTimeAsync(5_000);
    expect(load).toHaveBeenCalledTimes(2);
    load.mockResolvedValueOnce(Page);
    window.dispatchEvent(new Event('online'));
    await vi.advanceTimersByTimeAsync(60_000);
    expect([router.url, load.mock.calls.length, toasts()]).toEqual(['/daily?from=mail', 3, []]);

    await expect(router.navigateByUrl('/more')).rejects.toThrow();
    expect(toasts()).toHaveLength(1);
  });
});

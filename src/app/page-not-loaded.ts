import { inject } from '@angular/core';
import { NavigationError, Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { retryDelay } from '@marlo/core/services/rest/ask-again';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { fromEvent, merge, take, timer } from 'rxjs';

let failedStarts = 0;

/** A poor network has not brought a page's code: a tap is told so, and a start, which has nothing to show, goes on. */
export function handlePageNotLoaded({ url }: NavigationError): void {
  const router = inject(Router);
  if (router.navigated) {
    inject(ToastService).show(inject(TranslocoService).translate('global.error.screen_not_loaded'));
    return;
  }
  merge(timer(retryDelay(failedStarts++)), fromEvent(window, 'online'))
    .pipe(take(1))
    .subscribe(() => {
      if (!router.navigated) {
        // the router reports a failure to this function, too
        router.navigateByUrl(url, { replaceUrl: true }).catch((error: unknown) => console.warn(error));
      }
    });
}

/*
 * Stands in for a phone's browser and platform services, so that code which opens outside pages
 * runs without a device. The fakes are provided through the test bed, and the test gets the same
 * mocks back to check calls and to send the app's return.
 */
import { TestBed } from '@angular/core/testing';
import { BrowserService } from '@marlo/core/services/platform/browser.service';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { Subject } from 'rxjs';

/** The app runs on a phone, with or without a view for outside pages. */
export function fakePhoneBrowser(system: 'ios' | 'android', hasView = true) {
  // Shared by the platform service and the result: what a test emits here reaches the code that
  // listens for the app's return.
  const resume$ = new Subject<void>();
  const browser = {
    isAvailable: async () => hasView,
    openPageThatReturns: vi.fn(async (_url: string) => undefined),
    close: vi.fn(async () => undefined),
  };
  const platform = { isNative: true, isIOS: system === 'ios', isAndroid: system === 'android', resume$ };
  TestBed.configureTestingModule({
    providers: [
      { provide: BrowserService, useValue: browser },
      { provide: PlatformService, useValue: platform },
    ],
  });
  // The system's way out is window.open, which is replaced here so that it opens nothing and
  // yields null.
  return { ...browser, resume$, openInSystem: vi.spyOn(window, 'open').mockReturnValue(null) };
}

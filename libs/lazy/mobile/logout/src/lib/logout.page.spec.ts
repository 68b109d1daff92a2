/*
 * Checks that signing out ends the session whatever its single steps do, and that a provider's own
 * page is shown first where there is one. Each test signs a user in and creates the page, whose
 * start sets off the sign-out; the faked clock then decides how far it gets. The token serves as
 * the sign of a session: still there while the provider's page is awaited, gone once the store has
 * signed out.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { AUTH_PROVIDER } from '@marlo/core/constants/core.config';
import { BadgeService } from '@marlo/core/services/platform/badge.service';
import { FilesService } from '@marlo/core/services/platform/files.service';
import { PushService } from '@marlo/core/services/platform/push.service';
import { SupportChatService } from '@marlo/core/services/platform/support-chat.service';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { UserEffect } from '@marlo/core/store/effects/user.effects';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { keyValueStorage } from '@marlo/core/store/storage/key-value-storage';
import { fakePhoneBrowser } from '../../../../../../src/testing/phone-browser';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { EXTERNAL_AUTH_LOGOUT_MS, LogoutPage } from './logout.page';

describe('signing out', () => {
  const isSignedIn = () => !!TestBed.inject(MarloUserService).getToken();
  // These four are shared by all tests here, so beforeEach has to reset them.
  const supportChat = { logout: vi.fn() };
  const push = { logout: vi.fn() };
  const badge = { set: vi.fn() };
  const files = { deleteExports: vi.fn() };

  beforeEach(() => {
    vi.useFakeTimers();
    // mockReset drops the behaviour along with the calls; otherwise the chat that hangs in the
    // first test would hang in the later ones.
    [supportChat.logout, push.logout, badge.set, files.deleteExports].forEach(call => call.mockReset());
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    vi.spyOn(keyValueStorage, 'clear').mockResolvedValue();
    // An empty object will do, since the page does not wait for the deletion.
    vi.spyOn(indexedDB, 'deleteDatabase').mockReturnValue({} as IDBOpenDBRequest);
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  async function signOut(provider: string): Promise<void> {
    TestBed.configureTestingModule({
      providers: [
        provideWholeStore([UserEffect]),
        { provide: AUTH_PROVIDER, useValue: provider },
        { provide: SupportChatService, useValue: supportChat },
        { provide: PushService, useValue: push },
        { provide: BadgeService, useValue: badge },
        { provide: FilesService, useValue: files },
      ],
    });
    TestBed.inject(MarloUserService).saveToken('token');
    TestBed.inject(OnboardingFacade).loginSuccess(new MarloUser({ pk: 1 }));
    // The first detectChanges runs ngOnInit, and with it the sign-out.
    TestBed.createComponent(LogoutPage).detectChanges();
    // Long enough for the page's delay(0) and the steps that settle at once, but far below the
    // limit of 1500 ms for a step and the 2500 ms of the iPhone's page.
    await vi.advanceTimersByTimeAsync(10);
  }

  it('goes through although the support chat hangs and the storage fails', async () => {
    const phone = fakePhoneBrowser('ios');
    // A promise that never settles: only the time limit of the step can get past it.
    supportChat.logout.mockReturnValue(new Promise(() => undefined));
    // Fails the first of two clearings; the error is logged and the sign-out goes on.
    vi.mocked(keyValueStorage.clear).mockRejectedValueOnce(new Error('full'));
    await signOut('okta');
    // Passes the 1500 ms after which the hanging chat is given up.
    await vi.advanceTimersByTimeAsync(2000);
    expect(isSignedIn()).toBe(false);
    // The storage is cleared before the store signs out and again after saving has been paused,
    // because the sign-out itself is saved in between.
    expect(keyValueStorage.clear).toHaveBeenCalledTimes(2);
    expect(indexedDB.deleteDatabase).toHaveBeenCalledOnce();
    // Okta has no page to show at sign-out; the page opens one for Gigya alone.
    expect(phone.openPageThatReturns).not.toHaveBeenCalled();
  });

  it('ends the former user’s push messages, the number on the app’s icon and the exported files', async () => {
    fakePhoneBrowser('android');
    await signOut('okta');
    expect(push.logout).toHaveBeenCalledOnce();
    expect(badge.set).toHaveBeenCalledExactlyOnceWith(0);
    expect(files.deleteExports).toHaveBeenCalledOnce();
  });

  it('shows the provider’s page for a moment on an iPhone', async () => {
    const phone = fakePhoneBrowser('ios');
    await signOut('gigya');
    // The address for an iPhone carries no way back, which is why a timer and not a link ends the
    // wait there.
    expect(phone.openPageThatReturns).toHaveBeenCalledWith(expect.not.stringContaining('returnUrl'));
    expect(isSignedIn()).toBe(true);
    await vi.advanceTimersByTimeAsync(EXTERNAL_AUTH_LOGOUT_MS);
    expect(phone.close).toHaveBeenCalled();
    expect(isSignedIn()).toBe(false);
  });

  it.each([
    ['by the provider’s link', true],
    ['without it', false],
  ])('ends on Android when the user is back %s', async (_, byLink) => {
    const phone = fakePhoneBrowser('android', false);
    await signOut('gigya');
    // Android has no such timer: even after a minute the user is still signed in, until a link or
    // the return to the app ends the wait.
    await vi.advanceTimersByTimeAsync(60_000);
    expect(phone.openInSystem).toHaveBeenCalledWith(expect.stringContaining('returnUrl'), '_system');
    expect(isSignedIn()).toBe(true);
    if (byLink) {
      // The link starts the clearing by itself, while the first run still waits for the app to
      // resume.
      void TestBed.inject(Router).navigateByUrl('/?finalizeLogout=true');
    } else {
      phone.resume$.next();
    }
    await vi.advanceTimersByTimeAsync(10);
    expect(isSignedIn()).toBe(false);
  });

  it('does without a provider’s page that fails to open', async () => {
    // The rejection is caught ahead of the clearing, so signing out does not depend on the
    // provider's page.
    fakePhoneBrowser('android').openPageThatReturns.mockRejectedValue(new Error('no browser'));
    await signOut('gigya');
    expect(isSignedIn()).toBe(false);
  });
});

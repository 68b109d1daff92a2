import { HttpTestingController } from '@angular/common/http/testing';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ROSMERE } from '@marlo/core/constants/firms/integrated-mlms';
import { findMLM } from '@marlo/core/constants/firms/mlms';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { OnboardingEffect } from '@marlo/core/store/effects/onboarding.effects';
import { PartnerEffect } from '@marlo/core/store/effects/partner.effects';
import { UserEffect } from '@marlo/core/store/effects/user.effects';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { loadEnglishTexts } from '../../../../../../src/testing/english-texts';
import { fakePhoneBrowser } from '../../../../../../src/testing/phone-browser';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { ConnectPage, USER_IS_STUCK_INTERVAL } from './connect.page';

const CALLBACK = 'https://api.test/accounts/rosmere/login/callback';

describe('connecting a back office on its own page, on a phone', () => {
  let fixture: ComponentFixture<ConnectPage>;
  let page: ConnectPage;

  const notices = () =>
    TestBed.inject(ToastService)
      .toasts()
      .map(({ message }) => message)
      .join();
  const http = () => TestBed.inject(HttpTestingController);

  function shown(): string {
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).textContent;
  }

  async function leaveForFirm(hasView = true) {
    const phone = fakePhoneBrowser('ios', hasView);
    TestBed.configureTestingModule({ providers: [provideWholeStore([OnboardingEffect, PartnerEffect, UserEffect])] });
    loadEnglishTexts();
    vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    TestBed.inject(OnboardingFacade).loginSuccess(new MarloUser({ pk: 1 }));
    fixture = TestBed.createComponent(ConnectPage);
    page = fixture.componentInstance;
    page.ionViewWillEnter();
    page.selectMLM(ROSMERE);
    page.partnerSync();
    await vi.advanceTimersByTimeAsync(0);
    return phone;
  }

  async function comeBack(state = TestBed.inject(MarloUserService).getAuthData()?.state): Promise<void> {
    void TestBed.inject(Router).navigateByUrl(`/?code=c&state=${state}`);
    await vi.advanceTimersByTimeAsync(10);
  }

  beforeEach(() => void vi.useFakeTimers());

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it.each([
    [{ guide_id: 'G', member_id: 'M' }, 'G'],
    [{ guide_id: '', member_id: 'M' }, 'M'],
  ])('saves the name in %j and closes the firm’s page', async (answer, partner_system_username) => {
    const phone = await leaveForFirm();
    const updateUser = vi.spyOn(TestBed.inject(UserFacade), 'updateUser');
    await comeBack();
    http().expectOne(CALLBACK).flush(answer);
    expect(updateUser).toHaveBeenCalledWith(expect.objectContaining({ partner_system_username }));
    expect(phone.close).toHaveBeenCalled();
    expect(shown()).toContain('Checking your account');
  });

  it.each([[{}], [null]])('takes the answer %j for a refusal', async answer => {
    await leaveForFirm();
    await comeBack();
    http().expectOne(CALLBACK).flush(answer);
    expect(notices()).toContain("didn't confirm");
    expect(shown()).toContain('Connect your Rosmere');
  });

  it('opens the app only with a firm that has been saved, and else offers the firms again', async () => {
    await leaveForFirm();
    page.oauthFlowStuck();
    page.selectMLM(findMLM('vessaline')!);
    expect(shown()).toContain('One moment');
    for (let saves; (saves = http().match({ method: 'PATCH' })).length;) {
      saves.forEach(save => save.flush(null, { status: 400, statusText: 'Bad Request' }));
    }
    expect(shown()).toContain('Which firm');
    expect(TestBed.inject(Router).navigate).not.toHaveBeenCalledWith(['/app'], expect.anything());
  });

  it('sends no code that comes with a foreign state', async () => {
    await leaveForFirm();
    await comeBack('foreign');
    http().expectNone(CALLBACK);
    expect(notices()).toContain("didn't confirm");
  });

  it('says so when the phone has no way to show the page, and leaves no timer behind', async () => {
    await leaveForFirm(false);
    expect(notices()).toContain("couldn't open");
    await vi.advanceTimersByTimeAsync(USER_IS_STUCK_INTERVAL);
    expect(page.isUserStuck()).toBe(false);
  });

  it('offers a way back to whoever gives up, and no sooner in the next attempt', async () => {
    const phone = await leaveForFirm();
    expect(shown()).not.toContain('Back');
    await vi.advanceTimersByTimeAsync(USER_IS_STUCK_INTERVAL);
    expect(shown()).toContain('Back');
    page.oauthFlowStuck();
    expect(shown()).toContain('Which firm');
    expect(notices()).toBe('');

    await vi.advanceTimersByTimeAsync(USER_IS_STUCK_INTERVAL / 2);
    page.selectMLM(ROSMERE);
    page.partnerSync();
    await vi.advanceTimersByTimeAsync(USER_IS_STUCK_INTERVAL - 1);
    expect(shown()).not.toContain('Back');

    // the phone shows no second page while the first counts as open
    const [closed, opened] = [phone.close, phone.openPageThatReturns].map(({ mock }) => mock.invocationCallOrder);
    expect(closed.at(-1)).toBeGreaterThan(opened[0]);
  });
});

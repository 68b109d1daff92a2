import { TestBed } from '@angular/core/testing';
import { OUTSIDE_SERVICES } from '../../constants/outside-services';
import { PlatformService } from './platform.service';
import { SupportChatService } from './support-chat.service';

function chatOn(isNative: boolean, INTERCOM_APP_ID?: string): SupportChatService {
  TestBed.overrideProvider(OUTSIDE_SERVICES, { useValue: { INTERCOM_APP_ID } });
  TestBed.overrideProvider(PlatformService, { useValue: { isNative, ready: async () => '' } });
  return TestBed.inject(SupportChatService);
}

describe('SupportChatService', () => {
  beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue());
  afterEach(() => {
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });

  it.each([
    ['is missing', undefined],
    ['refuses', { logout: (_: unknown, fail: (reason: string) => void) => fail('no') }],
    ['never answers', { logout: () => undefined }],
  ])('holds up no sign-out where the plugin %s', async (_, plugin) => {
    vi.useFakeTimers();
    vi.stubGlobal('intercom', plugin);
    const done = chatOn(true, 'id').logout();
    await vi.advanceTimersByTimeAsync(2000);
    await expect(done).resolves.toBeUndefined();
  });

  it.each([true, false])('has no chat without an id for the service, on a phone: %s', async isNative => {
    const displayMessenger = vi.fn();
    vi.stubGlobal('intercom', { displayMessenger });
    expect(await chatOn(isNative).displayMessenger()).toBe(false);
    expect(displayMessenger).not.toHaveBeenCalled();
  });
});

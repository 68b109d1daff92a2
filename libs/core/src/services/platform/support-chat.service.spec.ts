import { TestBed } from '@angular/core/testing';
import { PlatformService } from './platform.service';
import { SupportChatService } from './support-chat.service';

function chatOn(isNative: boolean): SupportChatService {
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
    const done = chatOn(true).logout();
    await vi.advanceTimersByTimeAsync(2000);
    await expect(done).resolves.toBeUndefined();
  });

  it('says that a browser without an id for the service has no chat', async () => {
    expect(await chatOn(false).displayMessenger()).toBe(false);
  });
});

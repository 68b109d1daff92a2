/*
 * Checks how a link opens on each kind of device: a new window in a browser, the in-app view on a
 * phone, or Android's own browser when there is no such view. Both platform services and
 * window.open are replaced by mocks, so nothing really opens.
 */
import { TestBed } from '@angular/core/testing';
import { OpenLinksService } from './open-links.service';
import { BrowserService } from '../platform/browser.service';
import { PlatformService } from '../platform/platform.service';

describe('OpenLinksService', () => {
  const url = 'https://shop.test/terms';
  const browser = { isAvailable: vi.fn(), open: vi.fn(), close: vi.fn() };
  const openWindow = vi.fn();

  // Call it once per test, since TestBed refuses new configuration after the first inject. The
  // second argument says whether the phone has a view for pages.
  function create(platform: Partial<PlatformService>, hasTab = false): OpenLinksService {
    browser.isAvailable.mockResolvedValue(hasTab);
    TestBed.configureTestingModule({
      providers: [
        { provide: PlatformService, useValue: platform },
        { provide: BrowserService, useValue: browser },
      ],
    });
    return TestBed.inject(OpenLinksService);
  }

  beforeEach(() => {
    // The mocks are shared by the tests, so their calls and answers are cleared first. Resetting
    // after the spies are set would undo their replacements.
    vi.resetAllMocks();
    vi.spyOn(window, 'open').mockImplementation(openWindow);
    vi.spyOn(console, 'log').mockImplementation(() => {});
  });

  it('opens and answers a new window in a browser, which cannot reach back', () => {
    const page = { opener: window };
    openWindow.mockReturnValue(page);
    // The window itself is expected, not a promise: in a browser openLink answers at once.
    expect(create({ isNative: false }).openLink(url)).toBe(page);
    expect(page.opener).toBe(null);
    expect(openWindow).toHaveBeenCalledExactlyOnceWith(url, '_blank');
    expect(browser.isAvailable).not.toHaveBeenCalled();
  });

  it('opens nothing that could run in the app', () => {
    create({ isNative: false }).openLink('javascript:alert(localStorage.marlo_token)');
    expect(openWindow).not.toHaveBeenCalled();
  });

  it("opens the phone's view for pages, and tells its failure", async () => {
    const links = create({ isNative: true }, true);
    await links.openLink(url);
    expect(browser.open).toHaveBeenCalledExactlyOnceWith(url);
    // A view that exists but fails to open must reject, unlike a failed check for the view, which
    // openMobileLink answers as a value.
    browser.open.mockRejectedValue(new Error('no browser'));
    await expect(links.openLink(url)).rejects.toThrow('no browser');
  });

  it('opens nothing on an iPhone without such a view', async () => {
    expect(await create({ isNative: true, isAndroid: false }).openLink(url)).toBe(undefined);
    expect(browser.open).not.toHaveBeenCalled();
    expect(openWindow).not.toHaveBeenCalled();
  });

  it("opens Android's own browser without one, and closes it once the page asks for that", async () => {
    const page = { addEventListener: vi.fn(), close: vi.fn() };
    openWindow.mockReturnValue(page);
    await create({ isNative: true, isAndroid: true }).openLink(url);
    expect(openWindow).toHaveBeenCalledExactlyOnceWith(url, '_system');
    // Takes the listener given for loadstart, so the test can play the page's loads itself.
    const [, load] = page.addEventListener.mock.calls[0];
    load({ url: 'https://shop.test/thanks' });
    expect(page.close).not.toHaveBeenCalled();
    load({ url: 'http://localhost/done' });
    expect(page.close).toHaveBeenCalledTimes(1);
  });
});

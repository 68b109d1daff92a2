import { TestBed } from '@angular/core/testing';
import { OutsideAppsService } from './outside-apps.service';
import { PlatformService } from './platform.service';

describe('OutsideAppsService', () => {
  afterEach(() => vi.unstubAllGlobals());

  it.each([
    ["an iPhone's shell", { isNative: true, isIOS: true }, 'turns to'],
    ["an Android phone's shell", { isNative: true, isIOS: false }, 'opens'],
    ["an iPhone's browser", { isNative: false, isIOS: true }, 'opens'],
  ])('hands a link on from %s', (_, platform, way) => {
    TestBed.configureTestingModule({ providers: [{ provide: PlatformService, useValue: platform }] });
    const outsideApps = TestBed.inject(OutsideAppsService);
    const ways: string[] = [];
    vi.stubGlobal('open', (link: string) => ways.push(`opens ${link}`));
    vi.stubGlobal('location', { assign: (link: string) => ways.push(`turns to ${link}`) });
    outsideApps.open('https://m.me/ann');
    expect(ways).toEqual([`${way} https://m.me/ann`]);
  });
});

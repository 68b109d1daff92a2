import { TestBed } from '@angular/core/testing';
import { DarkModeService } from './dark-mode.service';
import { StatusBarService } from '../platform/status-bar.service';

describe('DarkModeService', () => {
  it.each([
    ['dark', false, 'dark'],
    ['light', true, 'light'],
    ['auto', true, 'dark'],
    [undefined, false, 'light'],
  ])('for the choice "%s" on a phone whose dark mode is %s', (choice, isPhoneDark, theme) => {
    const statusBar = { useDarkText: vi.fn(), useLightText: vi.fn() };
    TestBed.configureTestingModule({ providers: [{ provide: StatusBarService, useValue: statusBar }] });
    vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: isPhoneDark } as MediaQueryList);
    document.body.className = 'dark light firm';
    const darkMode = TestBed.inject(DarkModeService);
    darkMode.activateCorrectTheme(choice);
    expect([...document.body.classList].sort()).toEqual([theme, 'firm'].sort());
    expect(darkMode.isDarkTheme()).toBe(theme === 'dark');
    expect(statusBar.useLightText).toHaveBeenCalledTimes(theme === 'dark' ? 1 : 0);
    expect(statusBar.useDarkText).toHaveBeenCalledTimes(theme === 'dark' ? 0 : 1);
  });
});

import { DOCUMENT, Injectable, inject, signal } from '@angular/core';
import { StatusBarService } from '../platform/status-bar.service';

/** Light or dark, by a class on the page's body. */
@Injectable({ providedIn: 'root' })
export class DarkModeService {
  private readonly body = inject(DOCUMENT).body;
  private readonly statusBar = inject(StatusBarService);
  /** Lets templates that ask for the theme follow it. */
  private readonly changes = signal(0);
  private phoneIsDark?: MediaQueryList;

  activateLightTheme(): void {
    this.setBodyClass('light', 'dark');
    void this.statusBar.useDarkText();
  }

  activateDarkTheme(): void {
    this.setBodyClass('dark', 'light');
    void this.statusBar.useLightText();
  }

  /** As the phone is set, also when that changes at dusk. */
  activateBasedOnBrowser(): void {
    const phoneIsDark = matchMedia('(prefers-color-scheme: dark)');
    if (phoneIsDark.matches) {
      this.activateDarkTheme();
    } else {
      this.activateLightTheme();
    }
    phoneIsDark.onchange = () => this.activateBasedOnBrowser();
    this.phoneIsDark = phoneIsDark;
  }

  activateCorrectTheme(theme: string | null | undefined): void {
    if (theme === 'light') {
      this.activateLightTheme();
    } else if (theme === 'dark') {
      this.activateDarkTheme();
    } else {
      this.activateBasedOnBrowser();
    }
  }

  isDarkTheme(): boolean {
    this.changes();
    return this.body.classList.contains('dark');
  }

  /** The address of a picture that is drawn once for each theme. */
  picture(name: string, extension = 'svg'): string {
    return `/assets/img/${name}${this.isDarkTheme() ? '-dark' : ''}.${extension}`;
  }

  private setBodyClass(added: string, removed: string): void {
    if (this.phoneIsDark) {
      this.phoneIsDark.onchange = null;
    }
    this.body.classList.remove(removed);
    this.body.classList.add(added);
    this.changes.update(count => count + 1);
  }
}

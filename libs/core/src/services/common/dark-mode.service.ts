import { DOCUMENT, Injectable, inject } from '@angular/core';
import { StatusBarService } from '../platform/status-bar.service';

/** Light or dark, by a class on the page's body. */
@Injectable({ providedIn: 'root' })
export class DarkModeService {
  private readonly body = inject(DOCUMENT).body;
  private readonly statusBar = inject(StatusBarService);

  activateLightTheme(): void {
    this.setBodyClass('light', 'dark');
    void this.statusBar.useDarkText();
  }

  activateDarkTheme(): void {
    this.setBodyClass('dark', 'light');
    void this.statusBar.useLightText();
  }

  /** As the phone is set. */
  activateBasedOnBrowser(): void {
    if (matchMedia('(prefers-color-scheme: dark)').matches) {
      this.activateDarkTheme();
    } else {
      this.activateLightTheme();
    }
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
    return this.body.classList.contains('dark');
  }

  private setBodyClass(added: string, removed: string): void {
    this.body.classList.remove(removed);
    this.body.classList.add(added);
  }
}

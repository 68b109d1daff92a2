/*
 * Places the dark mode toggle and the language switcher on one page. Neither gets an input or
 * reports back here, so this class keeps no copy of the chosen appearance or language.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { DarkModeToggleComponent } from '@marlo/shared/common/dark-mode-toggle/dark-mode-toggle.component';
import { LanguageSwitcherMobileComponent } from '@marlo/shared/common/language-switcher/language-switcher.component';

@Component({
  selector: 'kit-pickers',
  imports: [DarkModeToggleComponent, LanguageSwitcherMobileComponent],
  template: `
    <section id="pickers">
      <h2>Appearance and language</h2>
      <dark-mode-toggle />
      <language-switcher />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class PickersSection {}

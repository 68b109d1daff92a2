/*
 * Puts the switches for dark mode and language in one section, with a row below them that leads to
 * the notifications page. That row depends on the user from the store, and a tap on it closes the
 * surrounding modal and then navigates.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { DarkModeToggleComponent } from '../../common/dark-mode-toggle/dark-mode-toggle.component';
import { LanguageSwitcherMobileComponent } from '../../common/language-switcher/language-switcher.component';
import { OwnModal } from '../../services/own-modal';

/** How the app looks and speaks. Each choice is saved as it is made. */
@Component({
  selector: 'app-preferences',
  imports: [DarkModeToggleComponent, LanguageSwitcherMobileComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <section class="section">
      <h2 class="section-heading">{{ 'profile.preferences' | transloco }}</h2>
      <dark-mode-toggle />
      <language-switcher />
      @if (marloUser()?.deniedPushNotification()) {
        <div class="list">
          <button type="button" class="list-row" (click)="goToNotifications()">
            <span class="option">{{ 'profile.turn_on_push' | transloco }}</span>
            <i class="icon-chevron-right" aria-hidden="true"></i>
          </button>
        </div>
      }
    </section>
  `,
  styles: `
    @use '../options';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppPreferencesComponent {
  private readonly ownModal = inject(OwnModal);
  private readonly router = inject(Router);

  /**
   * Undefined until the store has emitted, and the row stays away until then.
   */
  protected readonly marloUser = toSignal(inject(UserFacade).marloUser$);

  /**
   * Neither call is waited for: the modal is asked to close and the navigation starts at once.
   * Where no ion-modal surrounds the component, dismiss does nothing and the navigation still goes
   * ahead.
   */
  goToNotifications(): void {
    this.ownModal.dismiss();
    void this.router.navigate(['/notifications']);
  }
}

import { ChangeDetectionStrategy, Component, ElementRef, input, signal, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { LoginBaseComponent } from '@marlo/core/components/sign-in/login.base';
import { AuthenticationProvider } from '@marlo/core/constants/authentication';
import { EventNames } from '@marlo/core/constants/event-names';
import { MLM } from '@marlo/core/constants/firms/mlm';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';

/** Signs in with the product's own e-mail address and password. */
@Component({
  selector: 'login-marlo',
  imports: [FormsModule, PrimaryButtonComponent, RouterLink, TrackEventDirective, TranslationRootModule],
  templateUrl: './login-marlo.component.html',
  styles: `
    @use 'field';
    @use 'sign-in';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoginMarloComponent extends LoginBaseComponent {
  readonly mlm = input.required<Pick<MLM, 'appName'>>();

  protected readonly EventNames = EventNames;
  protected readonly authenticationProvider = AuthenticationProvider.Marlo;
  protected readonly email = signal('');
  protected readonly password = signal('');
  private readonly passwordInput = viewChild.required<ElementRef<HTMLInputElement>>('passwordInput');

  /** Whatever has been typed: the back end is the judge. */
  login(): void {
    if (!this.submitting()) {
      this.submitting.set(true);
      // closes the keyboard
      this.passwordInput().nativeElement.blur();
      this.onboardingFacade.loginUser(this.email(), this.password());
    }
  }

  /** Web views don't always give a tapped field the focus. */
  forceFocus(event: Event): void {
    (event.target as HTMLElement).focus();
  }
}

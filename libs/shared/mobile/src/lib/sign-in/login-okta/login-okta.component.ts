import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LoginOAuthBaseComponent } from '@marlo/core/components/sign-in/login-oauth.base';
import { AuthenticationProvider } from '@marlo/core/constants/authentication';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoaderComponent } from '../../common/loader/loader.component';

/** Waits for the firm's own sign-in page to open. */
@Component({
  selector: 'login-okta',
  imports: [LoaderComponent, TranslationRootModule],
  template: `
    <loader [message]="'home.message.loading' | transloco" />
    <button type="button" class="component__back" (click)="goBack()">{{ 'back' | transloco }}</button>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
    }

    .component__back {
      min-height: var(--touch-target);
      border: 0;
      background: none;
      color: var(--link);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoginOktaComponent extends LoginOAuthBaseComponent {
  protected readonly authenticationProvider = AuthenticationProvider.Okta;
}

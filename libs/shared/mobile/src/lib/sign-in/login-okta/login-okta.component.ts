import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LoginOAuthBaseComponent } from '@marlo/core/components/sign-in/login-oauth.base';
import { AuthenticationProvider } from '@marlo/core/constants/authentication';
import { ProviderWaitComponent } from '../provider-wait/provider-wait.component';

/** Leads to Aubrel's own sign-in page. */
@Component({
  selector: 'login-okta',
  imports: [ProviderWaitComponent],
  template: `<provider-wait (back)="goBack()" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoginOktaComponent extends LoginOAuthBaseComponent {
  protected readonly authenticationProvider = AuthenticationProvider.Okta;
}

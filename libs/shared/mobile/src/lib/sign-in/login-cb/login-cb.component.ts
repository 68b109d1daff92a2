import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LoginOAuthBaseComponent } from '@marlo/core/components/sign-in/login-oauth.base';
import { AuthenticationProvider } from '@marlo/core/constants/authentication';
import { CORBELL_TEST_USER_ID } from '@marlo/core/constants/core.config';
import { ProviderWaitComponent } from '../provider-wait/provider-wait.component';

/** Leads to Corbell's own sign-in page. */
@Component({
  selector: 'login-cb',
  imports: [ProviderWaitComponent],
  template: `<provider-wait (back)="goBack()" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoginCorbellComponent extends LoginOAuthBaseComponent {
  private readonly testUserId = inject(CORBELL_TEST_USER_ID);

  protected readonly authenticationProvider = AuthenticationProvider.Corbell;

  override navigateToAuthEndpoint(): void {
    const asTestUser = this.testUserId ? `&spoof_user=${encodeURIComponent(this.testUserId)}` : '';
    super.navigateToAuthEndpoint(this.authConfig.getFullUrl(asTestUser));
  }
}

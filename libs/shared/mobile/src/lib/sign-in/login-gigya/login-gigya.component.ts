import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SamlConfig } from '@marlo/core/classes/user/auth-config';
import { LoginBaseComponent } from '@marlo/core/components/sign-in/login.base';
import { AuthenticationProvider } from '@marlo/core/constants/authentication';
import { ProviderWaitComponent } from '../provider-wait/provider-wait.component';

/** Leads to Sorvane's own sign-in page. */
@Component({
  selector: 'login-gigya',
  imports: [ProviderWaitComponent],
  template: `<provider-wait (back)="goBack()" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoginGigyaComponent extends LoginBaseComponent {
  protected readonly authenticationProvider = AuthenticationProvider.Gigya;
  protected authConfig?: SamlConfig;

  override ngOnInit(): void {
    super.ngOnInit();
    this.awaitAuthConfig().subscribe(({ partner_mlm, endpoint, returnUrl, authProvider }) => {
      this.authConfig = new SamlConfig(partner_mlm, endpoint, returnUrl, authProvider);
      this.navigateToAuthEndpoint(this.authConfig.getFullUrl());
    });
  }
}

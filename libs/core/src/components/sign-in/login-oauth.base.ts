import { Directive } from '@angular/core';
import { AuthConfigBase } from '../../classes/user/auth-config';
import { LoginBaseComponent } from './login.base';

/** Leads to an identity provider's page as soon as the store knows its address. */
@Directive()
export abstract class LoginOAuthBaseComponent extends LoginBaseComponent {
  protected authConfig!: AuthConfigBase;

  override ngOnInit(): void {
    super.ngOnInit();
    this.awaitAuthConfig().subscribe(config => {
      this.authConfig = config;
      this.navigateToAuthEndpoint(config.getFullUrl());
    });
  }
}

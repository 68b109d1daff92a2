import { Directive, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { debounceTime, filter } from 'rxjs';
import { AuthConfigBase } from '../../classes/auth-config';
import { UserFacade } from '../../store/facades/user.facade';
import { LoginBaseComponent } from './login.base';

/** The page first clears an old configuration and then asks for a new one; only the last one counts. */
const CONFIG_DEBOUNCE_MS = 200;

/** Leads to an identity provider's page as soon as the store knows its address. */
@Directive()
export abstract class LoginOAuthBaseComponent extends LoginBaseComponent {
  private readonly userFacade = inject(UserFacade);

  protected authConfig?: AuthConfigBase;

  override ngOnInit(): void {
    super.ngOnInit();
    this.userFacade.resetExternalAuthConfig();
    this.userFacade.externalAuthFlowConfig$
      .pipe(
        debounceTime(CONFIG_DEBOUNCE_MS),
        filter(config => !!config),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(config => {
        this.authConfig = config;
        this.navigateToAuthEndpoint(config.getFullUrl());
      });
  }
}

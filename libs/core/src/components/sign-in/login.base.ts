import { DestroyRef, Directive, OnInit, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, debounceTime, filter } from 'rxjs';
import { AuthConfigBase } from '../../classes/user/auth-config';
import { AuthenticationProvider, LoginErrorCode } from '../../constants/authentication';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';
import { UserFacade } from '../../store/facades/user.facade';

/** An old configuration is cleared, and then the page asks for a new one; only the last one counts. */
const CONFIG_DEBOUNCE_MS = 200;

/** What every way to sign in shares: it reports errors, and asks the page to go elsewhere. */
@Directive()
export abstract class LoginBaseComponent implements OnInit {
  protected readonly onboardingFacade = inject(OnboardingFacade);
  protected readonly marloUserService = inject(MarloUserService);
  private readonly userFacade = inject(UserFacade);
  private readonly destroyRef = inject(DestroyRef);

  /** The key of the message that the page is to show. */
  readonly onError = output<string>();
  readonly onBack = output<void>();
  /** The address of an identity provider's sign-in page. */
  readonly onNavigateToAuthEndpoint = output<string>();

  readonly submitting = signal(false);
  protected abstract readonly authenticationProvider: AuthenticationProvider | '';

  ngOnInit(): void {
    // an error of an earlier try is no news
    this.onboardingFacade.resetLoginError();
    this.onboardingFacade.loginErrorMessage$
      .pipe(
        filter(error => !!error),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(error => {
        this.submitting.set(false);
        const code = typeof error === 'string' ? error : LoginErrorCode.InvalidCredentials;
        this.onError.emit(this.marloUserService.getErrorMessageFromLoginErrorCode(code));
      });
  }

  navigateToAuthEndpoint(url: string): void {
    this.onNavigateToAuthEndpoint.emit(url);
  }

  goBack(): void {
    this.onBack.emit();
  }

  /** What leads to the identity provider, each time that the page asks for it from now on. */
  protected awaitAuthConfig(): Observable<AuthConfigBase> {
    this.userFacade.resetExternalAuthConfig();
    return this.userFacade.externalAuthFlowConfig$.pipe(
      debounceTime(CONFIG_DEBOUNCE_MS),
      filter(config => !!config),
      takeUntilDestroyed(this.destroyRef),
    );
  }
}

import { Directive, OnDestroy, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Subject, filter, takeUntil } from 'rxjs';
import { MarloUser } from '../../classes/marlo-user';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { TokenOwnerService } from '../../services/session/token-owner.service';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';
import { UserFacade } from '../../store/facades/user.facade';

/** The ways on for somebody who has signed up with an e-mail address that has an account. */
@Directive()
export abstract class AccountResetBaseComponent implements OnDestroy {
  private readonly onboardingFacade = inject(OnboardingFacade);
  private readonly userFacade = inject(UserFacade);
  private readonly marloUserService = inject(MarloUserService);
  private readonly tokenOwner = inject(TokenOwnerService);
  protected readonly router = inject(Router);

  readonly accountCollision = toSignal(this.onboardingFacade.accountCollision$);
  readonly password = signal('');
  readonly isPasswordConfirmVisible = signal(false);
  /** A reset is under way. */
  readonly submitting = toSignal(this.userFacade.loading$, { initialValue: false });
  readonly loginErrorMessage$ = this.onboardingFacade.loginErrorMessage$;

  protected readonly left$ = new Subject<void>();

  abstract navigateToSignup(): void;

  ionViewWillEnter(): void {
    this.onboardingFacade.resetAccountError();
    // a wrong password of before the sign-up is no news
    this.onboardingFacade.resetLoginError();
    // the sign-up page leads signed-in users into the app
    this.userFacade.marloUser$
      .pipe(
        filter(user => !!user),
        takeUntil(this.left$),
      )
      .subscribe(() => this.signUp());
  }

  ionViewWillLeave(): void {
    this.left$.next();
  }

  /** The page is kept, and the next collision may be somebody else's. */
  ionViewDidLeave(): void {
    this.password.set('');
    this.isPasswordConfirmVisible.set(false);
  }

  ngOnDestroy(): void {
    this.left$.next();
  }

  signIn(): void {
    const { token, marloUser } = this.accountCollision() ?? {};
    this.left$.next();
    this.resetAccountCollision();
    if (token && marloUser?.pk) {
      this.marloUserService.saveToken(token);
      this.tokenOwner.set(marloUser.pk);
      this.onboardingFacade.loginSuccess(new MarloUser(marloUser));
      void this.router.navigate(['/app'], { replaceUrl: true });
    } else {
      void this.router.navigate(['/login'], { replaceUrl: true });
    }
  }

  resetAccount(): void {
    const email = this.accountCollision()?.email;
    if (email && this.password() && !this.submitting()) {
      this.onboardingFacade.accountReset(email, this.password());
    }
  }

  signUp(): void {
    this.resetAccountCollision();
    this.navigateToSignup();
  }

  togglePasswordConfirmation(): void {
    this.isPasswordConfirmVisible.update(isVisible => !isVisible);
  }

  resetAccountCollision(): void {
    this.onboardingFacade.resetAccountCollision();
  }
}

import { Directive, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { filter } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { ShownPageBase } from '../common/shown-page.base';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { TokenOwnerService } from '../../services/session/token-owner.service';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';
import { UserFacade } from '../../store/facades/user.facade';

/** The ways on for somebody who has signed up with an e-mail address that has an account. */
@Directive()
export abstract class AccountResetBaseComponent extends ShownPageBase {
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

  abstract navigateToSignup(): void;

  ionViewWillEnter(): void {
    this.onboardingFacade.resetAccountError();
    // a wrong password of before the sign-up is no news
    this.onboardingFacade.resetLoginError();
    // the sign-up page leads signed-in users into the app
    this.userFacade.marloUser$
      .pipe(
        filter(user => !!user),
        this.untilLeft(),
      )
      .subscribe(() => this.signUp());
  }

  /** The page is kept, and the next collision may be somebody else's. */
  ionViewDidLeave(): void {
    this.password.set('');
    this.isPasswordConfirmVisible.set(false);
  }

  signIn(): void {
    const { token, marloUser } = this.accountCollision() ?? {};
    this.endWork();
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

import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ToastService } from '@marlo/shared/common/toast/toast.service';

/** The same in every language. */
const SENT_MESSAGE = 'Password reset instructions have been sent to your email :)';

/** Asks the back end for an e-mail that leads to a new password. */
@Component({
  selector: 'forget-password-page',
  imports: [FormsModule, IonContent, PrimaryButtonComponent, RouterLink, TranslationRootModule],
  templateUrl: './forget-password.page.html',
  styles: `
    @use 'field';
    @use 'sign-in';

    img {
      border-radius: 50%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class ForgetPasswordPage extends ShownPageBase {
  private readonly marloUserService = inject(MarloUserService);
  private readonly toastService = inject(ToastService);

  protected readonly email = signal('');

  /** A failure goes to the error tracker alone. */
  sendResetPassword(): void {
    if (this.email()) {
      this.marloUserService
        .resetPassword(this.email())
        .pipe(this.untilLeft())
        .subscribe(() => this.toastService.show(SENT_MESSAGE));
    }
  }
}

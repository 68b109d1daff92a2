import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { TranslocoService } from '@jsverse/transloco';
import { AccountResetBaseComponent } from '@marlo/core/components/sign-in/account-reset.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { filter } from 'rxjs';

@Component({
  selector: 'account-reset-page',
  imports: [FormsModule, IonContent, PrimaryButtonComponent, RouterLink, TranslationRootModule],
  templateUrl: './account-reset.page.html',
  styleUrl: './account-reset.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class AccountResetPage extends AccountResetBaseComponent {
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    this.loginErrorMessage$
      .pipe(
        filter(error => !!error),
        this.untilLeft(),
      )
      .subscribe(() =>
        this.toastService.show(this.transloco.translate('global.error.authentication'), [
          { text: this.transloco.translate('oops') },
        ]),
      );
  }

  navigateToSignup(): void {
    void this.router.navigate(['/signup'], { replaceUrl: true });
  }
}

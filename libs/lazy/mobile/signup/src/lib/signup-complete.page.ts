/*
 * Tells a new user that the account is ready and offers two ways on: a help modal, which opens
 * over the page, or the daily page. The texts carry the app's name, taken from the user's mlm.
 * Until that has arrived, or if it has no name, "marlo" is used; either value goes through
 * transloco as a key.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { openHelpModal } from '@marlo/shared/settings/help-modal/open-help-modal';

/** Greets a new user. */
@Component({
  selector: 'signup-complete-page',
  imports: [IonContent, PrimaryButtonComponent, TranslationRootModule],
  template: `
    @let appName = mlm()?.appName ?? 'marlo' | transloco;
    <ion-content>
      <div class="sign-in">
        <div class="sign-in__head">
          <img width="200" height="200" src="assets/img/begin_coffee.png" [alt]="'signup.picture' | transloco" />
          <h1>{{ 'signup.youre_all_set' | transloco }}</h1>
          <p>{{ 'signup.blurb1' | transloco }}</p>
          <p>{{ 'signup.blurb2' | transloco: { appName } }}</p>
        </div>
        <primary-button [text]="'get_acquainted_with_marlo' | transloco: { appName }" (onClick)="openHelpModal()" />
        <button type="button" class="sign-in__link" (click)="getStarted()">{{ 'jump_right_in' | transloco }}</button>
      </div>
    </ion-content>
  `,
  styles: `
    @use 'sign-in';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class SignupCompletePage {
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);

  /**
   * Undefined until the store has emitted, which is why the template reads it with "?.". The
   * facade isn't kept, as only this stream is needed.
   */
  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  /**
   * The call inside goes to the imported function of the same name, not back to this method; that
   * would need "this.".
   */
  openHelpModal(): void {
    void openHelpModal(this.modalService);
  }

  getStarted(): void {
    void this.router.navigate(['/app/daily']);
  }
}

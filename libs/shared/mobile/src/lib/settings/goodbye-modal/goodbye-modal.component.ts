/*
 * Shows a farewell picture and text with one button, and turns both a tap on it and the leaving of
 * the view into a navigation to the logout route. Nothing is cleared here: ending the session is
 * left to that route.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';

/** The last screen of a deleted account. Every way out of it signs the user out. */
@Component({
  selector: 'goodbye-modal',
  imports: [EmptyStateComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout [text]="'proceed' | transloco" (callback)="logout()">
      <empty-state [text]="'account_deletion.goodbye' | transloco">
        <img width="240" height="180" [alt]="'goodbye' | transloco" [src]="picture" />
      </empty-state>
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoodbyeModalComponent {
  private readonly darkModeService = inject(DarkModeService);
  private readonly router = inject(Router);

  /**
   * As a getter it asks the service again whenever this view is checked, instead of keeping the
   * picture found at creation.
   */
  protected get picture(): string {
    return this.darkModeService.picture('goodbye');
  }

  /** The phone's back button closes it too. */
  ionViewWillLeave(): void {
    // Leaving after a tap on the button can lead here as well, so logout has to bear a second
    // call.
    this.logout();
  }

  logout(): void {
    void this.router.navigate(['/logout']);
  }
}

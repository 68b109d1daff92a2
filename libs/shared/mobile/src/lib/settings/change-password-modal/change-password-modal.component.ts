/*
 * Takes a new password and sends it to the user service straight from the component. What is typed
 * flows from the control into a signal, which decides together with the disabled flag whether
 * saving is allowed. The answer ends in a toast, and the flag is taken back so that another try is
 * possible.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormsModule } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { MarloButtonComponent } from '@marlo/ui-kit/marlo-button/marlo-button.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { finalize } from 'rxjs';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';
import { PasswordFieldComponent } from '../password-field/password-field.component';

/**
 * Counted in characters as typed, spaces included: 7 are too few, 8 will do.
 */
const MIN_LENGTH = 8;

/** A new password for the user's account. */
@Component({
  selector: 'change-password-modal',
  imports: [
    AvatarComponent,
    FormsModule,
    MarloButtonComponent,
    ModalLayoutComponent,
    PasswordFieldComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './change-password-modal.component.html',
  styles: `
    @use 'screen';

    avatar {
      align-self: center;
      margin-top: var(--space-5);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChangePasswordModalComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly marloUserService = inject(MarloUserService);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  protected readonly theme = ModalColourTheme.ChangePassword;
  protected readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  protected readonly control = new FormControl('', { nonNullable: true });
  protected readonly showPassword = signal(false);

  /**
   * A computed can't follow a form control's value, so the changes are turned into a signal. The
   * control doesn't emit its first value, hence the initial value, which has to match the
   * control's.
   */
  private readonly newPassword = toSignal(this.control.valueChanges, { initialValue: '' });
  /**
   * True while a request is running.
   */
  private readonly disabled = signal(false);
  protected readonly canSave = computed(() => !this.disabled() && this.newPassword().length >= MIN_LENGTH);

  /** Past the store, whose actions are logged and whose state is written to the phone. */
  savePassword(): void {
    // Checked here as well, so that a second call during a request, or one with too short a
    // password, sends nothing whatever started it.
    if (!this.canSave()) {
      return;
    }
    this.disabled.set(true);
    // Finalize runs on success, on failure and when the component is destroyed, so the flag is
    // reset in each case. Once the component is gone its subscription has ended, and a late answer
    // shows no toast.
    this.marloUserService
      .changePassword(this.newPassword())
      .pipe(
        finalize(() => this.disabled.set(false)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        // Neither handler closes the modal or empties the field.
        next: () => this.notify('password_updated'),
        error: () => this.notify('oops_there_was_a_problem'),
      });
  }

  private notify(key: string): void {
    this.toastService.show(this.transloco.translate(key));
  }
}

/*
 * Lets the user change the sign-in for the firm's back office and have it checked. The form is
 * filled from the user's record, and `editedUser` lays the form over that record for both the
 * check and the save. `buttonFn` chooses between checking with saving and saving alone. The
 * outcome of the check doesn't return to the caller: it comes through the store's loading and
 * error state, which the constructor turns into toasts.
 */
import { Directive, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { asapScheduler, filter, map, merge, observeOn } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerSync } from '../../store/actions/partner.actions';
import { UserFacade } from '../../store/facades/user.facade';
import { UtilsFacade } from '../../store/facades/utils.facade';
import { getPartnerSyncError, getPartnerSyncLoading } from '../../store/selectors/partner.selectors';
import { Saving } from '../../utils/saving';
import { fillUntouched } from './form-changes';

export type CredentialsForm = BackofficeCredentialsBase['form'];

/** Where the user signs in to their firm's back office again. */
@Directive()
export abstract class BackofficeCredentialsBase {
  private readonly store = inject(Store);
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);

  /** The password lives here and in the request, never in the store. Left empty, the old one stays. */
  readonly form = inject(NonNullableFormBuilder).group({ partner_system_username: '', partner_system_password: '' });

  private readonly marloUser = toSignal(this.userFacade.marloUser$);
  private readonly partnerSyncLoading$ = this.store.select(getPartnerSyncLoading);
  private readonly partnerSyncError$ = this.store.select(getPartnerSyncError);

  /**
   * Stays undefined for a user without a firm, and `buttonFn` then takes the path that only saves.
   */
  protected readonly mlm = computed(() =>
    this.marloUser()?.partner_mlm ? this.marloUser()?.getPartnerMLM() : undefined,
  );
  protected readonly saving = new Saving();

  constructor() {
    inject(UtilsFacade).changePageTitle('settings');
    // The record may arrive more than once. A username that the user has begun to type survives
    // this, because only pristine fields are filled.
    this.userFacade.marloUser$
      .pipe(takeUntilDestroyed())
      .subscribe(user => fillUntouched(this.form, { partner_system_username: user?.partner_system_username ?? '' }));
    // `filter(Boolean)` lets through the start of a check and an actual error. The end of loading
    // and a cleared error show nothing.
    merge(
      this.partnerSyncLoading$.pipe(
        filter(Boolean),
        map(() => 'authenticating'),
      ),
      this.partnerSyncError$.pipe(
        filter(Boolean),
        map(error =>
          (error as Error).message === 'maintenance' ? 'backend_is_in_maintenance_mode' : 'error_authenticating',
        ),
      ),
    )
      // an earlier attempt's outcome comes at once, before the screen's own fields are there
      .pipe(observeOn(asapScheduler), takeUntilDestroyed())
      .subscribe(key => this.showToast(this.transloco.translate(key)));
  }

  buttonFn(): void {
    if (this.mlm()?.integration) {
      this.checkCrestAuthentication();
    } else {
      this.saveUser();
    }
  }

  checkCrestAuthentication(): void {
    // A second press while a save is running must not dispatch another check.
    if (!this.saving.busy()) {
      this.store.dispatch(new PartnerSync(this.editedUser()));
      // it waits its turn behind the check, and keeps the button busy for as long
      this.saveUser();
    }
  }

  saveUser(): void {
    this.saving.run(() => this.userFacade.updateUser(this.editedUser()));
  }

  private editedUser(): MarloUser {
    // The form comes last, so its fields win over the stored ones.
    return new MarloUser({ ...this.marloUser(), ...this.form.getRawValue() });
  }

  protected abstract showToast(message: string): void;
}

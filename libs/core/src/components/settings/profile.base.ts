/*
 * Shows the user's record in a form and writes back what was changed. Each new record from the
 * store fills the fields that the user hasn't touched, and `writeUser` lays the changed fields
 * over the record. After a successful save those fields count as untouched and follow the record
 * again. The country is kept outside the form, in a signal that overrides the stored one until it
 * is saved.
 */
import { Directive, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { filter, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { AUTH_RETURN_URL } from '../../constants/core.config';
import { DarkModeService } from '../../services/common/dark-mode.service';
import { inLocalOrder } from '../../services/locale/country-translation';
import { getEditAddressLink } from '../../services/navigation/mobile-menu-rules';
import { OpenLinksService } from '../../services/navigation/open-links.service';
import { CountryFacade } from '../../store/facades/countries.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { Outcome } from '../../utils/outcome';
import { Saving } from '../../utils/saving';
import { changedFields, fillUntouched, markSaved } from './form-changes';

/** The user's own name, country and consents. */
@Directive()
export abstract class ProfileBaseComponent {
  private readonly darkModeService = inject(DarkModeService);
  private readonly authReturnUrl = inject(AUTH_RETURN_URL);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly userFacade = inject(UserFacade);

  /**
   * The email is only shown. As a disabled control it is absent from `form.value`, so
   * `changedFields` can't pick it up.
   */
  readonly form = inject(NonNullableFormBuilder).group({
    email: [{ value: '', disabled: true }],
    first_name: ['', Validators.required],
    last_name: ['', Validators.required],
    activity_email_notification: [false],
    program_recognition_opt_in: [false],
  });
  /**
   * `statusChanges` doesn't emit the status that the form starts with, hence the initial value;
   * the first record then brings the real one.
   */
  readonly isValid = toSignal(this.form.statusChanges.pipe(map(status => status === 'VALID')), { initialValue: false });
  readonly saving = new Saving();

  protected readonly marloUser$ = this.userFacade.marloUser$.pipe(filter(user => !!user));
  protected readonly marloUser = toSignal(this.marloUser$);
  protected readonly mlm = toSignal(this.userFacade.marloUserMLM$);
  protected readonly shippingAddress = computed(() => this.marloUser()?.partner_extra?.shipping_address);
  protected readonly editAddressLink = computed(() => {
    const user = this.marloUser();
    return user ? getEditAddressLink(user, this.authReturnUrl) : '';
  });

  private readonly marloCountry = toSignal(this.userFacade.marloUserCountry$);
  /**
   * Undefined means that nothing is waiting to be saved, and the stored country shows.
   */
  private readonly chosenCountry = signal<string | undefined>(undefined);
  private readonly countryNames = toSignal(inject(CountryFacade).sortedAllCountryNames$, { initialValue: [] });
  protected readonly availableCountries = computed(() => inLocalOrder(this.countryNames()));
  /** A country that the app doesn't know stays as it is stored. */
  protected readonly countryValue = computed(
    () => this.chosenCountry() ?? this.marloCountry()?.name ?? this.marloUser()?.country,
  );

  constructor() {
    // Runs for each new record, also the one that follows a save, so it must not overwrite what is
    // being typed.
    this.marloUser$.pipe(takeUntilDestroyed()).subscribe(user => {
      fillUntouched(this.form, {
        email: user.getEmail() ?? '',
        first_name: user.rawFirstName() ?? '',
        last_name: user.rawLastName() ?? '',
        activity_email_notification: !!user.activity_email_notification,
        program_recognition_opt_in: !!user.program_recognition_opt_in,
      });
      // some have no last name stored: the field says so before anybody wonders why nothing can be saved
      this.form.markAllAsTouched();
    });
  }

  saveUser(): void {
    const user = this.marloUser();
    if (user && this.form.valid) {
      this.saving.run(
        () => this.writeUser(user),
        () => this.notifyUser(),
      );
    }
  }

  updateCountry(name: string | null | undefined): void {
    // An emptied field is ignored: the earlier choice, or else the stored country, stays.
    if (name) {
      this.chosenCountry.set(name);
    }
  }

  /** Swaps light and dark for now, without saving it. */
  toggle(): void {
    this.darkModeService.activateCorrectTheme(this.darkModeService.isDarkTheme() ? 'light' : 'dark');
  }

  openEditShippingAddressLink(link: string): void {
    void this.openLinksService.openLink(link);
  }

  /** The user's effects tell of a refusal. */
  protected async writeUser(user: MarloUser): Promise<Outcome<unknown>> {
    // Both are taken before the wait. What is typed or chosen while the request runs can then be
    // told apart from what was sent.
    const changes = changedFields(this.form);
    const country = this.chosenCountry();
    // Later spreads win, so changes replace stored values. Without a chosen country nothing is
    // spread, and the stored one remains.
    const edited = new MarloUser({ ...user, ...changes, ...(country && { country }) });
    const outcome = await this.userFacade.updateUser(edited);
    // After a refusal the fields stay dirty and the choice stays set, so the next attempt sends
    // them again.
    if (outcome.ok) {
      markSaved(this.form, changes);
      // Only the country that was sent is cleared. If France was sent and Spain chosen meanwhile,
      // Spain stays and waits for the next save.
      this.chosenCountry.update(chosen => (chosen === country ? undefined : chosen));
    }
    return outcome;
  }

  /** The server has taken the save. */
  protected abstract notifyUser(): void;
}

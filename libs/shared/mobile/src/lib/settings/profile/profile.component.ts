/*
 * Shows the user's profile for editing, on top of a base class that brings the form and its
 * saving. Added here are the facts the user can't edit, the country rule and the toast that
 * confirms an update. The country rule works on the facts too: where the country can't be changed,
 * it is listed there as plain text.
 */
import { CUSTOM_ELEMENTS_SCHEMA, ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { ProfileBaseComponent } from '@marlo/core/components/settings/profile.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CountryNamePipe } from '@marlo/core/pipes/country-name.pipe';
import { localCountryName } from '@marlo/core/services/locale/country-translation';
import { defineIonSelect } from '../../common/ion-select';
import { NameFieldsComponent } from '../../common/name-fields/name-fields.component';
import { ToastService } from '../../common/toast/toast.service';
import { CheckRowComponent } from '../check-row/check-row.component';
import { ProfileFactsComponent } from '../profile-facts/profile-facts.component';

@Component({
  selector: 'profile',
  imports: [
    CheckRowComponent,
    CountryNamePipe,
    NameFieldsComponent,
    ProfileFactsComponent,
    ReactiveFormsModule,
    TranslationRootModule,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './profile.component.html',
  styleUrl: './profile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProfileComponent extends ProfileBaseComponent {
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  /** At other firms the back office decides it. */
  protected readonly canChangeCountry = computed(() => this.mlm()?.isCountryChangeSupported !== false);
  /**
   * A value of undefined makes the facts list leave the row out, so a user who can change the
   * country sees only the e-mail here. That includes the time before the firm is known, since only
   * an explicit false forbids the change.
   */
  protected readonly facts = computed(() => [
    { label: 'email', value: this.marloUser()?.getEmail() },
    { label: 'country', value: this.canChangeCountry() ? undefined : localCountryName(this.countryValue()) },
  ]);

  constructor() {
    super();
    // Done before the template renders, because an ion-select tag does nothing until its custom
    // element is defined.
    defineIonSelect();
  }

  /**
   * Not called in this class: the base class decides when the user is told.
   */
  protected notifyUser(): void {
    this.toastService.show(this.transloco.translate('your_account_has_been_updated'));
  }
}

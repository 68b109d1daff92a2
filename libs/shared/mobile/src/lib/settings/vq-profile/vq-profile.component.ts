import { CUSTOM_ELEMENTS_SCHEMA, ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { VqProfileBaseComponent } from '@marlo/core/components/settings/vq-profile.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { localCountryName } from '@marlo/core/services/locale/country-translation';
import { addressLine } from '@marlo/core/utils/texts';
import { MarloToggleComponent } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.component';
import { defineIonSelect } from '../../common/ion-select';
import { LoadStatusComponent } from '../../common/load-status/load-status.component';
import { ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CheckRowComponent } from '../check-row/check-row.component';
import { ProfileFactsComponent } from '../profile-facts/profile-facts.component';

@Component({
  selector: 'vq-profile',
  imports: [
    CheckRowComponent,
    LoadStatusComponent,
    MarloToggleComponent,
    ProfileFactsComponent,
    ReactiveFormsModule,
    TranslationRootModule,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './vq-profile.component.html',
  styleUrl: '../profile/profile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VqProfileComponent extends VqProfileBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  protected readonly facts = computed(() => [
    { label: 'first_name', value: this.marloUser()?.rawFirstName() },
    { label: 'last_name', value: this.marloUser()?.rawLastName() },
    { label: 'email', value: this.marloUser()?.getEmail() },
    { label: 'country', value: localCountryName(this.countryValue()) },
  ]);
  protected readonly addressLines = computed(() => {
    const { address1, address2, address3, city, state, country, postal } = this.shippingAddress() ?? {};
    return [address1, address2, address3, addressLine(city, state, country), postal].filter(Boolean);
  });

  constructor() {
    super();
    defineIonSelect();
  }

  protected async openRecognitionSettingsModal(): Promise<void> {
    const choices = await this.modalService.open(
      () =>
        import('../recognition-settings-modal/recognition-settings-modal.component').then(
          m => m.RecognitionSettingsModalComponent,
        ),
      { recognitionProfile: this.recognitionProfile(), marloUser: this.marloUser() },
      { answersEarly: true },
    );
    if (choices) {
      await this.takeRecognitionSettings(choices);
    }
  }

  protected notifyUser(): void {
    this.toastService.show(this.transloco.translate('your_account_has_been_updated'));
  }

  protected notifyOfRefusal(): void {
    this.toastService.show(this.transloco.translate('global.error.generic'));
  }
}

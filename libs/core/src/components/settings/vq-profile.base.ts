import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MarloUser } from '../../classes/user/marlo-user';
import { NOTHING_SHARED, RecognitionProfile } from '../../classes/user/recognition-profile';
import { UserSettingFacade } from '../../store/facades/user-setting.facade';
import { Outcome } from '../../utils/outcome';
import { ProfileBaseComponent } from './profile.base';

export interface RewardOption {
  value: string;
  display: string;
}

/** The profile at firms that reward their sellers. Its names and its country belong to the back office. */
@Directive()
export abstract class VqProfileBaseComponent extends ProfileBaseComponent {
  private readonly userSettingFacade = inject(UserSettingFacade);

  /** Their texts are keys. */
  protected readonly availableGendersForRecognition: readonly RewardOption[] = [
    { value: 'n', display: 'no_preference' },
    { value: 'f', display: 'female' },
    { value: 'm', display: 'male' },
  ];
  /** Each in its own words; "jp" is the back end's code. */
  protected readonly availableLanguagesForRecognition: readonly RewardOption[] = [
    { value: 'en', display: 'English' },
    { value: 'es', display: 'Español' },
    { value: 'jp', display: '日本語' },
  ];

  private readonly storedProfile = toSignal(this.userSettingFacade.loadRecognitionProfile$);
  /** Kept apart, so that a profile that arrives late doesn't undo them. */
  private readonly choices = signal<Partial<RecognitionProfile>>({});
  protected readonly recognitionProfile = computed(
    () => new RecognitionProfile({ ...this.storedProfile(), ...this.choices() }),
  );
  protected readonly genderValue = computed(() =>
    this.availableGendersForRecognition.find(({ value }) => value === this.recognitionProfile().reward_gender),
  );
  protected readonly languageValue = computed(() =>
    this.availableLanguagesForRecognition.find(({ value }) => value === this.recognitionProfile().reward_language),
  );

  constructor() {
    super();
    this.form.controls.first_name.disable();
    this.form.controls.last_name.disable();
    this.userSettingFacade.loadRecognitionProfile();
  }

  saveUserWithRewards(): void {
    const user = this.marloUser();
    if (user) {
      this.saving.run(
        async () => {
          const [ofUser, ofRewards] = await Promise.all([
            this.writeUser(user),
            this.userSettingFacade.updateRecognitionProfile(this.recognitionProfile()),
          ]);
          return (ofUser.ok ? ofRewards : ofUser) as Outcome<unknown>;
        },
        () => this.notifyUser(),
        () => this.notifyOfRefusal(),
      );
    }
  }

  optInRecognition(recognition_opt_in: boolean): void {
    if (recognition_opt_in) {
      this.choose({ recognition_opt_in, recognition_share_name: true });
      this.openRecognitionSettingsModal();
    } else {
      this.choose({ recognition_opt_in, ...NOTHING_SHARED });
    }
  }

  updateGender({ value }: RewardOption): void {
    this.choose({ reward_gender: value });
  }

  updateRecognitionLanguage({ value }: RewardOption): void {
    this.choose({ reward_language: value });
  }

  protected choose(choices: Partial<RecognitionProfile>): void {
    this.choices.update(earlier => ({ ...earlier, ...choices }));
  }

  protected override countryToSave({ country }: MarloUser): string | undefined {
    return country;
  }

  protected abstract notifyOfRefusal(): void;
  protected abstract openRecognitionSettingsModal(): void;
}

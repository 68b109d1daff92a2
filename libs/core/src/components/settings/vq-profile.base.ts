import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NOTHING_SHARED, RecognitionProfile } from '../../classes/user/recognition-profile';
import { Values, changedValues } from '../../classes/record';
import { UserSettingFacade } from '../../store/facades/user-setting.facade';
import { Abandoned, NOTHING_TO_DO, Outcome, allOutcomes } from '../../utils/outcome';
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
  /** Until it is there, nothing of it can be chosen: "off" would be taken for what was there before. */
  protected readonly recognitionStatus = toSignal(this.userSettingFacade.recognitionProfileStatus$);
  /** What the user has chosen and the back end has not taken yet. All else follows the stored profile. */
  private readonly choices = signal<Values<RecognitionProfile>>({});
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
    this.loadRecognitionProfile();
  }

  loadRecognitionProfile(): void {
    this.userSettingFacade.loadRecognitionProfile();
  }

  saveUserWithRewards(): void {
    const user = this.marloUser();
    if (user) {
      this.saving.run(
        () => allOutcomes([this.writeUser(user), this.saveChoices()]),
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

  /** The settings of the modal are saved as soon as it closes. */
  protected async takeRecognitionSettings(choices: Values<RecognitionProfile>): Promise<void> {
    this.choose(choices);
    const outcome = await this.saveChoices();
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      this.notifyOfRefusal();
    }
  }

  private choose(choices: Values<RecognitionProfile>): void {
    this.choices.update(earlier => ({ ...earlier, ...choices }));
  }

  private async saveChoices(): Promise<Outcome<unknown>> {
    const choices = this.choices();
    if (!Object.keys(choices).length) {
      return NOTHING_TO_DO;
    }
    const outcome = await this.userSettingFacade.updateRecognitionProfile(choices);
    if (outcome.ok) {
      this.choices.update(newest => changedValues(newest, choices));
    }
    return outcome;
  }

  protected abstract notifyOfRefusal(): void;
  protected abstract openRecognitionSettingsModal(): void;
}

import { Directive, OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { MarloUser } from '../../classes/user/marlo-user';
import { NOTHING_SHARED, RecognitionProfile } from '../../classes/user/recognition-profile';
import { UserSettingFacade } from '../../store/facades/user-setting.facade';
import { Saving } from '../../utils/saving';

/** Under which name the firm may praise the user in public, and what it may show with it. */
@Directive()
export abstract class RecognitionSettingsBaseComponent implements OnInit {
  private readonly userSettingFacade = inject(UserSettingFacade);
  private readonly saving = new Saving();

  readonly recognitionProfile = input.required<RecognitionProfile>();
  readonly marloUser = input<MarloUser>();

  readonly form = inject(NonNullableFormBuilder).group({
    recognition_name: ['', Validators.required],
    recognition_share_name: [true, Validators.requiredTrue],
    recognition_share_city: [false],
    recognition_share_country: [false],
    recognition_share_image: [false],
    recognition_share_state: [false],
    recognition_opt_in: [true],
  });
  protected readonly values = toSignal(this.form.valueChanges, { initialValue: this.form.value });

  protected readonly loading = this.saving.busy;
  /** Who opts out needs no name. */
  readonly isFormDisabled = computed(() => {
    const { recognition_opt_in, recognition_share_name } = this.values();
    return !!(recognition_opt_in || recognition_share_name) && this.form.invalid;
  });

  constructor() {
    const optIn = this.form.controls.recognition_opt_in;
    optIn.valueChanges.pipe(takeUntilDestroyed()).subscribe(isOptedIn => {
      if (optIn.dirty) {
        this.form.patchValue(isOptedIn ? { recognition_share_name: true } : NOTHING_SHARED);
      }
    });
  }

  ngOnInit(): void {
    const profile = this.recognitionProfile();
    this.form.patchValue({
      ...profile,
      recognition_name: profile.recognition_name || this.marloUser()?.displayFullName() || '',
      recognition_share_name: profile.recognition_opt_in || profile.recognition_share_name,
    });
  }

  /** It closes at once: its opener keeps the choices, also where the server refuses them. */
  saveRecognitionSettings(): void {
    if (this.isFormDisabled()) {
      return;
    }
    const choices = this.form.getRawValue();
    const profile = new RecognitionProfile({ ...this.recognitionProfile(), ...choices });
    this.saving.once(
      () => this.userSettingFacade.updateRecognitionProfile(profile),
      undefined,
      () => this.notifyOfRefusal(),
    );
    this.dismissCurrentModal(choices);
  }

  protected abstract dismissCurrentModal(choices: Partial<RecognitionProfile>): void;
  protected abstract notifyOfRefusal(): void;
}

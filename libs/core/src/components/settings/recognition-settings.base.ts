/*
 * Edits a copy of the recognition profile and hands the differences to whoever opened it; nothing
 * is saved here. `ngOnInit` fills the form, a listener keeps the sharing choices in line with the
 * opt-in, and `saveRecognitionSettings` closes with the changes if `isFormDisabled` allows it.
 */
import { Directive, OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { Values, changedValues } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { NOTHING_SHARED, RecognitionProfile } from '../../classes/user/recognition-profile';

/** Under which name the firm may praise the user in public, and what it may show with it. */
@Directive()
export abstract class RecognitionSettingsBaseComponent implements OnInit {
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

  /** Who opts out needs no name. */
  readonly isFormDisabled = computed(() => {
    // `form.invalid` is not a signal, so reading `values()` is also what makes this run again.
    // With opt-in and name sharing both off, an invalid form can still be saved.
    const { recognition_opt_in, recognition_share_name } = this.values();
    return !!(recognition_opt_in || recognition_share_name) && this.form.invalid;
  });

  constructor() {
    const optIn = this.form.controls.recognition_opt_in;
    optIn.valueChanges.pipe(takeUntilDestroyed()).subscribe(isOptedIn => {
      // Filling the form from code leaves the control pristine. Without this test, loading a
      // profile that has opted out would already wipe its sharing choices.
      if (optIn.dirty) {
        this.form.patchValue(isOptedIn ? { recognition_share_name: true } : NOTHING_SHARED);
      }
    });
  }

  ngOnInit(): void {
    const profile = this.recognitionProfile();
    // The profile is spread first so that the two fields below can correct it: opted in but with
    // name sharing off becomes on, and a missing name becomes the user's full name.
    this.form.patchValue({
      ...profile,
      recognition_name: profile.recognition_name || this.marloUser()?.displayFullName() || '',
      recognition_share_name: profile.recognition_opt_in || profile.recognition_share_name,
    });
  }

  /** Its opener saves what has been changed here. */
  saveRecognitionSettings(): void {
    if (!this.isFormDisabled()) {
      const values = this.form.getRawValue();
      const changes = changedValues<Partial<RecognitionProfile>>(values, this.recognitionProfile());
      // On opting out, the withdrawn choices are added even where they don't differ from the
      // profile, and they win over the changes.
      this.dismissCurrentModal(values.recognition_opt_in ? changes : { ...changes, ...NOTHING_SHARED });
    }
  }

  protected abstract dismissCurrentModal(choices: Values<RecognitionProfile>): void;
}

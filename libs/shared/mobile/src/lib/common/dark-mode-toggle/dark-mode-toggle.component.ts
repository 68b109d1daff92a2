/*
 * Shows a select for the colour mode and carries a choice to two places: the theme service and the
 * user's record. The shown value derives from the user but can be overwritten here, so the select
 * doesn't have to wait for the save. When another user record comes in, its mode takes over again.
 */
import {
  CUSTOM_ELEMENTS_SCHEMA,
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  linkedSignal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { SelectCustomEvent } from '@ionic/angular/standalone';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { defineIonSelect } from '../ion-select';

/**
 * The keys are the modes as the user's record holds them, and their order is the order of the
 * options. The values are translation keys.
 */
const LABELS: Record<string, string | undefined> = { auto: 'automatic', light: 'light_mode', dark: 'dark_mode' };

/** Light, dark, or as the phone is set. The choice shows at once and is saved with the user. */
@Component({
  selector: 'dark-mode-toggle',
  imports: [TranslationRootModule],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  // without `selectedText`, the control would keep the text of the language that it was drawn in
  template: `
    <ion-select
      interface="action-sheet"
      label-placement="stacked"
      [label]="'appearance' | transloco"
      [interfaceOptions]="{ header: 'appearance' | transloco }"
      [cancelText]="'cancel' | transloco"
      [value]="value()"
      [selectedText]="chosenLabel() | transloco"
      (ionChange)="updateDarkMode($any($event))"
    >
      @for (mode of mobileColourModes; track mode) {
        <ion-select-option [value]="mode">{{ LABELS[mode] | transloco }}</ion-select-option>
      }
    </ion-select>
  `,
  styles: `
    @use 'select';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DarkModeToggleComponent {
  private readonly darkModeService = inject(DarkModeService);
  private readonly userFacade = inject(UserFacade);

  private readonly user = toSignal(this.userFacade.marloUser$);

  protected readonly LABELS = LABELS;
  protected readonly mobileColourModes = Object.keys(LABELS);
  /**
   * A plain `computed` couldn't be set by a choice; this one can, and still starts afresh from
   * each new user record.
   */
  protected readonly value = linkedSignal(() => this.user()?.mobile_colour_mode);
  /**
   * Follows the local value, so 'dark' gives 'dark_mode' before the save is through.
   */
  protected readonly chosenLabel = computed(() => LABELS[this.value() ?? '']);

  constructor() {
    defineIonSelect();
  }

  /**
   * Value and theme change first and need no user; without one, just the saving is left out.
   */
  protected updateDarkMode({ detail: { value } }: SelectCustomEvent<MarloUser['mobile_colour_mode']>): void {
    this.value.set(value);
    this.darkModeService.activateCorrectTheme(value);
    const user = this.user();
    if (user) {
      // The fields are copied into a new object with the mode replaced, so the user held by the
      // signal isn't changed in place.
      void this.userFacade.updateUser(new MarloUser({ ...user, mobile_colour_mode: value }));
    }
  }
}

import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { DailyIntensity, INTENSITIES, reachoutsOf } from '@marlo/core/components/daily/daily-intensity';
import { CURVE_PATH, Knob } from '@marlo/core/components/daily/knob';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { OwnModal } from '../../services/own-modal';

/** Asks how full the day shall be. Each choice is saved at once. */
@Component({
  selector: 'power-toggle-modal',
  imports: [PrimaryButtonComponent, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './power-toggle-modal.component.html',
  styleUrl: './power-toggle-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PowerToggleModalComponent {
  private readonly ownModal = inject(OwnModal);
  private readonly dailyIntensity = inject(DailyIntensity);
  private readonly transloco = inject(TranslocoService);
  protected readonly contactService = inject(ContactService);

  readonly marloUser = input.required<MarloUser>();

  /** The store's record, so that a choice that the server has refused goes back. */
  private readonly storedUser = toSignal(inject(UserFacade).marloUser$);
  protected readonly user = computed(() => this.storedUser() ?? this.marloUser());

  readonly currentId = computed(() => INTENSITIES.findIndex(dailyType => dailyType === this.user().daily_type));
  readonly knob = new Knob();

  protected readonly intensities = INTENSITIES;
  protected readonly reachoutsOf = reachoutsOf;
  protected readonly curve = CURVE_PATH;

  constructor() {
    effect(() => {
      const index = this.currentId();
      untracked(() => this.knob.moveTo(index));
    });
    afterNextRender(() => this.ownModal.name(this.transloco.translate('daily.intensity')));
    inject(DestroyRef).onDestroy(() => this.knob.halt());
  }

  onStatusClick(index: number): void {
    if (index !== this.currentId()) {
      this.changeDailyType(index);
    }
  }

  changeDailyType(index: number): void {
    this.dailyIntensity.change(this.user(), INTENSITIES[index]);
  }

  close(): void {
    this.ownModal.dismiss();
  }
}

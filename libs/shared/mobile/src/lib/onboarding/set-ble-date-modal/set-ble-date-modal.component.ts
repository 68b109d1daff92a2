import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SetBLEDateModalBaseComponent } from '@marlo/core/components/onboarding/set-ble-date-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { SchedulerComponent } from '../../common/scheduler/scheduler.component';
import { OwnModal } from '../../services/own-modal';

/** A calendar for the user's big day: one tap saves and closes. */
@Component({
  selector: 'set-ble-date-modal',
  imports: [ModalLayoutComponent, SchedulerComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout [title]="'select_date' | transloco">
      <div class="screen">
        <scheduler (datePickerSelect)="datePickerSelect($event)" />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SetBleDateModalComponent extends SetBLEDateModalBaseComponent {
  private readonly ownModal = inject(OwnModal);

  datePickerSelect(date: Date): void {
    this.saveLearningDate(date);
    this.ownModal.dismiss();
  }
}

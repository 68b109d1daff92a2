import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SentSampleModalBaseComponent } from '@marlo/core/components/contacts/samples/sent-sample-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { InputDatepickerComponent } from '@marlo/ui-kit/input-datepicker/input-datepicker.component';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { SampleProductItemComponent } from '../sample-product-item/sample-product-item.component';

@Component({
  selector: 'sent-sample-modal',
  imports: [
    AvatarComponent,
    EmptyStateComponent,
    InputDatepickerComponent,
    ModalLayoutComponent,
    SampleProductItemComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  providers: [OwnModal],
  templateUrl: './sent-sample-modal.component.html',
  styleUrl: './sent-sample-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SentSampleModalComponent extends SentSampleModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);

  protected dismissModal(): void {
    this.ownModal.dismiss();
  }

  protected notifyUser(message: string): void {
    this.toastService.show(message);
  }

  protected goToFollowupScheduler(): void {
    void this.modalService.open(
      () =>
        import('../../../tasks/scheduling/followup-scheduler-modal/followup-scheduler-modal.component').then(
          m => m.FollowupSchedulerModalComponent,
        ),
      { contact: this.contact() },
    );
  }
}

import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssignOrderDateModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-order-date-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { SchedulerComponent } from '../../common/scheduler/scheduler.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';

@Component({
  selector: 'assign-to-order-date-modal',
  imports: [ModalLayoutComponent, SchedulerComponent, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './assign-to-order-date-modal.component.html',
  styles: `
    @use 'screen';
    @use '../field-button';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrderDateModalComponent extends AssignOrderDateModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  openNotesModal(): void {
    void this.modalService.open(
      () =>
        import('../assign-to-orders-add-notes-tags-modal/assign-to-orders-add-notes-tags-modal.component').then(
          m => m.AssignToOrdersAddNotesTagsModalComponent,
        ),
      { assignOrder: this.datedOrder() },
      { closeFirst: () => this.ownModal.dismiss() },
    );
  }
}

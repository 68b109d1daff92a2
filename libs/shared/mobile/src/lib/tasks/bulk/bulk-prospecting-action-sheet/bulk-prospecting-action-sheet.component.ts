import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../../services/own-modal';
import { BulkTaskActionSheetBase } from '../bulk-task-action-sheet/bulk-task-action-sheet.base';

@Component({
  selector: 'bulk-prospecting-action-sheet',
  imports: [ActionSheetModule, TranslationRootModule, UiKitMobileModule],
  providers: [OwnModal],
  templateUrl: '../bulk-task-action-sheet/bulk-task-action-sheet.html',
  styleUrl: '../bulk-task-action-sheet/bulk-task-action-sheet.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkProspectingActionSheetComponent extends BulkTaskActionSheetBase {
  protected readonly ownAction = {
    text: 'reschedule',
    icon: 'icon-reschedule-outline',
    action: 'reschedule_tasks',
    open: () => this.openBulkRescheduleTasksModal(),
  };

  openBulkRescheduleTasksModal(): void {
    void this.modalService.open(
      () =>
        import('../bulk-reschedule-tasks-modal/bulk-reschedule-tasks-modal.component').then(
          m => m.BulkRescheduleTasksModalComponent,
        ),
      { tasks: this.tasks(), contacts: this.contacts() },
      this.handOver,
    );
  }
}

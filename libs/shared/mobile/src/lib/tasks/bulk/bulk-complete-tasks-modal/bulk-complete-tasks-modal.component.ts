import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { BulkCompleteTasksModalBaseComponent } from '@marlo/core/components/tasks/bulk/bulk-complete-tasks-modal.base';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { BulkCompleteTasksSuccessModalComponent } from '../bulk-complete-tasks-success-modal/bulk-complete-tasks-success-modal.component';
import { BulkModalLayoutComponent } from '../bulk-modal-layout/bulk-modal-layout.component';
import { TaskComponent } from '../../list/task/task.component';
import { BulkAddOrderModalComponent } from '../../../orders/bulk-add-order-modal/bulk-add-order-modal.component';

@Component({
  selector: 'bulk-complete-tasks-modal',
  imports: [BulkModalLayoutComponent, ScrollingModule, TaskComponent, TranslationRootModule, ViewportSizeDirective],
  providers: [OwnModal],
  template: `
    <bulk-modal-layout
      [heading]="'complete_tasks_bold...' | translocoHtml"
      [text]="'complete' | transloco"
      [modal]="this"
      [failure]="failure()"
      (callback)="completeTasks()"
    >
      @if (!isSaving()) {
        <p>{{ 'bulk-complete-tasks.prompt' | transloco: { numTasks: remaining().length } }}</p>
        <cdk-virtual-scroll-viewport class="ion-content-scroll-host" itemSize="88" tabindex="0">
          <task *cdkVirtualFor="let task of remaining()" [task]="task" [disableActions]="true" />
        </cdk-virtual-scroll-viewport>
      }
    </bulk-modal-layout>
  `,
  styleUrl: './bulk-complete-tasks-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCompleteTasksModalComponent extends BulkCompleteTasksModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  /** Its code comes with this modal's: what is saved must not wait for the network again. */
  goToSuccess(tasks: Task[]): void {
    this.ownModal.dismiss();
    void this.modalService.open(async () => BulkCompleteTasksSuccessModalComponent, {
      contacts: this.contactsOf(tasks),
      tasks,
    });
  }

  goToBulkAddOrder(tasks: Task[]): void {
    this.ownModal.dismiss();
    void this.modalService.open(async () => BulkAddOrderModalComponent, { contacts: this.contactsOf(tasks) });
  }
}

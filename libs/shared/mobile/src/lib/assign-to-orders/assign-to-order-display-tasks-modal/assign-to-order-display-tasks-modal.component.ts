import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssignOrderDisplayTasksModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-order-display-tasks-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { CustomerTaskListComponent } from '../../daily/customer-task-list/customer-task-list.component';
import { OwnModal } from '../../services/own-modal';

@Component({
  selector: 'assign-to-order-display-tasks-modal',
  imports: [CustomerTaskListComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [title]="'assigned_to_name' | transloco: { name: contactName() }"
      [text]="'done' | transloco"
      (callback)="finishAssignToOrder()"
    >
      <div class="screen">
        <section class="section">
          <h2 class="section-heading">{{ 'assign-order-display-tasks-modal.message.form-title' | transloco }}*</h2>
          <customer-task-list [tasks]="tasks()" />
          <p class="screen__lead">{{ 'assign-order-display-tasks-modal.message.form-info' | transloco }}</p>
        </section>
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrderDisplayTasksModalComponent extends AssignOrderDisplayTasksModalBaseComponent {
  private readonly ownModal = inject(OwnModal);

  finishAssignToOrder(): void {
    this.ownModal.dismiss();
  }
}

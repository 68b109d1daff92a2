import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssignOrderDisplayTasksModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-order-display-tasks-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoaderSpinnerComponent } from '../../common/loader-spinner/loader-spinner.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { CustomerTaskListComponent } from '../../daily/customer-task-list/customer-task-list.component';
import { OwnModal } from '../../services/own-modal';

@Component({
  selector: 'assign-to-order-display-tasks-modal',
  imports: [CustomerTaskListComponent, LoaderSpinnerComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    @let name = contactName();
    <modal-layout
      [title]="hasFailed() ? ('stock.not_assigned' | transloco) : ('assigned_to_name' | transloco: { name })"
      [text]="'done' | transloco"
      (callback)="finishAssignToOrder()"
    >
      <div class="screen">
        @if (hasFailed()) {
          <p class="component__refusal" role="alert">{{ 'stock.not_assigned_advice' | transloco: { name } }}</p>
        } @else {
          <section class="section">
            <h2 class="section-heading">{{ 'assign-order-display-tasks-modal.message.form-title' | transloco }}*</h2>
            @if (tasks()) {
              <customer-task-list [tasks]="tasks()" />
              <p class="screen__lead">{{ 'assign-order-display-tasks-modal.message.form-info' | transloco }}</p>
            } @else {
              <loader-spinner [message]="'saving' | transloco" />
            }
          </section>
        }
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'mixins';
    @use 'screen';

    .component__refusal {
      @include mixins.refusal;

      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrderDisplayTasksModalComponent extends AssignOrderDisplayTasksModalBaseComponent {
  private readonly ownModal = inject(OwnModal);

  finishAssignToOrder(): void {
    this.ownModal.dismiss();
  }
}

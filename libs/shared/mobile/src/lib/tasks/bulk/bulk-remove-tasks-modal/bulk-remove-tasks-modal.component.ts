import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BulkRemoveTasksModalBaseComponent } from '@marlo/core/components/tasks/bulk/bulk-remove-tasks-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OwnModal } from '../../../services/own-modal';
import { BulkModalLayoutComponent } from '../bulk-modal-layout/bulk-modal-layout.component';

@Component({
  selector: 'bulk-remove-tasks-modal',
  imports: [BulkModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <bulk-modal-layout
      actionButtonType="danger"
      [heading]="'remove_tasks_bold' | translocoHtml"
      [text]="'remove' | transloco"
      [savingText]="'removing_ellipsis' | transloco"
      [contacts]="remainingContacts()"
      [modal]="this"
      [failure]="failure()"
      (callback)="removeTasks()"
    >
      <div>
        <p>{{ 'bulk-remove-tasks.prompt' | transloco: { numTasks: remaining().length } }}</p>
        @let count = counts();
        @if (!count.completed) {
          <p class="screen__lead">{{ 'this_action_cannot_be_undone' | transloco }}</p>
        } @else {
          @if (count.open) {
            <p class="screen__lead">{{ 'bulk-remove-tasks.open' | transloco: { count: count.open } }}</p>
          }
          <p class="screen__lead">{{ 'bulk-remove-tasks.completed' | transloco: { count: count.completed } }}</p>
        }
      </div>
    </bulk-modal-layout>
  `,
  styles: `
    @use 'screen';

    bulk-modal-layout {
      --rows-in-sight: 5.5;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkRemoveTasksModalComponent extends BulkRemoveTasksModalBaseComponent {
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}

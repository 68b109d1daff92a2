import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BulkCompleteTasksSuccessModalBaseComponent } from '@marlo/core/components/tasks/bulk/bulk-complete-tasks-success-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { BulkModalLayoutComponent } from '../bulk-modal-layout/bulk-modal-layout.component';

@Component({
  selector: 'bulk-complete-tasks-success-modal',
  imports: [BulkModalLayoutComponent, EmptyStateComponent, ModalButtonComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <bulk-modal-layout
      [heading]="'complete_tasks_bold...' | translocoHtml"
      [text]="'done' | transloco"
      [contacts]="contacts()"
      (callback)="dismissModal()"
    >
      <empty-state
        icon="tick"
        [title]="'great!' | transloco"
        [text]="'bulk-complete-tasks-success.prompt' | transloco: { numContacts: contacts().length }"
      />
      <modal-button icon="icon-note-add" [text]="'add_note_tags' | transloco" (click)="goToAddNoteTags()" />
    </bulk-modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCompleteTasksSuccessModalComponent extends BulkCompleteTasksSuccessModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  goToAddNoteTags(): void {
    void this.modalService.open(
      () =>
        import('../bulk-add-note-tags-modal/bulk-add-note-tags-modal.component').then(
          m => m.BulkAddNoteTagsModalComponent,
        ),
      { contacts: this.contacts() },
      { closeFirst: () => this.dismissModal() },
    );
  }
}

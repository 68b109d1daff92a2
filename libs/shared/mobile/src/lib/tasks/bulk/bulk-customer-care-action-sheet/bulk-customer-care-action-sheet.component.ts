import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../../services/own-modal';
import { BulkTaskActionSheetBase } from '../bulk-task-action-sheet/bulk-task-action-sheet.base';

@Component({
  selector: 'bulk-customer-care-action-sheet',
  imports: [ActionSheetModule, TranslationRootModule, UiKitMobileModule],
  providers: [OwnModal],
  templateUrl: '../bulk-task-action-sheet/bulk-task-action-sheet.html',
  styleUrl: '../bulk-task-action-sheet/bulk-task-action-sheet.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCustomerCareActionSheetComponent extends BulkTaskActionSheetBase {
  protected readonly ownAction = {
    text: 'add_note_tags',
    icon: 'icon-note-add',
    action: 'add_note_tags',
    open: () => this.openBulkAddNoteTagsModal(),
  };

  openBulkAddNoteTagsModal(): void {
    void this.modalService.open(
      () =>
        import('../bulk-add-note-tags-modal/bulk-add-note-tags-modal.component').then(
          m => m.BulkAddNoteTagsModalComponent,
        ),
      { contacts: this.contacts() },
      this.handOver,
    );
  }
}

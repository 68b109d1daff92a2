import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import {
  BulkAddNoteTagsModalBaseComponent,
  FailedNoteTags,
} from '@marlo/core/components/tasks/bulk/bulk-add-note-tags-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { AddNoteTagsComponent } from '../../doing/add-note-tags/add-note-tags.component';
import { BulkModalLayoutComponent } from '../bulk-modal-layout/bulk-modal-layout.component';

@Component({
  selector: 'bulk-add-note-tags-modal',
  imports: [AddNoteTagsComponent, BulkModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <bulk-modal-layout
      [heading]="'bold_add_note_tags' | translocoHtml"
      [text]="'save' | transloco"
      [modal]="this"
      [contacts]="isSaving() ? [] : remaining()"
      [failure]="failure() && ('note_tags_not_saved_for_all' | transloco)"
      (callback)="editor.addTypedTag(); save()"
    >
      <add-note-tags
        #editor
        bulkActions
        [tagsModel]="tags()"
        [(noteModel)]="note"
        (tagsModelChange)="updateTags($event)"
      />
    </bulk-modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkAddNoteTagsModalComponent extends BulkAddNoteTagsModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly tasksFacade = inject(TasksFacade);

  /** Whether they were picked themselves or by their tasks. */
  dismissModal(): void {
    this.contactsFacade.clearSelectedContacts();
    this.tasksFacade.clearSelectedTasks();
    this.ownModal.dismiss();
  }

  /** Not by `open`, which gives way to any other modal that is on its way. */
  protected async offerAgain(unsaved: FailedNoteTags): Promise<void> {
    const modal = await this.modalService.openModal({
      component: BulkAddNoteTagsModalComponent,
      componentProps: { contacts: this.contacts(), unsaved },
    });
    await modal.present();
  }
}

import { Directive, OnChanges, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ContentFolder } from '../../../classes/content/content-folder';
import { FolderFormBase } from './folder-form.base';

/** Renames a folder. */
@Directive()
export abstract class EditContentFolderModalBaseComponent extends FolderFormBase implements OnChanges {
  readonly contentFolder = input.required<ContentFolder>();

  readonly updateFolderForm = new FormGroup({ folderName: this.folderName });

  ngOnChanges(): void {
    this.updateFolderForm.reset({ folderName: this.contentFolder().name });
  }

  updateContentFolder(): void {
    this.save(async name => {
      const folder = new ContentFolder({ ...this.contentFolder(), name });
      // under such a name it would leave every list
      return folder.isSystemFolder()
        ? { ok: false, error: new Error('Folder name is reserved.') }
        : this.contentFoldersFacade.updateFolder(folder);
    }, 'content_category.message.error.update');
  }
}

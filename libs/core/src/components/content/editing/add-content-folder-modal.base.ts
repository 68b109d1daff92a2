import { Directive, OnInit, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { translate } from '@jsverse/transloco';
import { Content } from '../../../classes/content/content';
import { Filer } from './filer';
import { FolderFormBase } from './folder-form.base';

/** Creates a folder. */
@Directive()
export abstract class AddContentFolderModalBaseComponent extends FolderFormBase implements OnInit {
  private readonly filer = inject(Filer);

  /** Goes into the new folder. */
  readonly content = input<Content | null>();

  readonly newFolderForm = new FormGroup({ folderName: this.folderName });

  ngOnInit(): void {
    this.reset();
  }

  createContentFolder(): void {
    const content = this.content();
    this.save(async name => {
      const outcome = await this.contentFoldersFacade.addFolder(name);
      if (outcome.ok && content) {
        void this.filer.file(content, outcome.value);
      }
      return outcome;
    }, 'content_category.message.error.generic');
  }

  reset(): void {
    this.errorMessage.clear();
    this.newFolderForm.reset({ folderName: translate('content_category.message.untitled') });
  }
}

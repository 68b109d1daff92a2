import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { Content } from '@marlo/core/classes/content/content';
import { sharableContents } from '@marlo/core/components/sharing/sharable-contents';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { openAddContent } from '../../editing/open-editing';
import { ContentChoiceListComponent } from '../content-choice-list/content-choice-list.component';

/** Picks the item of a message that goes to several contacts. */
@Component({
  selector: 'attach-content-modal',
  imports: [ContentChoiceListComponent, EmptyStateComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      actionButtonType="standard"
      [title]="'attach-content.message.headline' | transloco"
      [text]="'cancel' | transloco"
      [theme]="theme"
      [showCloseButton]="false"
      (callback)="close()"
    >
      <content-choice-list
        [contents]="contents()"
        [placeholder]="'add-content.placeholder.search' | transloco"
        (picked)="selectContent($event)"
        (add)="presentAddContentModal()"
      >
        <empty-state
          icon="content-outline"
          [title]="'you_dont_have_any_content' | transloco"
          [text]="'why_not_add_some?' | transloco"
          [buttonText]="'add_content' | transloco"
          (action)="presentAddContentModal()"
        />
      </content-choice-list>
    </modal-layout>
  `,
  // a sheet is as high as its content, and a virtual list has no height of its own
  host: { style: 'height: 85dvh' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AttachContentModalComponent {
  readonly ownModal = inject<OwnModal<{ content: Content }>>(OwnModal);
  private readonly modalService = inject(MarloModalService);

  protected readonly contents = sharableContents();
  protected readonly theme = ModalColourTheme.Content;

  selectContent(content: Content): void {
    this.ownModal.dismiss({ content });
  }

  presentAddContentModal(): void {
    void openAddContent(this.modalService, { title: translate('bold_add_content') });
  }

  close(): void {
    this.ownModal.dismiss();
  }
}

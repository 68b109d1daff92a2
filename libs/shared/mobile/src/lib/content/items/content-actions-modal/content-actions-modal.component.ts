import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ContentDetailsBaseComponent } from '@marlo/core/components/content/items/content-details.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { openAddContent } from '../../editing/open-editing';
import { TeamSharingTexts } from '../team-sharing-texts';

/** What can be done to an item from its details. It answers whether the item is to leave its folder. */
@Component({
  selector: 'content-actions-modal',
  imports: [ActionSheetModule, TrackEventDirective, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './content-actions-modal.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentActionsModalComponent extends ContentDetailsBaseComponent {
  readonly ownModal = inject<OwnModal<boolean>>(OwnModal);
  private readonly modalService = inject(MarloModalService);
  private readonly teamSharingTexts = inject(TeamSharingTexts);

  readonly isShared = input(false);

  async openEditContentModal(): Promise<void> {
    if (await openAddContent(this.modalService, { content: this.item(), editing: true }, { answersEarly: true })) {
      this.modalService.dismissUntilOneOf(['content-modal', 'content-categories-modal']);
    }
  }

  async shareContentToggleConfirmationModal(): Promise<void> {
    const share = !this.isTeamContent();
    if (!(await this.modalService.confirm(this.teamSharingTexts.question(this.item(), share)))) {
      return;
    }
    if (share) {
      this.share();
    } else {
      this.unShare();
    }
    this.modalService.dismissUntil('content-modal');
  }

  openDeleteContentModal(): void {
    void this.modalService.open(
      () =>
        import('../../editing/delete-content-modal/delete-content-modal.component').then(
          m => m.DeleteContentModalComponent,
        ),
      { content: this.item() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  close(_isEditing = false, removeFromFolder = false): void {
    this.ownModal.dismiss(removeFromFolder);
  }

  notifyShared(isShared: boolean): void {
    this.teamSharingTexts.notify(this.item(), isShared);
  }
}

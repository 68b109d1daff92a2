import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ContentDetailsBaseComponent, TabType } from '@marlo/core/components/content/items/content-details.base';
import { ALL_COUNTRIES } from '@marlo/core/components/content/items/countries-selector-breakout.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { CountriesSelectorBreakoutComponent } from '../countries-selector-breakout/countries-selector-breakout.component';
import { TeamSharingTexts } from '../team-sharing-texts';

/** What the card is to do next. */
export interface ContentDetailsResult {
  isEditing: boolean;
  removeFromFolder: boolean;
}

/** One item: what it holds, how often it was shared and opened, and where it may be used. */
@Component({
  selector: 'content-details-modal',
  imports: [
    ContentNamePipe,
    CountriesSelectorBreakoutComponent,
    ModalLayoutComponent,
    TranslationRootModule,
    UiKitMobileModule,
  ],
  providers: [OwnModal],
  templateUrl: './content-details-modal.component.html',
  styleUrl: './content-details-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentDetailsModalComponent extends ContentDetailsBaseComponent {
  readonly ownModal = inject<OwnModal<ContentDetailsResult>>(OwnModal);
  private readonly modalService = inject(MarloModalService);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly teamSharingTexts = inject(TeamSharingTexts);

  protected readonly TabType = TabType;
  protected readonly tabs = Object.values(TabType);
  protected readonly theme = ModalColourTheme.Content;
  protected readonly isPictureBroken = signal(false);
  protected readonly countries = computed(() => {
    const { countries } = this.item();
    return countries?.length ? countries : [ALL_COUNTRIES];
  });

  viewContent(): void {
    if (this.contentHasLink()) {
      void this.openLinksService.openLink(this.externalURL());
    }
  }

  async openContentActionsModal(): Promise<void> {
    const removeFromFolder = await this.modalService.open(
      () =>
        import('../content-actions-modal/content-actions-modal.component').then(m => m.ContentActionsModalComponent),
      {
        content: this.item(),
        isShared: this.isTeamContent(),
        canEdit: this.canEdit(),
        contentFolder: this.contentFolder(),
      },
      { id: 'ContentActionsModal', cssClass: 'mini-pad-modal', answersEarly: true },
    );
    if (removeFromFolder) {
      this.removeContentFromFolder();
    }
  }

  close(isEditing = false, removeFromFolder = false): void {
    this.ownModal.dismiss({ isEditing, removeFromFolder });
  }

  notifyShared(isShared: boolean): void {
    this.teamSharingTexts.notify(this.item(), isShared);
  }
}

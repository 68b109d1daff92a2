import { ChangeDetectionStrategy, Component, computed, effect, inject, viewChild } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { CampaignDetailBaseComponent } from '@marlo/core/components/campaigns/campaign-detail.base';
import { TabType } from '@marlo/core/components/campaigns/campaign-tabs';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { selectEntitiesCampaign } from '@marlo/core/store/selectors/campaigns.selectors';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ContentSenderComponent } from '../../content/sharing/content-sender/content-sender.component';
import { closeWithRecord } from '../../services/close-with-record';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { TaskListScrollComponent } from '../../tasks/list/task-list-scroll/task-list-scroll.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { openEditCampaign } from '../edit-campaign-modal/open-edit-campaign';

/** Where the user works through one custom list. */
@Component({
  selector: 'campaign-detail-modal',
  imports: [
    ContentSenderComponent,
    EmptyStateComponent,
    MarloTabComponent,
    MarloTabsComponent,
    ModalLayoutComponent,
    TaskListScrollComponent,
    TrackEventDirective,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  providers: [OwnModal],
  templateUrl: './campaign-detail-modal.component.html',
  styleUrl: './campaign-detail-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CampaignDetailModalComponent extends CampaignDetailBaseComponent {
  private readonly modalService = inject(MarloModalService);

  private readonly list = viewChild(TaskListScrollComponent);
  private readonly contentSenderComponent = viewChild(ContentSenderComponent);
  /** The empty state's button keeps its tap to itself. */
  protected readonly emptyStateTracker = viewChild('emptyState', { read: TrackEventDirective });

  readonly buttonDisabled = computed(() => this.contentSenderComponent()?.disabled() ?? true);
  readonly modalTheme = computed(() =>
    this.showsCompleted() ? ModalColourTheme.Completed : ModalColourTheme.CustomLists,
  );
  protected readonly tabs = Object.values(TabType);
  protected readonly EventNames = EventNames;

  constructor() {
    super();
    const ownModal = inject(OwnModal);
    closeWithRecord(selectEntitiesCampaign, this.campaign, () => ownModal.dismiss());
    const title = inject(Title);
    effect(() => {
      const campaign = this.campaign();
      if (campaign) {
        title.setTitle(`${campaign.name} - Marlo`);
      }
    });
  }

  override setTab(tab: TabType): void {
    super.setTab(tab);
    this.list()?.scrollToTop();
  }

  startSending(): void {
    const sender = this.contentSenderComponent();
    void sender?.startSending(() => {
      this.leaveSendingMode();
      sender.reset();
    });
  }

  presentActions(): void {
    const campaign = this.campaign();
    if (campaign) {
      void this.modalService.open(
        () =>
          import('../campaign-actions-modal/campaign-actions-modal.component').then(
            m => m.CampaignActionsModalComponent,
          ),
        { campaign },
        { cssClass: 'mini-pad-modal' },
      );
    }
  }

  presentEditCampaign(): void {
    openEditCampaign(this.modalService, this.customListId());
  }
}

import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { canAssignOrders } from '@marlo/core/components/assign-to-orders/can-assign-orders';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { CustomListsFacade } from '@marlo/core/store/facades/custom-lists.facade';
import { CustomerCareFacade } from '@marlo/core/store/facades/customer-care.facade';
import { getCampaignsStatus } from '@marlo/core/store/selectors/campaigns.selectors';
import { latestFirst } from '@marlo/core/utils/date-order';
import { openAssignToOrders } from '@marlo/shared/assign-to-orders/assign-to-orders-modal/open-assign-to-orders';
import { openAddCampaign } from '@marlo/shared/campaigns/add-campaign-modal/open-add-campaign';
import { openCustomList } from '@marlo/shared/campaigns/campaign-detail-modal/open-custom-list';
import { EmptyStateComponent } from '@marlo/shared/common/empty-state/empty-state.component';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { UntilLoadedComponent } from '@marlo/shared/common/until-loaded/until-loaded.component';
import { openCustomerCare } from '@marlo/shared/daily/customer-care-modal/open-customer-care';
import { openProspects } from '@marlo/shared/prospects/prospects-modal/open-prospects';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';

/** The app's fixed lists, and the user's own. */
@Component({
  selector: 'lists-page',
  imports: [
    EmptyStateComponent,
    HeaderComponent,
    IonContent,
    TrackEventDirective,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  templateUrl: './lists.page.html',
  styleUrl: './lists.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class ListsPage {
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);
  private readonly darkModeService = inject(DarkModeService);
  private readonly allCampaigns = toSignal(inject(CustomerCareFacade).allCampaigns$, { initialValue: [] });

  /** The tab keeps its page, so each visit may bring another. */
  private readonly backButtonRoute = toSignal(
    inject(ActivatedRoute).queryParams.pipe(map(params => params['returnRoute'])),
  );
  private readonly canViewAssignToOrders = canAssignOrders();

  protected readonly coming = inject(CustomListsFacade).coming;
  protected readonly status = inject(Store).selectSignal(getCampaignsStatus);

  protected readonly EventNames = EventNames;
  protected readonly tiles = computed(() =>
    [
      { label: 'back', icon: 'icon-arrow-left', hide: !this.backButtonRoute(), click: () => this.handleBackButton() },
      { label: 'customer_care', icon: 'icon-heart-outline', click: () => openCustomerCare(this.modalService) },
      { label: 'prospecting', icon: 'icon-prospects-outline', click: () => openProspects(this.modalService) },
      {
        label: 'assign_to_order',
        icon: 'icon-box-open',
        hide: !this.canViewAssignToOrders(),
        click: () => void openAssignToOrders(this.modalService, { isMilestone: true }),
      },
    ].filter(tile => !tile.hide),
  );
  protected readonly campaigns$ = computed(() =>
    latestFirst(
      this.allCampaigns().filter(campaign => !campaign.removed_completed),
      campaign => campaign.date_expired,
    ),
  );

  handleBackButton(): void {
    void this.router.navigate([this.backButtonRoute()]);
  }

  openAddCampaign(): void {
    openAddCampaign(this.modalService);
  }

  openCustomList(customListId: string): void {
    openCustomList(this.modalService, customListId);
  }

  protected getImageSrc(): string {
    return this.darkModeService.picture('empty-custom-lists');
  }
}

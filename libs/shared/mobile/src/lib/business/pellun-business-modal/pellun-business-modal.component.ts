/*
 * Holds the state behind the tabbed dashboard: whether there are figures, whether the associate is
 * new, and which tab is open. Both flags are computed from days of the inherited businessMetrics,
 * while activeTab is local state that starts at PROGRESS and changes through setActiveTab(). New
 * metrics therefore recompute the flags but leave the open tab alone.
 */
import { ChangeDetectionStrategy, Component, computed, signal } from '@angular/core';
import { BusinessDashboardBase } from '@marlo/core/components/business/business-dashboard.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { BusinessEmptyStateComponent } from '../business-empty-state/business-empty-state.component';
import { BusinessRefreshLinkComponent } from '../business-refresh-link/business-refresh-link.component';
import { PellunAssociateHeaderComponent } from '../pellun-associate-header/pellun-associate-header.component';
import { PellunAssociateInfoComponent } from '../pellun-associate-info/pellun-associate-info.component';
import { PellunEnhancedCommissionComponent } from '../pellun-enhanced-commission/pellun-enhanced-commission.component';
import { PellunEnrollingBonusComponent } from '../pellun-enrolling-bonus/pellun-enrolling-bonus.component';
import { PellunFastTrackComponent } from '../pellun-fast-track/pellun-fast-track.component';
import { PellunPointsTrackerComponent } from '../pellun-points-tracker/pellun-points-tracker.component';
import { PellunRankAdvancementComponent } from '../pellun-rank-advancement/pellun-rank-advancement.component';
import { TabType } from './tab-type';

/**
 * Equal to the three months of 30 days that PellunFastTrackComponent draws, so a change to one
 * calls for a look at the other.
 */
const FAST_TRACK_DAYS = 90;

/** Pellun's own dashboard, whose cards follow how long the associate has been in business. */
@Component({
  selector: 'pellun-business-modal',
  imports: [
    BusinessEmptyStateComponent,
    BusinessRefreshLinkComponent,
    MarloTabComponent,
    MarloTabsComponent,
    ModalLayoutComponent,
    PellunAssociateHeaderComponent,
    PellunAssociateInfoComponent,
    PellunEnhancedCommissionComponent,
    PellunEnrollingBonusComponent,
    PellunFastTrackComponent,
    PellunPointsTrackerComponent,
    PellunRankAdvancementComponent,
    TranslationRootModule,
  ],
  templateUrl: './pellun-business-modal.component.html',
  styles: `
    @use 'screen';

    .screen {
      gap: var(--space-4);
    }

    business-refresh-link {
      align-self: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunBusinessModalComponent extends BusinessDashboardBase {
  /**
   * A days of 0 counts as having figures, so a first day isn't taken for missing data; null and
   * undefined are.
   */
  readonly hasMetrics = computed(() => (this.businessMetrics().days ?? null) !== null);
  /**
   * The limit is exclusive: 89 days are new, 90 are not. Undefined converts to NaN and gives
   * false, but null converts to 0 and gives true, so this means something only while hasMetrics is
   * true.
   */
  protected readonly isNew = computed(() => Number(this.businessMetrics().days) < FAST_TRACK_DAYS);

  /**
   * Gives the template access to the enum, which it can't import.
   */
  protected readonly tabType = TabType;
  readonly activeTab = signal(TabType.PROGRESS);

  setActiveTab(tab: TabType): void {
    this.activeTab.set(tab);
  }
}

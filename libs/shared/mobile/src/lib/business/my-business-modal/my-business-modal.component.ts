/*
 * Builds the general dashboard by handing one PartnerBusinessMetrics object to a column of cards.
 * The inherited businessMetrics supplies the main centre, from which both the list of centres and
 * the initial selection are derived. The snapshot card emits a centre's id, updateBusinessCentre()
 * looks it up in that list, and writing selectedMetrics then feeds the chosen centre to the five
 * cards at once. Without figures for the main centre the empty state takes their place.
 */
import { ChangeDetectionStrategy, Component, computed, linkedSignal } from '@angular/core';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { BusinessDashboardBase } from '@marlo/core/components/business/business-dashboard.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { latestFirst } from '@marlo/core/utils/date-order';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { BusinessEmptyStateComponent } from '../business-empty-state/business-empty-state.component';
import { MyBusinessEarningsComponent } from '../my-business-earnings/my-business-earnings.component';
import { MyBusinessProductIntroBonusComponent } from '../my-business-product-intro-bonus/my-business-product-intro-bonus.component';
import { MyBusinessSnapshotComponent } from '../my-business-snapshot/my-business-snapshot.component';
import { MyBusinessTeamBuildersClubComponent } from '../my-business-team-builders-club/my-business-team-builders-club.component';
import { MyBusinessTotalCyclesComponent } from '../my-business-total-cycles/my-business-total-cycles.component';

/** The back office's figures, one business centre at a time. */
@Component({
  selector: 'my-business-modal',
  imports: [
    BusinessEmptyStateComponent,
    ModalLayoutComponent,
    MyBusinessEarningsComponent,
    MyBusinessProductIntroBonusComponent,
    MyBusinessSnapshotComponent,
    MyBusinessTeamBuildersClubComponent,
    MyBusinessTotalCyclesComponent,
    TranslationRootModule,
  ],
  template: `
    <modal-layout [text]="'my_business' | transloco">
      @if (hasMetrics()) {
        @let metrics = selectedMetrics();
        <div class="screen">
          <my-business-snapshot
            [businessMetrics]="metrics"
            [businessCentres]="businessCentres()"
            [marloUser]="marloUser()"
            (onBusinessCentreSelected)="updateBusinessCentre($event)"
          />
          <my-business-earnings
            [ytdEarningsData]="metrics.year_to_date_earnings"
            [lifetimeEarnings]="metrics.lifetime_earnings"
          />
          <my-business-total-cycles [businessMetrics]="metrics" />
          <my-business-team-builders-club [businessMetrics]="metrics" />
          <my-business-product-intro-bonus [businessMetrics]="metrics" />
        </div>
      } @else {
        <business-empty-state />
      }
    </modal-layout>
  `,
  styles: `
    @use 'screen';

    .screen {
      gap: var(--space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MyBusinessModalComponent extends BusinessDashboardBase {
  /**
   * The join date stands for the presence of figures: null and undefined both lead to the empty
   * state. The main centre is tested, not the selected one, so switching centres can't hide the
   * cards.
   */
  readonly hasMetrics = computed(() => (this.businessMetrics().associate_join_date ?? null) !== null);
  /** New figures begin with the main centre. */
  readonly selectedMetrics = linkedSignal(this.businessMetrics);
  /** The main one, then the newest first. */
  readonly businessCentres = computed(() => {
    const main = this.businessMetrics();
    // Cards call methods such as cycle_volume_left_total() on whichever centre is chosen, so the
    // nested entries are turned into class instances first.
    const further = PartnerBusinessMetrics.newArrayFromObjects(main.business_centres ?? []);
    // A missing list gives no centres at all, whereas an empty one still gives the main centre
    // alone.
    return main.business_centres ? [main, ...latestFirst(further, centre => centre.associate_join_date ?? null)] : [];
  });

  updateBusinessCentre(businessCentreId: string): void {
    // The id arrives as a string, so member_guid is converted before the strict comparison.
    const chosen = this.businessCentres().find(centre => String(centre.member_guid) === businessCentreId);
    // An unknown id leaves the current selection in place.
    if (chosen) {
      this.selectedMetrics.set(chosen);
    }
  }
}

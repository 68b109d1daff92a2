import { Directive, computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Report } from '../../classes/reports/report';
import { OrdersReports, PersonalReports, TeamReports } from '../../constants/reports/report-groups';
import { FeatureFlagsFacade } from '../../store/facades/feature-flags.facade';
import { PartnerBusinessFacade } from '../../store/facades/partner-business.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { follow } from '../../utils/follow';

/** The offered reports that belong to a group, in the group's order. */
export function reportsOfGroup(group: readonly Report[], offered: readonly Report[]): Report[] {
  return group.flatMap(({ id }) => offered.find(report => report.id === id) ?? []);
}

/** The reports that the user's firm offers them. */
@Directive()
export abstract class OfferedReportsBase {
  protected readonly featureFlagsFacade = inject(FeatureFlagsFacade);
  protected readonly partnerBusinessFacade = inject(PartnerBusinessFacade);

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);

  private readonly ofFirm = follow(this.marloUser, user => this.partnerBusinessFacade.availableReports$(user));
  private readonly ofPrograms = follow(this.marloUser, user => this.partnerBusinessFacade.programReports$(user));
  readonly availableReports = linkedSignal(() => this.ofFirm() ?? []);
  readonly availableProgramReports = linkedSignal(() => this.ofPrograms() ?? []);

  readonly personalReports = computed(() => this.filterAvailableReports(PersonalReports));
  readonly teamReports = computed(() => this.filterAvailableReports(TeamReports));
  readonly ordersReports = computed(() => this.filterAvailableReports(OrdersReports));

  filterAvailableReports(group: readonly Report[]): Report[] {
    return reportsOfGroup(group, this.availableReports());
  }
}

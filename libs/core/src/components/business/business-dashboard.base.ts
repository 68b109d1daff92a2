import { Directive, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';
import { PartnerBusinessFacade } from '../../store/facades/partner-business.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { UtilsFacade } from '../../store/facades/utils.facade';

/** What every kind of business dashboard shows: the back office's figures, and whose they are. */
@Directive()
export abstract class BusinessDashboardBase {
  private readonly storedMetrics = toSignal(inject(PartnerBusinessFacade).metrics$);

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  /** An empty record while the store has none. */
  readonly businessMetrics = computed(() => new PartnerBusinessMetrics(this.storedMetrics()));

  constructor() {
    inject(UtilsFacade).changePageTitle('my_business');
  }
}

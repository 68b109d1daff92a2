import { inject, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { TodayService } from '../../services/common/today.service';
import { PartnerBusinessFacade } from '../../store/facades/partner-business.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { Abandoned } from '../../utils/outcome';

const SHOWN_MS = 3000;

/** What a control that fetches the business figures anew needs. Make it where `inject` works. */
export class BusinessRefresh {
  private readonly facade = inject(PartnerBusinessFacade);
  private readonly todayService = inject(TodayService);
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);

  /** On for a moment after a tap, since the new figures may look like the old ones. */
  readonly buttonClicked = signal(false);

  /** For a tap: whoever has asked hears of a failure. */
  async refreshBusinessData(): Promise<void> {
    this.todayService.check();
    this.buttonClicked.set(true);
    setTimeout(() => this.buttonClicked.set(false), SHOWN_MS);
    const outcome = await this.facade.loadPartnerBusinessMetrics();
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      this.userFacade.notifyUser(this.transloco.translate('my-business.message.not_refreshed'), true);
    }
  }
}

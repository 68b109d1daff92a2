import { inject, signal } from '@angular/core';
import { PartnerBusinessFacade } from '../../store/facades/partner-business.facade';

const SHOWN_MS = 3000;

/** What a control that fetches the business figures anew needs. Make it where `inject` works. */
export class BusinessRefresh {
  private readonly facade = inject(PartnerBusinessFacade);

  /** On for a moment after a tap, since the new figures may look like the old ones. */
  readonly buttonClicked = signal(false);

  refreshBusinessData(): void {
    void this.facade.loadPartnerBusinessMetrics();
    this.buttonClicked.set(true);
    setTimeout(() => this.buttonClicked.set(false), SHOWN_MS);
  }
}

/*
 * Opens a route when its feature flag is on, and otherwise sends the user to the root page.
 */
import { Injectable } from '@angular/core';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { FlagDrivenGuard } from '../flag-driven.guard';

@Injectable({ providedIn: 'root' })
export class DashboardCustomListTemplatesGuard extends FlagDrivenGuard {
  protected readonly flag = FeatureFlagType.isPartnerDashboardCustomListTemplates;

  protected refuses(flag: boolean | undefined): boolean {
    // An undefined flag refuses here; the user plays no part.
    return !flag;
  }

  protected sendElsewhere(): void {
    void this.router.navigateByUrl('/');
  }
}

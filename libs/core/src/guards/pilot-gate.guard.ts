/*
 * Refuses users without partner_pilot_user while the flag is on, and names the page where they are
 * sent instead.
 */
import { Injectable } from '@angular/core';
import { MarloUser } from '../classes/user/marlo-user';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { FlagDrivenGuard } from './flag-driven.guard';
import { StartupGuard } from './startup-guard';

/** While the firm's pilot runs, only its users get in. */
@Injectable({ providedIn: 'root' })
export class PilotGateGuard extends FlagDrivenGuard implements StartupGuard {
  readonly guardName = 'PilotGateGuard';
  protected readonly flag = FeatureFlagType.isLimitedToPilotUsers;

  protected refuses(flag: boolean | undefined, user: MarloUser): boolean {
    // An undefined flag counts as off, so everybody passes; with the flag on, a missing
    // partner_pilot_user refuses.
    return !!flag && !user.partner_pilot_user;
  }

  protected sendElsewhere(): void {
    void this.router.navigate(['/pilot-gate']);
  }
}

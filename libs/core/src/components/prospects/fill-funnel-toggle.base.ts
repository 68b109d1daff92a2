import { Directive, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { firstValueFrom } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { UserFacade } from '../../store/facades/user.facade';
import { FillFunnelQuery } from '../../store/queries/fill-funnel.query';
import { Abandoned } from '../../utils/outcome';

/** The user's choice whether the app fills each day's reach-outs with prospects of its own picking. */
@Directive()
export abstract class FillFunnelToggleBaseComponent {
  private readonly userFacade = inject(UserFacade);
  private readonly fillFunnelQuery = inject(FillFunnelQuery);

  readonly onActivated = output<void>();

  readonly marloUser = toSignal(this.userFacade.marloUser$);
  /** Only a tap moves the switch, and a refusal moves it back. */
  readonly fillFunnel = signal(!!this.marloUser()?.fill_funnel);

  toggleFillFunnel(): void {
    this.changeFillFunnel(!this.fillFunnel());
  }

  changeFillFunnel(fillFunnel: boolean): void {
    const user = this.marloUser();
    if (user) {
      this.fillFunnel.set(fillFunnel);
      void this.updateFillFunnel(user);
    }
  }

  private async updateFillFunnel(user: MarloUser): Promise<void> {
    const saved = this.userFacade.updateUser(new MarloUser({ ...user, fill_funnel: this.fillFunnel() }));
    if (this.fillFunnel()) {
      this.onActivated.emit();
      this.fillFunnelQuery.fillFunnelWithReachouts();
    } else {
      this.fillFunnelQuery.unfillFunnel();
    }
    const outcome = await saved;
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      await this.followStoredChoice();
    }
  }

  /** Trying again must mean the same as before. A newer tap that is still being saved stands. */
  private async followStoredChoice(): Promise<void> {
    const isWanted = !!(await firstValueFrom(this.userFacade.marloUser$))?.fill_funnel;
    if (isWanted === this.fillFunnel()) {
      return;
    }
    this.fillFunnel.set(isWanted);
    if (isWanted) {
      this.fillFunnelQuery.fillFunnelWithReachoutsForUser();
    } else {
      this.fillFunnelQuery.unfillFunnel();
    }
  }
}

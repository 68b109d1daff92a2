import { Directive, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MarloUser } from '../../classes/user/marlo-user';
import { UserFacade } from '../../store/facades/user.facade';
import { FillFunnelQuery } from '../../store/queries/fill-funnel.query';

/** The user's choice whether the app fills each day's reach-outs with prospects of its own picking. */
@Directive()
export abstract class FillFunnelToggleBaseComponent {
  private readonly userFacade = inject(UserFacade);
  private readonly fillFunnelQuery = inject(FillFunnelQuery);

  readonly onActivated = output<void>();

  readonly marloUser = toSignal(this.userFacade.marloUser$);
  /** Only a tap moves the switch. */
  readonly fillFunnel = signal(!!this.marloUser()?.fill_funnel);

  toggleFillFunnel(): void {
    this.changeFillFunnel(!this.fillFunnel());
  }

  changeFillFunnel(fillFunnel: boolean): void {
    const user = this.marloUser();
    if (user) {
      this.fillFunnel.set(fillFunnel);
      this.updateFillFunnel(user);
    }
  }

  private updateFillFunnel(user: MarloUser): void {
    void this.userFacade.updateUser(new MarloUser({ ...user, fill_funnel: this.fillFunnel() }));
    if (this.fillFunnel()) {
      this.onActivated.emit();
      this.fillFunnelQuery.fillFunnelWithReachouts();
    } else {
      this.fillFunnelQuery.unfillFunnel();
    }
  }
}

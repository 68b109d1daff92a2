import { Directive, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MarloUser } from '../../classes/user/marlo-user';
import { UserFacade } from '../../store/facades/user.facade';
import { FillFunnelQuery } from '../../store/queries/fill-funnel.query';
import { Saving } from '../../utils/saving';

/** The user's choice whether the app fills each day's reach-outs with prospects of its own picking. */
@Directive()
export abstract class FillFunnelToggleBaseComponent {
  private readonly userFacade = inject(UserFacade);
  private readonly fillFunnelQuery = inject(FillFunnelQuery);

  readonly onActivated = output<void>();

  readonly marloUser = toSignal(this.userFacade.marloUser$);
  /** Only a tap moves the switch, and a refusal moves it back. */
  readonly fillFunnel = signal(!!this.marloUser()?.fill_funnel);
  private readonly saving = new Saving();
  protected readonly isSaving = this.saving.busy;

  toggleFillFunnel(): void {
    this.changeFillFunnel(!this.fillFunnel());
  }

  /** The day follows once the setting is saved. */
  changeFillFunnel(fillFunnel: boolean): void {
    const user = this.marloUser();
    if (!user) {
      return;
    }
    this.saving.run(
      () => {
        this.fillFunnel.set(fillFunnel);
        return this.userFacade.updateUser(new MarloUser({ ...user, fill_funnel: fillFunnel }));
      },
      () => {
        if (fillFunnel) {
          this.onActivated.emit();
          this.fillFunnelQuery.fillFunnelWithReachouts();
        } else {
          void this.fillFunnelQuery.unfillFunnel();
        }
      },
      () => this.fillFunnel.set(!fillFunnel),
    );
  }
}

/*
 * Shows the widgets of the daily screen, with the day itself held back until a sync has been
 * started from here. The toggle works on its own: its choice goes into a signal and comes back to
 * it as the selected type.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DailyType } from '@marlo/core/constants/user-enums';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { DailyContainerComponent } from '@marlo/shared/daily/daily-container/daily-container.component';
import { PowerToggleComponent } from '@marlo/shared/daily/power-toggle/power-toggle.component';
import { ClearScreenComponent } from '@marlo/shared/tasks/completed/clear-screen/clear-screen.component';

@Component({
  selector: 'kit-day',
  imports: [ClearScreenComponent, DailyContainerComponent, PowerToggleComponent, PrimaryButtonComponent],
  template: `
    <section id="day">
      <h2>The day's widgets</h2>
      <power-toggle [selected]="dailyType()" (changeDailyType)="dailyType.set($event)" />
      <clear-screen />
      @if (isSyncStarted()) {
        <daily-container />
      } @else {
        <primary-button text="Show the day during a sync" (onClick)="startSync()" />
      }
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class DaySection {
  private readonly onboardingFacade = inject(OnboardingFacade);
  /**
   * Empty until the store emits, and startSync() relies on it being filled.
   */
  private readonly user = toSignal(inject(UserFacade).marloUser$);

  /**
   * The toggle does not have to keep its own choice, as each change is stored here and handed
   * back.
   */
  protected readonly dailyType = signal(DailyType.EasyDoesIt);
  /**
   * Goes from false to true and not back, so the button gives way to the day for as long as this
   * section lives.
   */
  protected readonly isSyncStarted = signal(false);

  protected startSync(): void {
    // The sync is asked for before the flag is set, so the day's container is created with the
    // request already made and not ahead of it.
    this.onboardingFacade.startPartnerSync(this.user()!);
    this.isSyncStarted.set(true);
  }
}

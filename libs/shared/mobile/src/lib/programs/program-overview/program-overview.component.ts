import { ChangeDetectionStrategy, Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { ProgramConfig } from '@marlo/core/classes/programs/program-config';
import { ProgramEntry } from '@marlo/core/classes/programs/program-entry';
import { FAST_START, RISING_STAR } from '@marlo/core/constants/programs/program-configs';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { getCurrentPeriod } from '@marlo/core/services/programs/program-dates';
import { ProgramsFacade } from '@marlo/core/store/facades/programs.facade';
import { follow } from '@marlo/core/utils/follow';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ProgramDetailsComponent } from '../program-details/program-details.component';
import { ProgramProgressComponent } from '../program-progress/program-progress.component';
import { RisingStarProgramOverviewComponent } from '../sections/rising-star-program-overview/rising-star-program-overview.component';
import { SponsorBonusOverviewComponent } from '../sections/sponsor-bonus-overview/sponsor-bonus-overview.component';

export enum ProgramOverviewTabs {
  PROGRESS = 'Program Progress',
  DETAILS = 'Program Details',
}

/** One run of a programme: how far the user has come, and what it is about. */
@Component({
  selector: 'program-overview',
  imports: [
    EmptyStateComponent,
    ModalLayoutComponent,
    ProgramDetailsComponent,
    ProgramProgressComponent,
    RisingStarProgramOverviewComponent,
    SponsorBonusOverviewComponent,
    TranslationRootModule,
    UiKitMobileModule,
  ],
  templateUrl: './program-overview.component.html',
  styleUrl: './program-overview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramOverviewComponent {
  private readonly programsFacade = inject(ProgramsFacade);

  readonly programEntry = input.required<ProgramEntry>();
  /** None for a programme that is newer than the app. */
  readonly programConfig = input<ProgramConfig>();

  protected readonly tabs = ProgramOverviewTabs;
  protected readonly selectedTab = signal(ProgramOverviewTabs.PROGRESS);
  /** What has been in once stays, also while it is asked for anew. */
  protected readonly status = follow(this.programEntry, this.programsFacade.getProgramRunStatus$);

  protected readonly showSponsorBonusOverview = computed(() => {
    const { program, extra_data } = this.programEntry();
    return program.name === FAST_START.id
      ? !extra_data.personal_bonus_eligible
      : program.name === RISING_STAR.id && !!extra_data.show_sponsor_bonus_view;
  });
  protected readonly showRisingStarOverview = computed(
    () => this.programEntry().program.name === RISING_STAR.id && !this.showSponsorBonusOverview(),
  );

  constructor() {
    const month = computed(getCurrentPeriod);
    // a month that begins has figures of its own
    effect(() => {
      month();
      untracked(() => this.load());
    });
  }

  protected load(): void {
    this.programsFacade.loadRun(this.programEntry());
  }

  setTab(tab: ProgramOverviewTabs): void {
    this.selectedTab.set(tab);
  }
}

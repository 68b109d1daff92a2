import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ProgramTile } from '../../classes/programs/program-entry';
import { DarkModeService } from '../../services/common/dark-mode.service';
import { withConfig } from '../../services/programs/program-rules';
import { ProgramsService } from '../../services/programs/programs.service';
import { CountryFacade } from '../../store/facades/countries.facade';
import { ProgramsFacade } from '../../store/facades/programs.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { timeOf } from '../../utils/calendar-day';

export enum ProgramListTabs {
  ELIGIBLE = 'Programs the user is eligible for',
  COMPLETED = 'Completed programs',
  ALL = 'All programs',
}

/** The programmes that the user can enter, has completed, or can see at all. */
@Directive()
export abstract class ProgramsListBaseComponent {
  private readonly programsFacade = inject(ProgramsFacade);
  private readonly programsService = inject(ProgramsService);

  private readonly countryFacade = inject(CountryFacade);
  private readonly user = toSignal(inject(UserFacade).marloUser$);
  private readonly countries = toSignal(this.countryFacade.allCountries$, { initialValue: [] });
  private readonly countriesStatus = toSignal(this.countryFacade.countriesStatus$);
  private readonly programs = toSignal(this.programsFacade.allPrograms$, { initialValue: [] });
  private readonly storedEntries = toSignal(this.programsFacade.allProgramEntries$, { initialValue: [] });
  private readonly entries = computed(() => this.storedEntries().map(withConfig));

  readonly selectedTab = signal(ProgramListTabs.ELIGIBLE);
  readonly emptyPicture = inject(DarkModeService).picture('login-screen');

  /** Whether "none" can be said: the user's country decides what there is, but not what is completed. */
  protected readonly status = computed(() =>
    this.selectedTab() === ProgramListTabs.COMPLETED ? 'loaded' : this.countriesStatus(),
  );

  readonly tiles = computed(() => this.sortTiles(this.buildTiles()));

  setTab(tab: ProgramListTabs): void {
    this.selectedTab.set(tab);
  }

  /** By the configurations' order, then the earliest run first. What is not started yet counts as starting now. */
  sortTiles(tiles: ProgramTile[] = []): ProgramTile[] {
    const now = Date.now();
    const orderOf = ({ program }: ProgramTile) => this.programsService.getProgramConfig(program.name)?.order ?? 0;
    const startOf = ({ programEntry }: ProgramTile) => timeOf(programEntry?.user_program_start_date, now) || now;
    return tiles.sort((a, b) => (orderOf(a) > 0 || orderOf(b) > 0 ? orderOf(b) - orderOf(a) : startOf(a) - startOf(b)));
  }

  private buildTiles(): ProgramTile[] {
    const user = this.user();
    if (!user) {
      return [];
    }
    switch (this.selectedTab()) {
      case ProgramListTabs.ELIGIBLE:
        return this.programsService.buildEligiblePrograms(this.entries(), this.programs(), this.countries(), user);
      case ProgramListTabs.COMPLETED:
        return this.programsService.buildCompletePrograms(this.entries(), this.countries(), user);
      case ProgramListTabs.ALL:
        return this.programsService.buildAllPrograms(this.entries(), this.programs(), this.countries(), user);
    }
  }
}

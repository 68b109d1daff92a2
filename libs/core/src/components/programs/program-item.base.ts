import { Directive, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, filter } from 'rxjs';
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { endedOn } from '../../services/programs/program-dates';
import { formatByPipePattern } from '../../services/programs/program-months';
import { withConfig } from '../../services/programs/program-rules';
import { ProgramsService } from '../../services/programs/programs.service';
import { ProgramsFacade } from '../../store/facades/programs.facade';
import { UserFacade } from '../../store/facades/user.facade';

/** One programme of the list, which is also where it is started. */
@Directive()
export abstract class ProgramItemBaseComponent {
  private readonly programsFacade = inject(ProgramsFacade);
  private readonly programsService = inject(ProgramsService);
  private readonly user = toSignal(inject(UserFacade).marloUser$);

  readonly program = input.required<Program>();
  readonly programEntry = input<ProgramEntry>();

  private readonly createdEntry = signal<ProgramEntry | undefined>(undefined);
  protected readonly entry = computed(() => this.programEntry() ?? this.createdEntry());

  readonly isCreatingEntry = signal(false);
  readonly hasProgramEntry = computed(() => !!this.entry());
  readonly programConfig = computed(() => this.programsService.getProgramConfig(this.program().name));
  readonly showDate = computed(() => !this.programConfig()?.hideHeaderDate);
  readonly isCompleteProgram = computed(() => this.programsService.isCompleteProgram(this.entry()));
  readonly isEligibleProgram = computed(() => {
    const user = this.user();
    return !!user && this.programsService.isEligibleForProgram(this.program(), this.entry(), user);
  });

  /** A text key, with its date. */
  readonly headerLine = computed(() => {
    const entry = this.entry();
    const line = (key: string, date?: string | null) => ({
      key,
      date: formatByPipePattern(date, this.programConfig()?.shortDateFormat),
    });
    if (this.isCompleteProgram()) {
      return line('programs.title.completion_date', entry?.user_program_end_date);
    }
    if (this.isEligibleProgram()) {
      const start = entry ? entry.user_program_start_date : this.program().current_start_date;
      return start ? line('programs.title.start_date', start) : undefined;
    }
    return entry ? undefined : line('programs.title.not_eligible');
  });

  /** The last day of a programme that can't be started any more. */
  readonly endDate = computed(() => {
    const end = this.entry() ? undefined : endedOn(this.program());
    return end && formatByPipePattern(end, this.programConfig()?.shortDateFormat);
  });

  constructor() {
    // not by signals: the list replaces this row as soon as it draws the new entry
    combineLatest([this.programsFacade.allProgramEntries$, this.programsFacade.lastCreatedProgramEntryID$])
      .pipe(
        filter(([, id]) => id !== undefined && this.isCreatingEntry()),
        takeUntilDestroyed(),
      )
      .subscribe(([entries, id]) => this.finishStart(entries.find(entry => entry.id === id)));

    this.programsFacade.startProgramError$
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.isCreatingEntry.set(false));
  }

  protected abstract showOverview(programEntry: ProgramEntry): void;

  /** Starts the programme first, if the user has not. */
  openProgramOverview(): void {
    const entry = this.entry();
    if (entry) {
      this.showOverview(entry);
    } else {
      this.createProgram(this.program());
    }
  }

  createProgram(program: Program): void {
    if (!this.isCreatingEntry() && !endedOn(program)) {
      this.isCreatingEntry.set(true);
      void this.programsFacade.startProgram(program.id);
    }
  }

  private finishStart(entry: ProgramEntry | undefined): void {
    this.isCreatingEntry.set(false);
    this.programsFacade.clearLastCreatedProgramEntryID();
    if (entry?.program?.id === this.program().id) {
      this.createdEntry.set(withConfig(entry));
      this.openProgramOverview();
    }
  }
}

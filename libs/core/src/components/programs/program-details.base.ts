import { Directive, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { getProgramLinks } from '../../services/programs/program-rules';
import { ProgramsService } from '../../services/programs/programs.service';
import { UserFacade } from '../../store/facades/user.facade';
import { formatDay } from '../../utils/dates';

/** What a programme is about, with the dates of the user's run and the links of the user's market. */
@Directive()
export abstract class ProgramDetailsBaseComponent {
  private readonly programsService = inject(ProgramsService);
  private readonly user = toSignal(inject(UserFacade).marloUser$);

  readonly program = input.required<Program>();
  readonly programEntry = input<ProgramEntry>();

  private readonly shownProgram = computed(() => this.programEntry()?.program ?? this.program());

  readonly currentYear = new Date().getFullYear();
  readonly programConfig = computed(() => this.programsService.getProgramConfig(this.shownProgram().name));
  readonly longDateFormat = computed(() => this.programsService.getProgramLongDateFormat(this.shownProgram()));
  readonly programStartDate = computed(() =>
    this.programsService.getProgramStartDate(this.program(), this.programEntry(), this.programConfig()),
  );
  readonly programEndDate = computed(() =>
    this.programsService.getProgramEndDate(this.programEntry(), this.programConfig()),
  );
  readonly dates = computed(() => ({
    startDate: formatDay(this.programStartDate(), this.longDateFormat()),
    endDate: formatDay(this.programEndDate(), this.longDateFormat()),
  }));

  /** The links go by ISO codes, while the user's record holds the country's name. */
  readonly country = computed(() => this.user()?.getUserIsoCountryCode() ?? this.user()?.country);
  readonly locale = computed(() => this.user()?.locale);

  readonly getProgramLinks = getProgramLinks;
}

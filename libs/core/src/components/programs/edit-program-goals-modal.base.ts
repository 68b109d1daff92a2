import { Directive, computed, inject, input, signal } from '@angular/core';
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { amountOf, sumOf } from '../../services/programs/program-figures';
import { ProgramsService } from '../../services/programs/programs.service';
import { ProgramsFacade } from '../../store/facades/programs.facade';
import { follow } from '../../utils/follow';
import { Saving } from '../../utils/saving';

/** A goal for each month of a run, saved all at once. */
@Directive()
export abstract class EditProgramGoalsModalBaseComponent {
  private readonly programsFacade = inject(ProgramsFacade);
  private readonly programsService = inject(ProgramsService);

  readonly programEntry = input.required<ProgramEntry>();

  private readonly entryID = computed(() => this.programEntry().id);
  private readonly confirmedGoals = follow(this.entryID, this.programsFacade.getProgramGoals$);
  /** Also those of an earlier opening that are still being saved: this one would take them back. */
  private readonly storedGoals = computed(() => {
    const confirmed = this.confirmedGoals();
    return this.programsFacade.getProgramGoalsUnderWay(this.entryID()) ?? confirmed;
  });
  private readonly isAnswered = follow(this.entryID, this.programsFacade.getProgramGoalsLoadedFor$);
  /** By period. It lies over the stored goals, so that a late answer changes only the other months. */
  private readonly typed = signal<Partial<Record<number, number | null>>>({});
  private readonly saving = new Saving();

  /** Until then, saving could wipe out goals that the phone has not heard of. */
  readonly areGoalsKnown = computed(() => !!this.isAnswered() || !!this.storedGoals()?.length);

  readonly programGoals = computed(() => {
    const entry = this.programEntry();
    const stored = this.storedGoals() ?? [];
    const goals = stored.length || !this.isAnswered() ? stored : this.buildNewProgramGoals(entry, entry.program);
    return goals.map(goal => {
      const typed = this.typed()[goal.period];
      const saved = goal.set_goal === null ? null : amountOf(goal.set_goal);
      return new ProgramGoal({ ...goal, set_goal: typed === undefined ? saved : typed });
    });
  });

  readonly total = computed(() => sumOf(this.programGoals().map(({ set_goal }) => set_goal)));
  readonly isFormValid = computed(() => !this.programGoals().some(goal => this.isNegative(goal)));
  readonly canSave = computed(() => this.areGoalsKnown() && this.isFormValid());
  readonly programPointsUnits = computed(() => this.programsService.getProgramPointsUnits(this.programEntry().program));
  readonly programPointsUnitsDisplay = computed(() =>
    this.programsService.getProgramPointsUnitDisplayValue(this.programPointsUnits()),
  );

  abstract dismissModal(): void;

  buildNewProgramGoals(programEntry: ProgramEntry, { program_progress_type }: Program): ProgramGoal[] {
    const values = { user_program_entry_id: programEntry.id, set_goal: 0, progress_type: program_progress_type };
    return this.programsService.getProgramPeriods(programEntry).map(period => new ProgramGoal({ ...values, period }));
  }

  isMonthComplete({ period }: ProgramGoal): boolean {
    return period < this.programsService.getCurrentPeriod();
  }

  isNegative({ set_goal }: ProgramGoal): boolean {
    return amountOf(set_goal) < 0;
  }

  setGoal({ period }: ProgramGoal, value: number | null): void {
    this.typed.update(typed => ({ ...typed, [period]: value }));
  }

  saveGoals(): void {
    if (this.canSave()) {
      this.saving.once(() => this.programsFacade.saveProgramGoals(this.entryID(), this.programGoals()));
      this.dismissModal();
    }
  }
}

/*
 * Builds an editable list with one goal per period of the program entry by laying three sources
 * over each other: new goals of zero, the stored goals, and what the user has typed. Typing goes
 * through setGoal into a separate map, from which the list, the total and the validity are
 * computed again. Goals are loaded at the start, and saving is possible only after that has
 * succeeded and no goal is negative or NaN.
 */
import { Directive, OnInit, computed, inject, input, signal } from '@angular/core';
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { amountOf, sumOf } from '../../services/programs/program-figures';
import { ProgramsService } from '../../services/programs/programs.service';
import { ProgramsFacade } from '../../store/facades/programs.facade';
import { follow } from '../../utils/follow';
import { Saving } from '../../utils/saving';

/** A goal for each month of a run, all of them saved at once. */
@Directive()
export abstract class EditProgramGoalsModalBaseComponent implements OnInit {
  private readonly programsFacade = inject(ProgramsFacade);
  private readonly programsService = inject(ProgramsService);

  readonly programEntry = input.required<ProgramEntry>();

  private readonly entryID = computed(() => this.programEntry().id);
  private readonly storedGoals = follow(this.entryID, this.programsFacade.getProgramGoals$);
  /** What the phone has kept is no start for an editor, so it shows goals once they have been asked for. */
  readonly status = follow(this.entryID, this.programsFacade.getProgramGoalsStatus$);
  /** By period. It lies over the stored goals, so that a late answer changes only the other months. */
  private readonly typed = signal<Partial<Record<number, number | null>>>({});
  private readonly saving = new Saving();

  /**
   * Take periods 1 to 3, with 50 stored for 2 and 80 typed for 3: the list reads 0, 50, 80. A
   * stored null stays null, so that an empty goal isn't turned into a number.
   */
  readonly programGoals = computed(() => {
    const entry = this.programEntry();
    const stored = (this.storedGoals() ?? []).map(
      goal => new ProgramGoal({ ...goal, set_goal: goal.set_goal === null ? null : amountOf(goal.set_goal) }),
    );
    const missing = this.buildNewProgramGoals(entry, entry.program).filter(
      ({ period }) => !stored.some(goal => goal.period === period),
    );
    return [...stored, ...missing]
      .sort((a, b) => a.period - b.period)
      .map(goal => {
        const typed = this.typed()[goal.period];
        // Undefined means untouched, while null means that the user has emptied the field, and so
        // it replaces the stored goal.
        return typed === undefined ? goal : new ProgramGoal({ ...goal, set_goal: typed });
      });
  });

  readonly total = computed(() => sumOf(this.programGoals().map(({ set_goal }) => set_goal)));
  readonly isFormValid = computed(
    () => !this.programGoals().some(goal => this.isNegative(goal) || this.isUnclear(goal)),
  );
  /**
   * Before the goals are loaded, months that do have a stored goal may stand in the list as zero,
   * and saving would overwrite them.
   */
  readonly canSave = computed(() => this.status() === 'loaded' && this.isFormValid());
  readonly programPointsUnits = computed(() => this.programsService.getProgramPointsUnits(this.programEntry().program));
  readonly programPointsUnitsDisplay = computed(() =>
    this.programsService.getProgramPointsUnitDisplayValue(this.programPointsUnits()),
  );

  abstract dismissModal(): void;

  /**
   * The load waits for this hook because programEntry is a required input, which can't be read
   * during construction.
   */
  ngOnInit(): void {
    this.load();
  }

  load(): void {
    this.programsFacade.loadLatestProgramGoalsOrAll(this.entryID());
  }

  /**
   * Gives a goal of zero for each period of the entry, stored or not; programGoals filters out the
   * periods that already have one.
   */
  buildNewProgramGoals(programEntry: ProgramEntry, { program_progress_type }: Program): ProgramGoal[] {
    const values = { user_program_entry_id: programEntry.id, set_goal: 0, progress_type: program_progress_type };
    return this.programsService.getProgramPeriods(programEntry).map(period => new ProgramGoal({ ...values, period }));
  }

  isMonthComplete({ period }: ProgramGoal): boolean {
    // The current month is not complete yet: with a current period of 7, period 6 is complete and
    // 7 is not.
    return period < this.programsService.getCurrentPeriod();
  }

  isNegative({ set_goal }: ProgramGoal): boolean {
    return amountOf(set_goal) < 0;
  }

  isUnclear({ set_goal }: ProgramGoal): boolean {
    // Null is not NaN, so an emptied field doesn't block saving.
    return Number.isNaN(set_goal);
  }

  setGoal({ period }: ProgramGoal, value: number | null): void {
    // A new object each time, since a signal doesn't report a change when the same one is set
    // again.
    this.typed.update(typed => ({ ...typed, [period]: value }));
  }

  saveGoals(): void {
    if (!this.canSave()) {
      return;
    }
    // The whole list is sent, untouched months included. The modal closes at once, without waiting
    // for the outcome.
    this.saving.once(() => this.programsFacade.saveProgramGoals(this.entryID(), this.programGoals()));
    this.dismissModal();
  }
}

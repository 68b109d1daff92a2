import { Directive, Signal, computed, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, Observable } from 'rxjs';
import { ProgramRecordID } from '../../../classes/programs/program';
import { ProgramEntry } from '../../../classes/programs/program-entry';
import { languageArrivals } from '../../../services/locale/message-transpiler';
import { ProgramsService } from '../../../services/programs/programs.service';
import { ProgramsFacade } from '../../../store/facades/programs.facade';
import { follow } from '../../../utils/follow';
import { RunFiguresBase } from './run-figures.base';

/** A section of the progress screen. It only reads the store: the overview around it does the loading. */
@Directive()
export abstract class ProgramSectionBase extends RunFiguresBase {
  protected readonly programsFacade = inject(ProgramsFacade);
  protected readonly programsService = inject(ProgramsService);
  private readonly transloco = inject(TranslocoService);

  readonly programEntryID = input.required<ProgramRecordID>();
  /** The chosen month as yyyymm, or 0 for the whole run. */
  readonly period = input(0);

  readonly programEntry = follow(this.programEntryID, this.programsFacade.getProgramEntryById$);

  /** What the store holds for the entry. */
  protected ofEntry<T>(streamOf: (entry: ProgramEntry) => Observable<T>): Signal<T | undefined> {
    return this.followFigures(this.programEntry, entry => (entry ? streamOf(entry) : EMPTY));
  }

  protected listOf<T>(streamOf: (entry: ProgramEntry) => Observable<T[]>): Signal<T[]> {
    const list = this.ofEntry(streamOf);
    return computed(() => list() ?? []);
  }

  /** What is computed with it follows the language. */
  protected translate(key: string, params?: Record<string, unknown>): string {
    languageArrivals();
    return this.transloco.translate(key, params);
  }
}

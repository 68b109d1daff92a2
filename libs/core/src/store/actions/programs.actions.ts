/*
 * Describes the loading of programmes and of programme entries, and the start of a programme. Both
 * lists follow one pattern: a full load, a latest load and a request that leaves the choice to the
 * handler, with successes that bring the records and errors that bring an unknown value. Starting
 * links the two, since it takes a programme's id and its success brings an entry. A last action,
 * without payload, is there to forget the id of the entry created last.
 */
import { Action } from '@ngrx/store';
import { Program, ProgramRecordID } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';

export const LOAD_ALL_PROGRAMS = '[PROGRAM] LOAD_ALL_PROGRAMS';
export const LOAD_ALL_PROGRAMS_SUCCESS = '[PROGRAM] LOAD_ALL_PROGRAMS_SUCCESS';
export const LOAD_ALL_PROGRAMS_ERROR = '[PROGRAM] LOAD_ALL_PROGRAMS_ERROR';
export const LOAD_LATEST_PROGRAMS = '[PROGRAM] LOAD_LATEST_PROGRAMS';
export const LOAD_LATEST_PROGRAMS_SUCCESS = '[PROGRAM] LOAD_LATEST_PROGRAMS_SUCCESS';
export const LOAD_LATEST_PROGRAMS_ERROR = '[PROGRAM] LOAD_LATEST_PROGRAMS_ERROR';
export const LOAD_LATEST_PROGRAMS_OR_ALL = '[PROGRAM] LOAD_LATEST_PROGRAMS_OR_ALL';

export const LOAD_ALL_PROGRAM_ENTRIES = '[PROGRAM_ENTRY] LOAD_ALL_PROGRAM_ENTRIES';
export const LOAD_ALL_PROGRAM_ENTRIES_SUCCESS = '[PROGRAM_ENTRY] LOAD_ALL_PROGRAM_ENTRIES_SUCCESS';
export const LOAD_ALL_PROGRAM_ENTRIES_ERROR = '[PROGRAM_ENTRY] LOAD_ALL_PROGRAM_ENTRIES_ERROR';
export const LOAD_LATEST_PROGRAM_ENTRIES = '[PROGRAM_ENTRY] LOAD_LATEST_PROGRAM_ENTRIES';
export const LOAD_LATEST_PROGRAM_ENTRIES_SUCCESS = '[PROGRAM_ENTRY] LOAD_LATEST_PROGRAM_ENTRIES_SUCCESS';
export const LOAD_LATEST_PROGRAM_ENTRIES_ERROR = '[PROGRAM_ENTRY] LOAD_LATEST_PROGRAM_ENTRIES_ERROR';
export const LOAD_LATEST_PROGRAM_ENTRIES_OR_ALL = '[PROGRAM_ENTRY] LOAD_LATEST_PROGRAM_ENTRIES_OR_ALL';
export const START_PROGRAM = '[PROGRAM_ENTRY] START_PROGRAM';
export const START_PROGRAM_SUCCESS = '[PROGRAM_ENTRY] START_PROGRAM_SUCCESS';
export const START_PROGRAM_ERROR = '[PROGRAM_ENTRY] START_PROGRAM_ERROR';
export const CLEAR_LAST_CREATED_PROGRAM_ENTRY_ID = '[PROGRAM_ENTRY] CLEAR_LAST_CREATED_PROGRAM_ENTRY_ID';

export class LoadAllPrograms implements Action {
  readonly type = LOAD_ALL_PROGRAMS;
}

export class LoadAllProgramsSuccess implements Action {
  readonly type = LOAD_ALL_PROGRAMS_SUCCESS;
  /**
   * The request time is optional, so a success without one is valid and must not be read as a load
   * at time zero.
   */
  constructor(
    readonly programs: Program[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllProgramsError implements Action {
  readonly type = LOAD_ALL_PROGRAMS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestPrograms implements Action {
  readonly type = LOAD_LATEST_PROGRAMS;
}

export class LoadLatestProgramsSuccess implements Action {
  readonly type = LOAD_LATEST_PROGRAMS_SUCCESS;
  /**
   * Has the same fields as the full load's success; a handler that treated it as complete could
   * drop programmes that are merely absent from the latest ones.
   */
  constructor(
    readonly programs: Program[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestProgramsError implements Action {
  readonly type = LOAD_LATEST_PROGRAMS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Leads to no outcome type of its own in this set; the existing types of the full and the latest
 * load are there to report the result.
 */
export class LoadLatestProgramsOrAll implements Action {
  readonly type = LOAD_LATEST_PROGRAMS_OR_ALL;
}

export class LoadAllProgramEntries implements Action {
  readonly type = LOAD_ALL_PROGRAM_ENTRIES;
}

export class LoadAllProgramEntriesSuccess implements Action {
  readonly type = LOAD_ALL_PROGRAM_ENTRIES_SUCCESS;
  /**
   * Has its own field name, programEntries, so code written for the programmes' success cannot
   * read this payload by mistake without a compile error.
   */
  constructor(
    readonly programEntries: ProgramEntry[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllProgramEntriesError implements Action {
  readonly type = LOAD_ALL_PROGRAM_ENTRIES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestProgramEntries implements Action {
  readonly type = LOAD_LATEST_PROGRAM_ENTRIES;
}

export class LoadLatestProgramEntriesSuccess implements Action {
  readonly type = LOAD_LATEST_PROGRAM_ENTRIES_SUCCESS;
  /**
   * An empty list is a valid payload, and is not the same as an error: it says that the load
   * worked and brought no entries.
   */
  constructor(
    readonly programEntries: ProgramEntry[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestProgramEntriesError implements Action {
  readonly type = LOAD_LATEST_PROGRAM_ENTRIES_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Is separate from the request for programmes, so asking for one list does not ask for the other.
 */
export class LoadLatestProgramEntriesOrAll implements Action {
  readonly type = LOAD_LATEST_PROGRAM_ENTRIES_OR_ALL;
}

export class StartProgram implements Action {
  readonly type = START_PROGRAM;
  /**
   * Expects the id of a programme, not of an entry; both can be a ProgramRecordID, so the compiler
   * does not catch a mix-up.
   */
  constructor(readonly programID: ProgramRecordID) {}
}

export class StartProgramSuccess implements Action {
  readonly type = START_PROGRAM_SUCCESS;
  /**
   * Brings the one entry itself and not a list, so a reducer can add it without another load.
   */
  constructor(readonly programEntry: ProgramEntry) {}
}

export class StartProgramError implements Action {
  readonly type = START_PROGRAM_ERROR;
  /**
   * Does not repeat the programme's id, so a handler cannot tell from it which start failed.
   */
  constructor(readonly error: unknown) {}
}

/**
 * Takes no id, so it cannot be limited to a certain entry: whatever id is remembered when it
 * arrives is the one meant.
 */
export class ClearLastCreatedProgramEntryID implements Action {
  readonly type = CLEAR_LAST_CREATED_PROGRAM_ENTRY_ID;
}

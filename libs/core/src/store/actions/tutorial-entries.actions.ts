/*
 * Defines the messages that load tutorial entries into an NgRx store and move a user through a
 * tutorial. Starting goes by the id of a tutorial and brings back an entry; completing a step then
 * needs the id of that entry, so the start has to succeed first unless an entry is already loaded.
 * Updating sends and returns a whole entry. Completing a step returns no data, so its success
 * alone cannot bring an entry up to date.
 */
import { Action } from '@ngrx/store';
import { TutorialEntry } from '../../classes/onboarding/tutorial';

export const LOAD_ALL_TUTORIAL_ENTRIES = '[TUTORIAL_ENTRY] LOAD_ALL_TUTORIAL_ENTRIES';
export const LOAD_ALL_TUTORIAL_ENTRIES_SUCCESS = '[TUTORIAL_ENTRY] LOAD_ALL_TUTORIAL_ENTRIES_SUCCESS';
export const LOAD_ALL_TUTORIAL_ENTRIES_ERROR = '[TUTORIAL_ENTRY] LOAD_ALL_TUTORIAL_ENTRIES_ERROR';
export const LOAD_LATEST_TUTORIAL_ENTRIES = '[TUTORIAL_ENTRY] LOAD_LATEST_TUTORIAL_ENTRIES';
export const LOAD_LATEST_TUTORIAL_ENTRIES_SUCCESS = '[TUTORIAL_ENTRY] LOAD_LATEST_TUTORIAL_ENTRIES_SUCCESS';
export const LOAD_LATEST_TUTORIAL_ENTRIES_ERROR = '[TUTORIAL_ENTRY] LOAD_LATEST_TUTORIAL_ENTRIES_ERROR';
export const LOAD_LATEST_TUTORIAL_ENTRIES_OR_ALL = '[TUTORIAL_ENTRY] LOAD_LATEST_TUTORIAL_ENTRIES_OR_ALL';
export const START_TUTORIAL = '[TUTORIAL_ENTRY] START_TUTORIAL';
export const START_TUTORIAL_SUCCESS = '[TUTORIAL_ENTRY] START_TUTORIAL_SUCCESS';
export const START_TUTORIAL_ERROR = '[TUTORIAL_ENTRY] START_TUTORIAL_ERROR';
export const COMPLETE_TUTORIAL_STEP = '[TUTORIAL_ENTRY] COMPLETE_TUTORIAL_STEP';
export const COMPLETE_TUTORIAL_STEP_SUCCESS = '[TUTORIAL_ENTRY] COMPLETE_TUTORIAL_STEP_SUCCESS';
export const COMPLETE_TUTORIAL_STEP_ERROR = '[TUTORIAL_ENTRY] COMPLETE_TUTORIAL_STEP_ERROR';
export const UPDATE_TUTORIAL_ENTRY = '[TUTORIAL_ENTRY] UPDATE_TUTORIAL_ENTRY';
export const UPDATE_TUTORIAL_ENTRY_SUCCESS = '[TUTORIAL_ENTRY] UPDATE_TUTORIAL_ENTRY_SUCCESS';
export const UPDATE_TUTORIAL_ENTRY_ERROR = '[TUTORIAL_ENTRY] UPDATE_TUTORIAL_ENTRY_ERROR';

export class LoadAllTutorialEntries implements Action {
  readonly type = LOAD_ALL_TUTORIAL_ENTRIES;
}

export class LoadAllTutorialEntriesSuccess implements Action {
  readonly type = LOAD_ALL_TUTORIAL_ENTRIES_SUCCESS;
  constructor(
    readonly tutorialEntries: TutorialEntry[],
    readonly requestedAt?: string,
  ) {}
}

/**
 * Holds no entries and no `requestedAt`, so a reducer has nothing here to overwrite those it
 * already keeps.
 */
export class LoadAllTutorialEntriesError implements Action {
  readonly type = LOAD_ALL_TUTORIAL_ENTRIES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestTutorialEntries implements Action {
  readonly type = LOAD_LATEST_TUTORIAL_ENTRIES;
}

export class LoadLatestTutorialEntriesSuccess implements Action {
  readonly type = LOAD_LATEST_TUTORIAL_ENTRIES_SUCCESS;
  constructor(
    readonly tutorialEntries: TutorialEntry[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestTutorialEntriesError implements Action {
  readonly type = LOAD_LATEST_TUTORIAL_ENTRIES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestTutorialEntriesOrAll implements Action {
  readonly type = LOAD_LATEST_TUTORIAL_ENTRIES_OR_ALL;
}

/**
 * The id may be a string or a number, and strict comparison tells the two apart: `'7' === 7` is
 * false. Convert both sides before looking up a tutorial by it.
 */
export class StartTutorial implements Action {
  readonly type = START_TUTORIAL;
  constructor(readonly tutorialID: string | number) {}
}

/**
 * Brings the entry, whose id is what CompleteTutorialStep asks for; the `tutorialID` of the
 * request is a different value.
 */
export class StartTutorialSuccess implements Action {
  readonly type = START_TUTORIAL_SUCCESS;
  constructor(readonly tutorialEntry: TutorialEntry) {}
}

export class StartTutorialError implements Action {
  readonly type = START_TUTORIAL_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Both ids have the same type, so swapping them compiles. The entry comes first, then the step.
 */
export class CompleteTutorialStep implements Action {
  readonly type = COMPLETE_TUTORIAL_STEP;
  constructor(
    readonly tutorialEntryID: string | number,
    readonly tutorialStepID: string | number,
  ) {}
}

/**
 * Names neither entry nor step. A reducer that wants to mark the step as done has to take the ids
 * from CompleteTutorialStep or wait for an action that carries the entry.
 */
export class CompleteTutorialStepSuccess implements Action {
  readonly type = COMPLETE_TUTORIAL_STEP_SUCCESS;
}

export class CompleteTutorialStepError implements Action {
  readonly type = COMPLETE_TUTORIAL_STEP_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateTutorialEntry implements Action {
  readonly type = UPDATE_TUTORIAL_ENTRY;
  constructor(readonly tutorialEntry: TutorialEntry) {}
}

/**
 * Has the same payload type as the request, so a reducer should go by `type` to tell a wished
 * change from a confirmed one.
 */
export class UpdateTutorialEntrySuccess implements Action {
  readonly type = UPDATE_TUTORIAL_ENTRY_SUCCESS;
  constructor(readonly tutorialEntry: TutorialEntry) {}
}

/**
 * Does not say which entry failed, so undoing a change that was shown early needs a copy kept
 * elsewhere.
 */
export class UpdateTutorialEntryError implements Action {
  readonly type = UPDATE_TUTORIAL_ENTRY_ERROR;
  constructor(readonly error: unknown) {}
}

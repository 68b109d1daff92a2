/*
 * Holds the fixed script of each guided tour: where it starts, how each step's tooltip sits, what
 * completes the step and what follows. Tutorial looks a tour up by its name and a step by its
 * number, then fills gaps with its own defaults. The table is shared by all tutorials and is only
 * read.
 */
import {
  PostTutorialAction,
  PostTutorialStepAction,
  TutorialEvent,
  TutorialName,
  TutorialStepCompleteTargetType,
} from '../../constants/onboarding/tutorials';

export type TooltipPosition = 'right' | 'bottom' | 'left' | 'none';

/** What completes a step of a walkthrough; all empty when nothing does by itself. */
export class TutorialStepCompleteTarget {
  constructor(
    readonly type: TutorialStepCompleteTargetType | '' = '',
    /** The `data-tour` attribute of the element to use. */
    readonly dataTour = '',
    /** The event of the window to wait for. */
    readonly event = '',
  ) {}
}

/**
 * All fields are optional, as Tutorial supplies the rest: tooltip "right", an empty target, not
 * interactive, delay 0 and no start event. An empty object is thus a valid step.
 */
export interface WalkthroughStep {
  tooltip?: TooltipPosition;
  completedBy?: TutorialStepCompleteTarget;
  /** The user moves on by doing something on the screen, not by a button. */
  isInteractive?: boolean;
  /** In milliseconds, before the step reacts. */
  delay?: number;
  /** Asks the screen below to open a dialogue. */
  startEvent?: string;
}

export interface Walkthrough {
  url: string;
  /**
   * Step numbers count from 1, so step 3 is at index 2. Inserting an entry shifts the number of
   * each later one.
   */
  steps: readonly WalkthroughStep[];
  /** Stands for every step that `steps` lacks. */
  otherSteps?: WalkthroughStep;
  /**
   * Applies to every step alike; Tutorial ignores the step number when it returns this.
   */
  afterEachStep?: PostTutorialStepAction;
  afterLastStep?: PostTutorialAction;
}

/**
 * Without a name the target still has the type DataTour, unlike an empty
 * TutorialStepCompleteTarget, whose type is an empty string.
 */
export const byElement = (dataTour = ''): TutorialStepCompleteTarget =>
  new TutorialStepCompleteTarget(TutorialStepCompleteTargetType.DataTour, dataTour);

const byEvent = (event: TutorialEvent | '' = ''): TutorialStepCompleteTarget =>
  new TutorialStepCompleteTarget(TutorialStepCompleteTargetType.Event, '', event);

/**
 * Several steps share this one object, which works because its fields are readonly.
 */
const modalButton = byElement('marlo-modal-action-button');

/**
 * Keyed by the tutorial's name; a name without an entry gives undefined, so its tutorial has no
 * route and default steps. In CreateContact, step 8 is past the seven listed and takes otherSteps,
 * whereas step 4 of DailyNav has no such fallback and gets the defaults.
 */
export const WALKTHROUGHS: Readonly<Partial<Record<string, Walkthrough>>> = {
  [TutorialName.DailyNav]: {
    url: '/app/daily?is_tutorial=1',
    steps: [{ tooltip: 'right' }, { tooltip: 'bottom' }, { tooltip: 'bottom' }],
  },
  [TutorialName.CreateContact]: {
    url: '/app/contacts',
    steps: [
      {
        tooltip: 'none',
        completedBy: byElement('contacts_emptystate_adding_a_contact'),
        delay: 250,
        startEvent: 'onTutorialOpenAddContact',
      },
      { tooltip: 'left', completedBy: byEvent(TutorialEvent.ContactAdded), isInteractive: true, delay: 250 },
      { tooltip: 'bottom', completedBy: modalButton, isInteractive: true },
      { tooltip: 'bottom', completedBy: modalButton, isInteractive: true, delay: 500 },
      { tooltip: 'left', completedBy: modalButton, isInteractive: true, delay: 250 },
      { tooltip: 'left', completedBy: modalButton, isInteractive: true },
      { tooltip: 'left', completedBy: modalButton, isInteractive: true },
    ],
    otherSteps: { completedBy: byElement(), isInteractive: true },
    afterEachStep: PostTutorialStepAction.RefreshContacts,
    afterLastStep: PostTutorialAction.CreateReachout,
  },
  [TutorialName.CreateContent]: {
    url: '/app/content',
    steps: [
      { tooltip: 'none', delay: 250, startEvent: 'onTutorialOpenAddContent' },
      { tooltip: 'left', completedBy: byElement('input_content_title'), isInteractive: true },
      { tooltip: 'left', isInteractive: true },
      { tooltip: 'left', completedBy: byElement('content_save_button'), isInteractive: true },
    ],
    otherSteps: { isInteractive: true },
  },
  [TutorialName.CreateATask]: {
    url: '/app/daily',
    steps: [
      { tooltip: 'bottom', completedBy: byEvent(TutorialEvent.OpenTaskSideBox), isInteractive: true },
      { tooltip: 'left', completedBy: byEvent(TutorialEvent.CompleteTask), isInteractive: true },
      { tooltip: 'left', completedBy: byEvent(TutorialEvent.ProspectCategorized), isInteractive: true, delay: 250 },
      { tooltip: 'left', completedBy: byEvent(TutorialEvent.FollowupScheduled), isInteractive: true },
    ],
    otherSteps: { completedBy: byEvent(), isInteractive: true },
  },
};

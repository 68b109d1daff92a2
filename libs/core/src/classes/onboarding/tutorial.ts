import { PostTutorialAction, PostTutorialStepAction, TutorialType } from '../../constants/onboarding/tutorials';
import { Values, assignValues, recordsFrom } from '../record';
import {
  TooltipPosition,
  TutorialStepCompleteTarget,
  WALKTHROUGHS,
  Walkthrough,
  WalkthroughStep,
  byElement,
} from './walkthrough';

/** Where a walkthrough shows a step's tooltip, and which variant of a screen it shows below. */
export interface TutorialStepLayout {
  tooltip_pos?: { x?: number; y?: number; x_units?: string; y_units?: string; alignment?: string };
  modal_type?: string;
}

export class TutorialStep {
  id!: string | number;
  /** The firms that it is for: a firm's id, "all", "integrated" or "nonIntegrated". */
  partner_mlm!: string;
  /** A translation key. */
  title!: string;
  description?: string;
  article_url?: string;
  /** The same article in the support chat's help centre. */
  article_id?: string;
  video_id?: string;
  tour_id?: string;
  ui_data?: TutorialStepLayout | null;

  constructor(values: Values<TutorialStep> = {}) {
    assignValues(this, values);
  }
}

/** An item of the help checklist, or a guided tour through the app. Its steps count from 1. */
export class Tutorial {
  id!: string | number;
  name!: string;
  /** A translation key. */
  title!: string;
  tutorial_type!: TutorialType;
  platform!: string;
  tutorialsteps!: TutorialStep[];
  /** The user has done what it teaches. */
  checked?: boolean;

  constructor(values: Values<Tutorial> = {}) {
    assignValues(this, values);
    this.tutorialsteps = recordsFrom(TutorialStep, values.tutorialsteps ?? []);
  }

  getTutorialUrl(): string | null {
    return ['web', 'mobile'].includes(this.platform) ? (this.walkthrough()?.url ?? null) : null;
  }

  getTooltipPosition(step: number): TooltipPosition {
    return this.walkthroughStep(step).tooltip ?? 'right';
  }

  getStepCompleteTarget(step: number, substepTarget = ''): TutorialStepCompleteTarget {
    return substepTarget
      ? byElement(substepTarget)
      : (this.walkthroughStep(step).completedBy ?? new TutorialStepCompleteTarget());
  }

  getIsInteractiveStep(step: number): boolean {
    return !!this.walkthroughStep(step).isInteractive;
  }

  getInteractiveStepDelay(step: number): number {
    return this.walkthroughStep(step).delay ?? 0;
  }

  getManualInteractiveStepEvent(step: number): Event | null {
    const { startEvent } = this.walkthroughStep(step);
    return startEvent ? new Event(startEvent) : null;
  }

  getTutorialCompleteAction(): PostTutorialAction | null {
    return this.walkthrough()?.afterLastStep ?? null;
  }

  getTutorialStepCompleteAction(_step: number): PostTutorialStepAction | null {
    return this.walkthrough()?.afterEachStep ?? null;
  }

  private walkthrough(): Walkthrough | undefined {
    return WALKTHROUGHS[this.name];
  }

  private walkthroughStep(step: number): WalkthroughStep {
    const walkthrough = this.walkthrough();
    return walkthrough?.steps[step - 1] ?? walkthrough?.otherSteps ?? {};
  }
}

/** A step that the user has completed. */
export class TutorialEntryStep {
  constructor(values: object = {}) {
    assignValues(this, values);
  }
}

/** One run of the user through a tutorial; open until it has one of the two end dates. */
export class TutorialEntry {
  id!: string | number;
  tutorial_id!: string | number;
  created?: string;
  date_complete?: string | null;
  date_skipped?: string | null;
  tutorialstepentries!: TutorialEntryStep[];

  constructor(values: Values<TutorialEntry> = {}) {
    assignValues(this, values);
    this.tutorialstepentries = recordsFrom(TutorialEntryStep, values.tutorialstepentries ?? []);
  }
}

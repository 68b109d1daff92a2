/*
 * Declares the slices for the onboarding state, surveys, survey responses, tutorials and tutorial
 * entries, for the late slices. Those with server data share one loading rule,
 * `firstForNewcomers`, which decides by the user whether their load already belongs to the start.
 * The `onboarding` entry holds state and effects only, with neither a stored part nor loads.
 */
import { Action } from '@ngrx/store';
import { Survey, SurveyResponse } from '../../classes/onboarding/survey';
import { Tutorial, TutorialEntry } from '../../classes/onboarding/tutorial';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { LoadSurveyResponse } from '../actions/survey-response.actions';
import { LoadLatestSurveysOrAll } from '../actions/survey.actions';
import { LoadLatestTutorialEntriesOrAll } from '../actions/tutorial-entries.actions';
import { LoadAllTutorials, LoadLatestTutorialsOrAll } from '../actions/tutorials.actions';
import { OnboardingEffect } from '../effects/onboarding.effects';
import { SurveyResponseEffect } from '../effects/survey-responses.effects';
import { SurveyEffect } from '../effects/surveys.effects';
import { TutorialEntriesEffects } from '../effects/tutorial-entries.effects';
import { TutorialsEffects } from '../effects/tutorials.effects';
import { onboardingReducer } from '../reducers/onboarding.reducer';
import { surveyResponseAdapter, surveyResponsesReducer } from '../reducers/survey-responses.reducer';
import { surveyAdapter, surveysReducer } from '../reducers/surveys.reducer';
import { tutorialEntriesReducer, tutorialEntryAdapter } from '../reducers/tutorial-entries.reducer';
import { tutorialAdapter, tutorialsReducer } from '../reducers/tutorials.reducer';
import { Slice, SliceLoads, storedRecords } from './slice';

/**
 * The list calls `firstForNewcomers` while the module is being evaluated, above its place in the
 * file. That works because a function declaration is hoisted; as a `const` it would throw.
 * `tutorials` spreads the shared loads and adds `newFirm`, which asks for all tutorials. The
 * survey responses are loaded for the onboarding survey only.
 */
export const onboardingSlices: readonly Slice[] = [
  {
    key: 'onboarding',
    reducer: onboardingReducer,
    effects: [OnboardingEffect],
  },
  {
    key: 'surveys',
    reducer: surveysReducer,
    stored: storedRecords(Survey, surveyAdapter),
    effects: [SurveyEffect],
    loads: firstForNewcomers(() => [new LoadLatestSurveysOrAll()]),
  },
  {
    key: 'surveyResponses',
    reducer: surveyResponsesReducer,
    stored: storedRecords(SurveyResponse, surveyResponseAdapter),
    effects: [SurveyResponseEffect],
    loads: firstForNewcomers(() => [new LoadSurveyResponse(SurveyType.Onboarding)]),
  },
  {
    key: 'tutorials',
    reducer: tutorialsReducer,
    stored: storedRecords(Tutorial, tutorialAdapter),
    effects: [TutorialsEffects],
    loads: { ...firstForNewcomers(() => [new LoadLatestTutorialsOrAll()]), newFirm: () => [new LoadAllTutorials()] },
  },
  {
    key: 'tutorialEntries',
    reducer: tutorialEntriesReducer,
    stored: storedRecords(TutorialEntry, tutorialEntryAdapter),
    effects: [TutorialEntriesEffects],
    loads: firstForNewcomers(() => [new LoadLatestTutorialEntriesOrAll()]),
  },
];

/** Newcomers see the survey and the tutorial before anything else. */
function firstForNewcomers(latest: () => Action[]): SliceLoads {
  // One function serves both roles. A newcomer gets its actions from `initial`, anyone else an
  // empty list there, and `latest` gives them to both. It is called anew each time, so no action
  // object is shared between the two.
  return { initial: user => (user.isNewcomer() ? latest() : []), latest };
}

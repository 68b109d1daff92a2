import { SurveyAnswerValue } from './survey-enums';
import { TutorialName } from './tutorials';

const BASICS: readonly string[] = [
  TutorialName.DailyNav,
  TutorialName.CreateContact,
  TutorialName.CreateContent,
  TutorialName.CreateATask,
];

/** The walkthroughs of a new user in their order, by how experienced the user is. */
export const ONBOARDING_TUTORIAL_FLOWS: Readonly<Partial<Record<string, readonly string[]>>> = {
  [SurveyAnswerValue.ExperienceLevel_Beginner]: BASICS,
  [SurveyAnswerValue.ExperienceLevel_Builder]: BASICS,
  [SurveyAnswerValue.ExperienceLevel_Leader]: [
    ...BASICS,
    'tutorial_team_care_overview',
    'tutorial_team_care_invite_your_team',
  ],
};

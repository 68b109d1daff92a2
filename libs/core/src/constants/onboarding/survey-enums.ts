/**
 * Names the onboarding survey and its possible answers. All questions share one flat enum, where
 * the part of a member's name before the underscore tells the question; the experience levels also
 * select the tutorial flow.
 */
export enum SurveyType {
  Onboarding = 'onboarding',
}

/** The choices of the onboarding survey, by question. */
export enum SurveyAnswerValue {
  ExperienceLevel_Beginner = 'beginner',
  ExperienceLevel_Builder = 'builder',
  ExperienceLevel_Leader = 'leader',
  WhenDoYouUseMarlo_Mornings = 'mornings',
  WhenDoYouUseMarlo_Afternoons = 'afternoons',
  WhenDoYouUseMarlo_Evenings = 'evenings',
  WhyMarlo_GrowSales = 'grow-sales',
  WhyMarlo_GrowTeam = 'grow-team',
  WhyMarlo_WhatToDo = 'what-to-do',
  WorkLoad_FullTimeJob = 'full-time-job',
  WorkLoad_GrowthMode = 'growth-mode',
  WorkLoad_SideHustle = 'side-hustle',
}

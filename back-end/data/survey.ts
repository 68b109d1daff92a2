/*
 * Expands a short table of questions and answers into the nested survey record, deriving ids and
 * translation keys from position and name.
 */
import type { Fields } from '../collection.ts';

const QUESTIONS: Readonly<Record<string, readonly string[]>> = {
  'experience-level': ['beginner', 'builder', 'leader'],
  why: ['grow-sales', 'grow-team', 'what-to-do'],
  'work-load': ['full-time-job', 'growth-mode', 'side-hustle'],
  when: ['mornings', 'afternoons', 'evenings'],
};

/**
 * Reordering the table changes the ids: the second question has id 2 and order 1, and its answers
 * have 20, 21 and 22. An eleventh answer would run into the next question's range.
 */
export const ONBOARDING_SURVEY: Fields = {
  id: 1,
  survey_type: 'onboarding',
  surveyquestions: Object.entries(QUESTIONS).map(([question, answers], order) => ({
    id: order + 1,
    order,
    title: `onboarding.question.${question}`,
    description: `onboarding.question-help.${question}`,
    answeroptions: answers.map((value, index) => ({
      id: (order + 1) * 10 + index,
      value,
      title: `onboarding.answer.${value}`,
      description: `onboarding.answer-help.${value}`,
      description_answered_alt: `onboarding.answered.${value}`,
    })),
  })),
};

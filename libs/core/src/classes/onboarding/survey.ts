import { SurveyAnswerValue, SurveyType } from '../../constants/onboarding/survey-enums';
import { Values, assignValues, recordsFrom } from '../record';

/** A choice; all its texts are translation keys. */
export class SurveyAnswerOption {
  id!: string | number;
  value!: SurveyAnswerValue;
  title!: string;
  description?: string;
  /** Shown once it is picked. */
  description_answered_alt?: string;

  constructor(values: Values<SurveyAnswerOption> = {}) {
    assignValues(this, values);
  }
}

export class SurveyQuestion {
  id!: string | number;
  order!: number;
  title!: string;
  description?: string;
  answeroptions!: SurveyAnswerOption[];

  constructor(values: Values<SurveyQuestion> = {}) {
    assignValues(this, values);
    this.answeroptions = recordsFrom(SurveyAnswerOption, values.answeroptions ?? []);
  }
}

export class Survey {
  id!: string | number;
  survey_type!: SurveyType;
  surveyquestions!: SurveyQuestion[];

  constructor(values: Values<Survey> = {}) {
    assignValues(this, values);
    this.surveyquestions = recordsFrom(SurveyQuestion, values.surveyquestions ?? []);
  }
}

/** The option that a user has chosen for one question; without an `id` until the back end holds it. */
export class SurveyAnswer {
  id?: string | number;
  survey_response_id?: string | number;
  survey_question_id!: string | number;
  survey_answer_option_id!: string | number | null;

  constructor(values: Values<SurveyAnswer> = {}) {
    assignValues(this, values);
  }
}

/** A user's answers to one survey. */
export class SurveyResponse {
  id!: string | number;
  survey_id!: string | number;
  surveyanswers!: SurveyAnswer[];
  /** Set with the last answer. */
  date_complete?: string | null;

  constructor(values: Values<SurveyResponse> = {}) {
    assignValues(this, values);
    this.surveyanswers = recordsFrom(SurveyAnswer, values.surveyanswers ?? []);
  }
}

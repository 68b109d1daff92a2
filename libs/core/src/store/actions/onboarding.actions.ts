import { Action } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { MLM } from '../../constants/firms/mlm';
import { OnboardingStep } from '../../constants/user-enums';

export enum OnboardingActionTypes {
  PROGRESS = '[Onboarding] Progress',
  CREATE_ACCOUNT = '[Onboarding] Create Account',
  CREATE_ACCOUNT_WITH_DIRECT_INVITE_TOKEN = '[ONBOARDING] CREATE_ACCOUNT_WITH_DIRECT_INVITE_TOKEN',
  CREATE_ACCOUNT_WITH_PARTNER_MLM = '[ONBOARDING] CREATE_ACCOUNT_WITH_PARTNER_MLM',
  CREATE_ACCOUNT_SUCCESS = '[Onboarding] Account Created',
  CREATE_ACCOUNT_ERROR = '[Onboarding] Account Error',
  CREATE_ACCOUNT_COLLISION = '[Onboarding] CREATE ACCOUNT COLLISION',
  RESET_ACCOUNT_ERROR = '[ONBOARDING] RESET ACCOUNT ERROR',
  SELECT_MLM = '[Onboarding] MLM Selected',
  SELECT_OTHER_MLM = '[Onboarding] OTHER MLM Selected',
  ONBOARDING_COMPLETE = '[ONBOARDING] Onboarding Complete',
  /** Also the user slice's: a finished sign-out. */
  ONBOARDING_LOGOUT = 'LOGOUT_SUCCESS',
  SAVE_ONBOARDING_STEP = '[ONBOARDING] SAVE_ONBOARDING_STEP',
  SAVE_ONBOARDING_STEP_SUCCESS = '[ONBOARDING] SAVE_ONBOARDING_STEP_SUCCESS',
  SAVE_ONBOARDING_STEP_ERROR = '[ONBOARDING] SAVE_ONBOARDING_STEP_ERROR',
}

export interface SignupForm {
  email: string;
  password: string;
  firstName: string;
  lastName: string;
}

export class ProgressStep implements Action {
  readonly type = OnboardingActionTypes.PROGRESS;
  constructor(readonly payload: string) {}
}

export class CreateAccount implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT;
  constructor(readonly payload: SignupForm) {}
}

export class CreateAccountWithDirectInviteToken implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT_WITH_DIRECT_INVITE_TOKEN;
  constructor(
    readonly directInviteToken: string,
    readonly password: string,
  ) {}
}

export class CreateAccountWithPartnerMLM implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT_WITH_PARTNER_MLM;
  constructor(
    readonly firstName: string,
    readonly lastName: string,
    readonly email: string,
    readonly password: string,
    /** The firm's id. */
    readonly partnerMLM: string,
  ) {}
}

export class CreateAccountSuccess implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT_SUCCESS;
  constructor(readonly payload: MarloUser) {}
}

export class CreateAccountError implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT_ERROR;
  constructor(readonly error: unknown) {}
}

/** The collision itself travels with the user slice's `SignupAccountCollision`. */
export class CreateAccountCollision implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT_COLLISION;
}

export class ResetAccountError implements Action {
  readonly type = OnboardingActionTypes.RESET_ACCOUNT_ERROR;
}

/** The user's choice of a firm; null takes it back. */
export class SelectMLM implements Action {
  readonly type = OnboardingActionTypes.SELECT_MLM;
  constructor(readonly payload: MLM | null) {}
}

/** A firm that the app does not know, by the name that the user gave it. */
export class SelectOtherMLM implements Action {
  readonly type = OnboardingActionTypes.SELECT_OTHER_MLM;
  constructor(
    readonly mlm: MLM | null,
    readonly otherCompanyName: string,
  ) {}
}

export class OnboardingComplete implements Action {
  readonly type = OnboardingActionTypes.ONBOARDING_COMPLETE;
}

/** @public Has the type of a sign-out's success, and is never sent itself. */
export class OnboardingLogout implements Action {
  readonly type = OnboardingActionTypes.ONBOARDING_LOGOUT;
}

export class SaveOnboardingStep implements Action {
  readonly type = OnboardingActionTypes.SAVE_ONBOARDING_STEP;
  constructor(
    readonly step: OnboardingStep,
    readonly isComplete: boolean,
  ) {}
}

export class SaveOnboardingStepSuccess implements Action {
  readonly type = OnboardingActionTypes.SAVE_ONBOARDING_STEP_SUCCESS;
  /** `success` tells whether the step is among the saved ones. */
  constructor(readonly success: boolean) {}
}

export class SaveOnboardingStepError implements Action {
  readonly type = OnboardingActionTypes.SAVE_ONBOARDING_STEP_ERROR;
  constructor(readonly error: unknown) {}
}

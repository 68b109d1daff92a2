import { Action } from '@ngrx/store';
import { MarloUser } from '../../classes/marlo-user';

export enum OnboardingActionTypes {
  CREATE_ACCOUNT_SUCCESS = '[Onboarding] Account Created',
  CREATE_ACCOUNT_ERROR = '[Onboarding] Account Error',
  RESET_ACCOUNT_ERROR = '[ONBOARDING] RESET ACCOUNT ERROR',
}

export class CreateAccountSuccess implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT_SUCCESS;
  constructor(readonly payload: MarloUser) {}
}

export class CreateAccountError implements Action {
  readonly type = OnboardingActionTypes.CREATE_ACCOUNT_ERROR;
  constructor(readonly error: unknown) {}
}

export class ResetAccountError implements Action {
  readonly type = OnboardingActionTypes.RESET_ACCOUNT_ERROR;
}

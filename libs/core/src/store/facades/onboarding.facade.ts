import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { ExternalAuthPayload } from '../../classes/user/auth-config';
import { MarloUser } from '../../classes/user/marlo-user';
import { SurveyAnswer, SurveyResponse } from '../../classes/onboarding/survey';
import { AuthenticationMethod, AuthenticationProvider } from '../../constants/authentication';
import { MLM } from '../../constants/firms/mlm';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { OnboardingStep } from '../../constants/user-enums';
import { Outcome } from '../../utils/outcome';
import * as actions from '../actions/onboarding.actions';
import * as partnerActions from '../actions/partner.actions';
import {
  SaveSurveyAnswer,
  SaveSurveyAnswerSuccess,
  StartSurvey,
  StartSurveySuccess,
  UpdateSurvey,
  UpdateSurveySuccess,
} from '../actions/survey-response.actions';
import * as userActions from '../actions/user.actions';
import { OnboardingState } from '../reducers/onboarding.reducer';
import { getOnboardingDone, getOnboardingState, getSelectedMLM } from '../selectors/onboarding.selectors';
import {
  getConnectOAuthFlowConfig,
  getPartnerSyncError,
  getPartnerSyncLoading,
  getPartnerSyncSuccess,
} from '../selectors/partner.selectors';
import { getOnboardingSurveyResponse } from '../selectors/survey-responses.selectors';
import { getOnboardingSurvey } from '../selectors/surveys.selectors';
import { getAccountCollision, getIsAuthenticated, getLoginErrorMessage } from '../selectors/user.selectors';
import { Writes } from '../changes/writes';

/** The door of the signed-out screens. */
@Injectable({ providedIn: 'root' })
export class OnboardingFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  readonly connectOAuthFlowConfig$ = this.store.select(getConnectOAuthFlowConfig);
  readonly partnerSyncLoading$ = this.store.select(getPartnerSyncLoading);
  readonly partnerSyncError$ = this.store.select(getPartnerSyncError);
  readonly partnerSyncSuccess$ = this.store.select(getPartnerSyncSuccess);
  readonly selectedMLM$ = this.store.select(getSelectedMLM);
  readonly onboardingDone$ = this.store.select(getOnboardingDone);
  readonly loginErrorMessage$ = this.store.select(getLoginErrorMessage);
  readonly accountCollision$ = this.store.select(getAccountCollision);
  readonly isAuthenticated$ = this.store.select(getIsAuthenticated);
  readonly onboardingSurvey$ = this.store.select(getOnboardingSurvey);
  readonly onboardingSurveyResponse$ = this.store.select(getOnboardingSurveyResponse);

  selectOnboarding(): Observable<OnboardingState> {
    return this.store.select(getOnboardingState);
  }

  // Signing in

  loginUser(email: string, password: string): void {
    this.store.dispatch(new userActions.Login({ email, password }));
  }

  loginPartnerUser(email: string, password: string): void {
    this.store.dispatch(new userActions.LoginPartner({ email, password }));
  }

  loginExternalAuthProvider(
    payload: ExternalAuthPayload,
    provider: AuthenticationProvider,
    method: AuthenticationMethod,
  ): void {
    this.store.dispatch(new userActions.LoginExternalAuthProvider(payload, provider, method));
  }

  loginJwt(jwt: string): void {
    this.store.dispatch(new userActions.LoginJwt(jwt));
  }

  loginSuccess(marloUser: MarloUser): void {
    this.store.dispatch(new userActions.LoginSuccess(marloUser));
  }

  accountReset(email: string, password: string): void {
    this.store.dispatch(new userActions.AccountReset(email, password));
  }

  resetAccountCollision(): void {
    this.store.dispatch(new userActions.ResetAccountCollision());
  }

  resetLoginError(): void {
    this.store.dispatch(new userActions.ResetLoginError());
  }

  // Signing up

  signup(form: actions.SignupForm): void {
    this.store.dispatch(new actions.CreateAccount(form));
  }

  createAccountWithPartnerMLM(
    firstName: string,
    lastName: string,
    email: string,
    password: string,
    mlmId: string,
  ): void {
    this.store.dispatch(new actions.CreateAccountWithPartnerMLM(firstName, lastName, email, password, mlmId));
  }

  resetAccountError(): void {
    this.store.dispatch(new actions.ResetAccountError());
  }

  progressStep(step: string): void {
    this.store.dispatch(new actions.ProgressStep(step));
  }

  saveOnboardingStep(step: OnboardingStep, isComplete: boolean): Promise<Outcome<boolean>> {
    return this.writes.send(
      new actions.SaveOnboardingStep(step, isComplete),
      actions.SaveOnboardingStepSuccess,
      'success',
    );
  }

  // Joining a firm and its back office

  selectMLM(mlm: MLM | null): void {
    this.store.dispatch(new actions.SelectMLM(mlm));
  }

  selectOtherMLM(mlm: MLM | null, otherMLMName: string): void {
    this.store.dispatch(new actions.SelectOtherMLM(mlm, otherMLMName));
  }

  startPartnerSync(marloUser: MarloUser): void {
    this.store.dispatch(new partnerActions.PartnerSync(new MarloUser(marloUser)));
  }

  partnerOAuthStart(mlm?: MLM): void {
    this.store.dispatch(new partnerActions.PartnerOAuthStart(mlm));
  }

  partnerOAuthFinalize(): void {
    this.store.dispatch(new partnerActions.PartnerOAuthFinalize());
  }

  partnerOAuthError(error: string): void {
    this.store.dispatch(new partnerActions.PartnerOAuthError(error));
  }

  // The onboarding survey

  startSurvey(survey_type: SurveyType): Promise<Outcome<SurveyResponse>> {
    return this.writes.send(new StartSurvey(survey_type), StartSurveySuccess, 'survey');
  }

  updateOnboardingSurvey(survey: SurveyResponse): Promise<Outcome<SurveyResponse>> {
    return this.writes.send(new UpdateSurvey(survey), UpdateSurveySuccess, 'survey');
  }

  saveOnboardingSurveyAnswer(surveyAnswer: SurveyAnswer): Promise<Outcome<SurveyAnswer>> {
    return this.writes.send(new SaveSurveyAnswer(surveyAnswer), SaveSurveyAnswerSuccess, 'surveyAnswer');
  }
}

/** Standard names of agreements; each is the translation key of its label. */
export enum AgreementNames {
  PrivacyPolicy = 'privacy_policy',
  TermsOfService = 'terms_of_service',
  BetaTesterAgreement = 'beta_tester_agreement',
}

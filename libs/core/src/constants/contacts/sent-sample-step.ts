export enum SentSampleStep {
  SelectSample = 'SELECT_SAMPLE',
  PickSentDate = 'PICK_SENT_DATE',
}

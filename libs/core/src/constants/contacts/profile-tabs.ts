export enum ProfileTabs {
  DETAILS = 'DETAILS',
  ACTIVITY = 'ACTIVITY',
  TAGS = 'TAGS',
}

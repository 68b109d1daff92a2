export enum ProspectsTabs {
  TODAY = 'today',
  LATER = 'later',
  RECOMMENDED = 'recommended',
}

/** The tabs of a campaign's screen. */
export enum TabType {
  TODAY = 'today',
  LATER = 'later',
  INCLUDED = 'included',
}

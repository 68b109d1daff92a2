/** The days by which a screen's tabs divide its tasks. */
export enum TabType {
  TODAY = 'today',
  TOMORROW = 'tomorrow',
  LATER = 'later',
}

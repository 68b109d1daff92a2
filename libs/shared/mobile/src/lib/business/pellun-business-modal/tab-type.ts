/**
 * Names the two tabs between which the Pellun dashboard switches.
 */
export enum TabType {
  PROGRESS = 'progress',
  INFO = 'info',
}

/** The looks of the kit's first button. */
export enum ButtonType {
  primary = 'PRIMARY',
  secondary = 'SECONDARY',
  toggle = 'TOGGLE',
  danger = 'DANGER',
  standard = 'STANDARD',
}

/** The looks of the web kit's first button. */
export enum ButtonType {
  sort = 'SORT',
  standard = 'STANDARD',
  primary = 'PRIMARY',
  secondary = 'SECONDARY',
  toggle = 'TOGGLE',
  danger = 'DANGER',
  text = 'TEXT',
}

/**
 * Lists the strings from which the spinner's base builds the modifiers of its CSS class.
 */
export enum SpinnerType {
  Blank = 'blank',
  Percent = 'percent',
  Icon = 'icon',
}

export enum SpinnerSize {
  XXXSmall = 'xxxs',
  XXSmall = 'xxs',
  XSmall = 'xs',
  Small = 'sm',
  Medium = 'md',
  Large = 'lg',
}

export enum SpinnerColor {
  Brand = 'brand',
  White = 'white',
  Text = 'text',
}

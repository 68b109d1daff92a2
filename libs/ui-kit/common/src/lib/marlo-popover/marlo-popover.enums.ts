export enum VerticalPosition {
  Top = 'top',
  Center = 'center',
  Bottom = 'bottom',
}

export enum HorizontalPosition {
  Left = 'start',
  Center = 'center',
  Right = 'end',
}

/** The side of the panel that carries the arrow. */
export enum ArrowPosition {
  None = 'none',
  Left = 'left',
  Right = 'right',
  Top = 'top',
  Bottom = 'bottom',
}

/**
 * Names the choices for the button's look. The component puts these strings into its class names
 * and looks up default sizes, glyphs and spinners by type and size.
 */
export enum ButtonType {
  Primary = 'primary',
  Standard = 'standard',
  /** The standard look with its colours inverted. */
  Inverted = 'inverted',
  Brand = 'brand',
  Danger = 'danger',
  None = 'none',
}

export enum ButtonSize {
  ExtraLarge = 'xl',
  Large = 'lg',
  Medium = 'md',
  Small = 'sm',
  ExtraSmall = 'xs',
}

export enum ButtonTextAlign {
  Left = 'left',
  Center = 'center',
  Right = 'right',
}

export enum ButtonFontWeight {
  Bold = 'bold',
  Normal = 'normal',
  Light = 'light',
}

export enum ButtonIconPosition {
  Left = 'left',
  Right = 'right',
}

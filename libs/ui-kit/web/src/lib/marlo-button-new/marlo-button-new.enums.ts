/**
 * Holds the string values that the new button's inputs take; the component puts them into its
 * classes, bare or behind a prefix such as `text-`.
 */
export enum ButtonType {
  Primary = 'primary',
  Standard = 'standard',
  Secondary = 'secondary',
  Utility = 'utility',
  Brand = 'brand',
  BrandLight = 'brand-light',
  Danger = 'danger',
}

export enum ButtonSize {
  Large = 'lg',
  Medium = 'md',
  Small = 'sm',
  ExtraSmall = 'xs',
}

export enum ButtonTextAlign {
  Left = 'left',
  Center = 'center',
}

export enum ButtonFontWeight {
  Bold = 'bold',
  Normal = 'normal',
}

export enum ButtonIconPosition {
  Left = 'left',
  Right = 'right',
}

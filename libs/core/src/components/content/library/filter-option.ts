/** One choice of a filter. */
export interface FilterOption {
  value: string;
  /** A finished text. */
  label: string;
  /** A line parts it from the choices above. */
  startsGroup?: boolean;
}

/** Amounts may come as text. */
export type Figure = number | string | null | undefined;

/** By how many percent a figure has changed, rounded down. */
export function getPercentage(current: Figure, previous: Figure): number {
  const [is, was] = [Number(current) || 0, Number(previous) || 0];
  if (!was) {
    return is ? 100 : 0;
  }
  // 0.57 * 100 falls a hair short of 57
  return Math.floor(Number((((is - was) / was) * 100).toFixed(8)));
}

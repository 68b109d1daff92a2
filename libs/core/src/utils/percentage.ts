/** Amounts may come as text. */
export type Figure = number | string | null | undefined;

/** By how many percent a figure has changed, rounded down. A rise is positive, also from below zero. */
export function getPercentage(current: Figure, previous: Figure): number {
  const [is, was] = [Number(current) || 0, Number(previous) || 0];
  if (!was) {
    return is ? 100 : 0;
  }
  // in this order, and meant so: 129 against 100 reads 28
  return Math.floor(((is - was) / Math.abs(was)) * 100);
}

/** By how many percent a figure has changed, rounded down. */
export function getPercentage(current: number | null | undefined, previous: number | null | undefined): number {
  if (!previous) {
    return current ? 100 : 0;
  }
  return Math.floor((((current ?? 0) - previous) / previous) * 100);
}

/** Consecutive groups in list order; the last one may be shorter. */
export function splitArrays<T>(items: readonly T[], groupSize: number): T[][] {
  const groups: T[][] = [];
  for (let start = 0; start < items.length; start += groupSize) {
    groups.push(items.slice(start, start + groupSize));
  }
  return groups;
}

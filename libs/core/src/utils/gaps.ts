/** A copy of the list without its gaps, which nobody who reads it expects. Among figures they stay: the place counts. */
export function withoutGaps<T>(list: readonly T[]): T[] {
  const hasFigures = typeof list.find(item => item !== null) === 'number';
  return hasFigures ? list.slice() : list.filter(item => item !== null);
}

/** Lays an edit over the newest list: what was added or taken off elsewhere meanwhile stays so. */
export function mergeLists<T>(before: readonly T[], edited: readonly T[], newest: readonly T[]): T[] {
  const addedElsewhere = newest.filter(item => !before.includes(item));
  const kept = edited.filter(item => newest.includes(item) || !before.includes(item));
  return [...new Set([...kept, ...addedElsewhere])];
}

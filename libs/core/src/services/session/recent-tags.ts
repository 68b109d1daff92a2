/** The recent tags with those just used at their end, each once. */
export function withLatestTags(recent: readonly string[], latest: readonly string[]): string[] {
  return [...recent.filter(tag => !latest.includes(tag)), ...latest];
}

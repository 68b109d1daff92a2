/** The selection with the id taken out if it was in, or else added at the end. */
export function toggleId(ids: readonly string[] | undefined, id: string): string[] {
  const others = (ids ?? []).filter(selected => selected !== id);
  return others.length === (ids ?? []).length ? [...others, id] : others;
}

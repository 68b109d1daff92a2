/** A copy in the order of the names, compared as plain text. */
export function sortedByName<T>(items: readonly T[], nameOf: (item: T) => string): T[] {
  return items
    .map(item => ({ item, name: nameOf(item) }))
    .sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name))
    .map(({ item }) => item);
}

type Text = string | null | undefined;

/**
 * The items of which at least one text contains the term, in any case; all of them without a term.
 * A phone's keyboard adds a blank to the word that it completes.
 */
export function filterByText<T>(items: readonly T[] | null | undefined, term: Text, textsOf: (item: T) => Text[]): T[] {
  const wanted = (term ?? '').trim().toLowerCase();
  return (items ?? []).filter(item => !wanted || textsOf(item).some(text => text?.toLowerCase().includes(wanted)));
}

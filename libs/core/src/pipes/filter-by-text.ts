type Text = string | null | undefined;

/** The items of which at least one text contains the term, in any case; all of them without a term. */
export function filterByText<T>(items: readonly T[] | null | undefined, term: Text, textsOf: (item: T) => Text[]): T[] {
  const wanted = (term ?? '').toLowerCase();
  return (items ?? []).filter(item => !wanted || textsOf(item).some(text => text?.toLowerCase().includes(wanted)));
}

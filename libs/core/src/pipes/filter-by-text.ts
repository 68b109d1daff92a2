import { searchText } from '../utils/texts';

type Text = string | null | undefined;

/** The items of which at least one text contains the term, as searches compare them; all of them without a term. */
export function filterByText<T>(items: readonly T[] | null | undefined, term: Text, textsOf: (item: T) => Text[]): T[] {
  const wanted = searchText(term);
  return (items ?? []).filter(item => !wanted || textsOf(item).some(text => searchText(text).includes(wanted)));
}

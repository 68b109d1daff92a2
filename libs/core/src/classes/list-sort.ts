/** A way to sort a list, as a screen offers it. */
export interface ListSort {
  /** The translated text that the user picks. */
  label: string;
  /** The field to sort by. */
  name: string;
  order: 'asc' | 'desc';
  type?: 'date' | 'number';
}

/** A sort on offer: it has no direction until the user has chosen one. */
export type SortOption = Omit<ListSort, 'order'> & Partial<Pick<ListSort, 'order'>>;

/** What a tap on an option chooses: the opposite of the order that it carries. */
export function tappedSort(option: SortOption): ListSort {
  return { ...option, order: option.order === 'desc' ? 'asc' : 'desc' };
}

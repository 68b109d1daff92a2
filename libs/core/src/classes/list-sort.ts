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

/** What a tap on an option chooses. The active one turns round, whenever it was chosen. */
export function tappedSort(option: SortOption, active: SortOption | undefined): ListSort {
  const { order } = option.name === active?.name ? active : option;
  return { ...option, order: order === 'desc' ? 'asc' : 'desc' };
}

/** While the grid bears it, its style gives every cell the width of its content. */
const MEASURING = 'measuring';

/**
 * The width of each column's widest cell, by the column's id. All are measured where they stand, in one layout:
 * the grid's own way copies every cell and lays the page out once a column.
 */
export function contentWidths(grid: HTMLElement, skipHeader: boolean): Map<string, number> {
  const widths = new Map<string, number>();
  grid.classList.add(MEASURING);
  for (const cell of grid.querySelectorAll<HTMLElement>(skipHeader ? '.ag-cell' : '.ag-cell, .ag-header-cell')) {
    const id = cell.getAttribute('col-id') ?? '';
    widths.set(id, Math.max(widths.get(id) ?? 0, cell.offsetWidth));
  }
  grid.classList.remove(MEASURING);
  return widths;
}

import type { GridApi } from 'ag-grid-community';
import { remToPx } from '../../../utils/display-settings';

export const NameRendererColumnFields = ['first_name', 'contacts__first_name', 'name'];

const SIDE_SCROLL_THRESHOLD = 80;
const PINNED_NAME_WIDTH = 65;
const NAME_WIDTH = 220;
/** It keeps its width when it is pinned, and the others need room beside it. */
const MAX_OTHER_WIDTH = 160;

/** A column's most pixels. Large texts get more, as far as a share of the screen goes. */
export function mostWidth(width: number, share: number): number {
  return Math.max(width, Math.min(remToPx(width / 16), innerWidth * share));
}

/** Keeps the first column in sight while the user has scrolled sideways; a column of names gets narrow for that. */
export class FirstColumn {
  private readonly isName: boolean;
  readonly maxWidth: number;

  constructor(readonly field: string) {
    this.isName = NameRendererColumnFields.includes(field);
    // the next one must show beside it
    this.maxWidth = this.isName ? mostWidth(NAME_WIDTH, 0.75) : mostWidth(MAX_OTHER_WIDTH, 0.5);
  }

  followScroll(api: GridApi, left: number): void {
    const isAside = left > SIDE_SCROLL_THRESHOLD;
    if (isAside && !api.isPinning() && this.staysAside(api)) {
      this.pin(api, 'left', PINNED_NAME_WIDTH);
    } else if (!isAside && api.getColumn(this.field)?.isPinned()) {
      this.pin(api, null, this.maxWidth);
    }
  }

  /** A grid that would hardly scroll with narrow names would jump back, and its last column could not be read. */
  private staysAside(api: GridApi): boolean {
    if (!this.isName) {
      return true;
    }
    const others = api.getAllDisplayedColumns().filter(column => column.getColId() !== this.field);
    const width = others.reduce((sum, column) => sum + column.getActualWidth(), PINNED_NAME_WIDTH);
    const { left, right } = api.getHorizontalPixelRange();
    return width - (right - left) > SIDE_SCROLL_THRESHOLD;
  }

  private pin(api: GridApi, pinned: 'left' | null, nameWidth: number): void {
    api.applyColumnState({ state: [{ colId: this.field, pinned, ...(this.isName && { width: nameWidth }) }] });
  }
}

/*
 * Finds what can be tapped in the page right now, with a label and a point for each, in a single
 * query that runs inside the browser.
 */
import type { Page } from 'playwright-core';

/** Something that a finger can reach right now. */
export interface Control {
  /** The screen that holds it, and its words. */
  name: string;
  /**
   * The centre in viewport pixels, as the mouse takes it.
   */
  x: number;
  y: number;
  takesText: boolean;
}

export function findControls(page: Page): Promise<Control[]> {
  return page.evaluate(() => {
    const kinds =
      'button, a[href], input, textarea, select, label, summary, ion-select, [role=button], [role=tab], [role=option]';
    return [...document.querySelectorAll<HTMLElement>(kinds)].flatMap(element => {
      const { left, top, width, height } = element.getBoundingClientRect();
      const [x, y] = [left + width / 2, top + height / 2];
      // Covered controls drop out, and so do those off screen: there `elementFromPoint` gives
      // null, and `contains(null)` is false.
      if (!width || element.matches(':disabled') || !element.contains(document.elementFromPoint(x, y))) {
        return [];
      }
      const screen = element.closest('.ion-page')?.localName ?? 'page';
      // With `||`, an empty label falls through to the next source.
      const words =
        element.ariaLabel || element.textContent.trim() || element.getAttribute('placeholder') || element.localName;
      const takesText = element.matches(
        'textarea, input:not([type=checkbox], [type=radio], [type=range], [type=file])',
      );
      return [{ name: `${screen}: ${words.slice(0, 30)}`, x, y, takesText }];
    });
  });
}

/** For each modal, what may get the focus once it has closed, the best first. */
const waysBack = new WeakMap<object, readonly HTMLElement[]>();

/**
 * What opens a modal; and what stands next to it, as it may have gone when the modal closes: a completed task's row, say.
 * To be asked before the modal takes the focus.
 */
export function findWayBack(): readonly HTMLElement[] {
  const opener = document.activeElement as HTMLElement | null;
  const frame = opener?.closest('ion-modal') ?? opener?.closest('.ion-page');
  if (!opener || !frame) {
    return [];
  }
  const buttons = [...frame.querySelectorAll<HTMLElement>('button, a[href]')];
  const next = buttons.findIndex(button => opener.compareDocumentPosition(button) & Node.DOCUMENT_POSITION_FOLLOWING);
  const split = next < 0 ? buttons.length : next;
  // a modal that makes way for the next one leaves it its own way back, too
  return [opener, ...buttons.slice(split), ...buttons.slice(0, split).toReversed(), ...(waysBack.get(frame) ?? [])];
}

export function keepWayBack(modal: object, way: readonly HTMLElement[]): void {
  waysBack.set(modal, way);
}

/**
 * Ionic gives the focus back to the opener. Where that has gone, this leads to the next place on the page, or in the
 * modal that is on top by now; the user would start from the beginning again.
 */
export function goWayBack(closed: object, top: object | null): void {
  waysBack.get(closed)?.find(place => {
    if (document.activeElement === document.body && place.isConnected && place.closest('ion-modal') === top) {
      place.focus();
    }
    return document.activeElement !== document.body;
  });
}

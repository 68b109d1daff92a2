/*
 * Checks how far the popover stands off for each side of its arrow, where the arrow sits along
 * that side, and when closing is announced. The first test reads computed values without
 * rendering; the second opens real panels.
 */
import { TestBed } from '@angular/core/testing';
import { ArrowPosition, HorizontalPosition, VerticalPosition } from '@marlo/ui-kit/marlo-popover/marlo-popover.enums';
import { MarloPopoverComponent } from './marlo-popover.component';

describe('MarloPopoverComponent', () => {
  // The panel moves 12 px away from the side that has the arrow: an arrow on top pushes it down,
  // one on the right pushes it left. Along that side, a top or bottom arrow follows the horizontal
  // origin, here left and so start; a left or right one follows the vertical, here center.
  it.each([
    [ArrowPosition.None, [0, 0], 'none'],
    [ArrowPosition.Top, [0, 12], 'start'],
    [ArrowPosition.Bottom, [0, -12], 'start'],
    [ArrowPosition.Left, [12, 0], 'center'],
    [ArrowPosition.Right, [-12, 0], 'center'],
  ])('with its arrow at %s stands off by %o px', (arrowPosition, offsets, anchor) => {
    const { componentRef, componentInstance: popover } = TestBed.createComponent(MarloPopoverComponent);
    componentRef.setInput('arrowPosition', arrowPosition);
    componentRef.setInput('transformOrigin', {
      vertical: VerticalPosition.Center,
      horizontal: HorizontalPosition.Left,
    });
    const { offsetX, offsetY } = popover.preferredPosition();
    expect([offsetX, offsetY]).toEqual(offsets);
    expect(popover.arrowAnchor()).toBe(anchor);
  });

  it('tells once that a tap beside it closed it, and nothing when the screen closes it', async () => {
    const fixture = TestBed.createComponent(MarloPopoverComponent);
    fixture.autoDetectChanges();
    const closed = vi.fn();
    fixture.componentInstance.hasClosed.subscribe(closed);
    const panelsWhen = async (open: boolean) => {
      fixture.componentRef.setInput('open', open);
      await fixture.whenStable();
      // Overlays are attached to the document outside the component's element, so the search
      // covers the whole page.
      return document.querySelectorAll('.component__popover').length;
    };
    expect(await panelsWhen(true)).toBe(1);
    expect(await panelsWhen(false)).toBe(0);
    expect(closed).not.toHaveBeenCalled();

    await panelsWhen(true);
    // The open input is still true here, as no host sets it back; the panel has to go all the
    // same.
    document.querySelector<HTMLElement>('.popover-backdrop')!.click();
    await fixture.whenStable();
    expect(document.querySelector('.component__popover')).toBeNull();
    expect(closed).toHaveBeenCalledOnce();
  });
});

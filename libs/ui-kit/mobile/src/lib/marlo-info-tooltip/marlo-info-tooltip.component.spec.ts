/*
 * Opens tooltips at faked positions on a faked 390 by 800 screen, to check where the box and its
 * arrow go and that only the latest tooltip stays open.
 */
import { TestBed } from '@angular/core/testing';
import { MarloInfoTooltipComponent } from './marlo-info-tooltip.component';

describe('MarloInfoTooltipComponent', () => {
  beforeEach(() => {
    vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(390);
    vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(800);
  });

  // The position is faked on the component's own tag, which is what gets measured, and before the
  // click, which does the measuring.
  async function openAt(left: number, top: number) {
    const fixture = TestBed.createComponent(MarloInfoTooltipComponent);
    fixture.autoDetectChanges();
    await fixture.whenStable();
    const element = fixture.nativeElement as HTMLElement;
    vi.spyOn(element, 'getBoundingClientRect').mockReturnValue({ left, top } as DOMRect);
    element.querySelector<HTMLElement>('.component__icon')!.click();
    await fixture.whenStable();
    return { fixture, tooltip: fixture.componentInstance, element };
  }

  // 300 is past a third of 390, so the box shifts by 150 and the arrow sits at 150 + 16 / 2 = 158;
  // 608 lies below the middle, 400, hence top. 100 is short of 130, so nothing shifts.
  it.each([
    [300, 600, [-150, 158, 'top']],
    [100, 100, [0, 8, 'bottom']],
  ])('at %i, %i opens where there is room', async (left, top, place) => {
    const { tooltip } = await openAt(left, top);
    expect([tooltip.tooltipXPos(), tooltip.tooltipArrowXPos(), tooltip.tooltipPos()]).toEqual(place);
  });

  it('closes when another one opens', async () => {
    const first = await openAt(0, 0);
    const second = await openAt(0, 50);
    await first.fixture.whenStable();
    expect([first, second].map(({ element }) => !!element.querySelector('.visible'))).toEqual([false, true]);
  });
});

/*
 * Checks the placement arithmetic with plain numbers and no page: first a box at a point of a
 * frame, then points that cannot be used, then a box beside its host. Comparisons are partial, so
 * values such as transform are not covered.
 */
import { calculateTooltipProperties, positionTooltipRelationally, toPixels } from './tooltip-placement';

const FRAME = { width: 400, height: 800 };
const BOX = { width: 300, height: 100 };

/**
 * Converts both coordinates with the same unit before placing, as the tooltip component does with
 * its inputs.
 */
function place(alignment: string, x: number | undefined, y: number | undefined, units = 'px') {
  const point = [toPixels(x, units, FRAME.width), toPixels(y, units, FRAME.height)] as const;
  return calculateTooltipProperties(alignment, ...point, BOX, FRAME);
}

describe("the tour's bubble", () => {
  // In the first row y = 600 is below the middle, 400, so the box goes above: 600 - 100 - 20 =
  // 480. At half the width the arrow sits at 150 of 300, so left is 200 - 150 = 50 and the arrow
  // starts at 150 - 9 = 141. The third row lies exactly on the middle, which counts as the upper
  // half.
  it.each([
    ['auto-v', 200, 600, 'px', { left: '50px', top: '480px' }, { left: '141px', top: '100%' }],
    ['auto-v', 50, 25, '%', { left: '50px', top: '220px' }, { left: '141px', bottom: '100%' }],
    ['', 200, 400, 'px', { left: '50px', top: '420px' }, { bottom: '100%' }],
    ['auto-h', 300, 400, 'px', { left: '-20px', top: '350px' }, { top: '41px', left: '100%' }],
    ['auto-h', 100, 400, 'px', { left: '120px', top: '350px' }, { top: '41px', right: '100%' }],
    ['top', 100, 600, 'px', { left: '16px', top: '480px' }, { left: '75px' }],
  ])('stands "%s" at %d, %d %s', (alignment, x, y, units, box, arrow) => {
    expect(place(alignment, x, y, units)).toMatchObject({ box, arrow });
  });

  // Points on the edge count as outside, so 0, 400 of 400 and 100% all become NaN. One such
  // coordinate is enough to override the "left" asked for.
  it.each([
    [0, 50, 'px'],
    [400, 50, 'px'],
    [50, 100, '%'],
    [undefined, undefined, 'px'],
  ])('is centred, without an arrow, for the point %s, %s %s', (x, y, units) => {
    expect(place('left', x, y, units)).toMatchObject({ box: { left: '50%', top: '50%' }, arrow: { display: 'none' } });
  });

  // With a height of 100 and a gap of 20, "top" gives -120 and "none" half of that.
  it.each([
    ['top', { top: '-120px', left: '50%' }],
    ['none', { top: '-60px', left: '50%' }],
    ['left', { top: '-20px', left: '-320px' }],
  ] as const)('stands "%s" of its host', (position, box) => {
    expect(positionTooltipRelationally(position, BOX).box).toMatchObject(box);
  });
});

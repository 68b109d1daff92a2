/*
 * Checks the scale, the spots and the SVG paths of a graph against numbers worked out by hand. Two
 * helpers build a series from bare values and lay it out on a small plot.
 */
import {
  GraphSeries,
  GraphSpot,
  calcGraph,
  calcMaxAxis,
  createCurve,
  createHighlightLine,
  createLine,
} from './graph-geometry';

const series = (...values: (number | null)[]): GraphSeries => ({
  name: 'Sales',
  series: values.map((value, index) => ({ name: `M${index + 1}`, value })),
});
/**
 * Takes the unit of the scale from the data, as the graph itself does.
 */
const layoutOf = (data: GraphSeries[], width = 300, height = 150) =>
  calcGraph(data, calcMaxAxis(data).n, width, height);

describe('the geometry of a graph', () => {
  // 580 has three digits, so the scale counts in hundreds and ends at 600, in three steps of 200.
  // 99.5 is first rounded up to 100, which makes its unit 100 and not 10.
  it.each([
    [580, [600, 400, 200, 0]],
    [5, [5, 3, 2, 0]],
    [100, [100, 67, 33, 0]],
    [99.5, [100, 67, 33, 0]],
    [1234.5, [2000, 1333, 667, 0]],
    [0, [0, 0, 0, 0]],
  ])('for %d at most has the scale %o', (highest, scale) => {
    expect(layoutOf([series(0, highest)]).y.map(([, value]) => value)).toEqual(scale);
  });

  // The null gets no spot, yet 580 keeps index 3 and x 300; its height is 580 / 600 * 150 = 145.
  it('keeps the months of the values after a gap', () => {
    const { x, parsedData } = layoutOf([series(5, 0, null, 580)]);
    expect(x.map(([position]) => position)).toEqual([0, 100, 200, 300]);
    expect(parsedData).toEqual([
      [
        { x: 0, height: 1.25, index: 0 },
        { x: 100, height: 0, index: 1 },
        { x: 300, height: 145, index: 3 },
      ],
    ]);
  });

  // With only zeros the top of the scale is 0, and the heights must be 0 rather than the NaN of 0
  // / 0.
  it.each([
    ['a single month', series(7), [[150, 150]]],
    [
      'nothing but zeros',
      series(0, null, 0),
      [
        [0, 0],
        [300, 0],
      ],
    ],
  ])('draws %s', (_, data, spots) => {
    expect(layoutOf([data]).parsedData[0].map(({ x, height }) => [x, height])).toEqual(spots);
  });

  it('draws straight and smooth lines, and the area under them', () => {
    const spots = [0, 50, 20].map((height, index): GraphSpot => ({ x: index * 100, height, index }));
    expect(createLine(spots)).toBe('M 0 -0 L 100 -50 L 200 -20');
    expect(createCurve(spots)).toBe('M 0,0 C 20,-10 60,-46 100,-50 C 140,-54 180,-26 200,-20');
    expect(createHighlightLine(spots.slice(1))).toBe('M 100 -50 L 200 -20 V 0 H 100 Z');
  });

  // In SVG, y grows downwards, so below the baseline means above 0. Unclamped, the control point
  // after the middle spot would lie at 90 * 0.2 = 18.
  it('never dips below the baseline', () => {
    const spots = [90, 0, 0].map((height, index): GraphSpot => ({ x: index * 100, height, index }));
    const heights = [...createCurve(spots).matchAll(/,(-?[\d.]+)/g)].map(([, y]) => +y);
    expect(Math.max(...heights)).toBeLessThanOrEqual(0);
  });
});

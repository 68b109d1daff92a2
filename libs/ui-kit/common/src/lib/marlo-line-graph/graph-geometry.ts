export interface GraphPoint {
  name: string | number;
  /** Null where there is none. */
  value: number | null;
}

export interface GraphSeries {
  name: string;
  series: readonly GraphPoint[];
}

/** Where a value stands: from the left, and above the baseline. */
export interface GraphSpot {
  x: number;
  height: number;
  /** The place of its point in the series, and so of its category. */
  index: number;
}

export interface GraphLayout {
  xOffset: number;
  yOffset: number;
  maxY: number;
  /** Position and label of each category. */
  x: [number, string | number][];
  /** Position and value of each line of the grid, from the top down. */
  y: [number, number][];
  /** The spots of each series; a missing value has none, and one below 0 rests on the baseline. */
  parsedData: GraphSpot[][];
}

const SMOOTHING = 0.2;

const valuesOf = (data: readonly GraphSeries[]) => data.flatMap(({ series }) => series.map(({ value }) => value ?? 0));

/** The highest value as a whole number, and the power of ten that the scale counts in. */
export function calcMaxAxis(data: readonly GraphSeries[]): { maxValue: number; n: number } {
  const maxValue = Math.ceil(Math.max(0, ...valuesOf(data)));
  return { maxValue, n: 10 ** (String(maxValue).length - 1) };
}

export function calcGraph(
  data: readonly GraphSeries[],
  n: number,
  width: number,
  height: number,
  rows = 3,
): GraphLayout {
  const longest = Math.max(...data.map(({ series }) => series.length));
  const maxY = n * Math.ceil(Math.max(0, ...valuesOf(data)) / n);
  const xOffset = longest > 1 ? width / (longest - 1) : 0;
  const yOffset = height / rows;
  // a single category stands in the middle
  const xOf = (index: number) => (longest > 1 ? index * xOffset : width / 2);

  return {
    xOffset,
    yOffset,
    maxY,
    x: Array.from({ length: longest }, (_, index) => [xOf(index), data[0].series[index]?.name ?? '']),
    y: Array.from({ length: rows + 1 }, (_, row) => [row * yOffset, Math.round((maxY / rows) * (rows - row))]),
    parsedData: data.map(({ series }) =>
      series.flatMap(({ value }, index) =>
        value === null ? [] : [{ x: xOf(index), height: maxY && (Math.max(0, value) / maxY) * height, index }],
      ),
    ),
  };
}

/** Straight from spot to spot. */
export function createLine(spots: readonly GraphSpot[]): string {
  return spots.map(({ x, height }, index) => `${index ? 'L' : 'M'} ${x} -${height}`).join(' ');
}

/** Smoothly from spot to spot, and never below the baseline. */
export function createCurve(spots: readonly GraphSpot[]): string {
  const points = spots.map(({ x, height }) => ({ x, y: -height }));
  const controlPoint = (index: number, direction: 1 | -1) => {
    const point = points[index];
    const previous = points[index - 1] ?? point;
    const next = points[index + 1] ?? point;
    const reach = SMOOTHING * direction;
    return `${point.x + (next.x - previous.x) * reach},${Math.min(0, point.y + (next.y - previous.y) * reach)}`;
  };
  return points
    .map(({ x, y }, index) =>
      index ? `C ${controlPoint(index - 1, 1)} ${controlPoint(index, -1)} ${x},${y}` : `M ${x},${y}`,
    )
    .join(' ');
}

/** The area between the straight line and the baseline. */
export function createHighlightLine(spots: readonly GraphSpot[]): string {
  return closeArea(createLine(spots), spots);
}

/** The area between the smooth line and the baseline. */
export function createCurveHighlight(spots: readonly GraphSpot[]): string {
  return closeArea(createCurve(spots), spots);
}

function closeArea(line: string, spots: readonly GraphSpot[]): string {
  return spots.length ? `${line} V 0 H ${spots[0].x} Z` : '';
}

import { PerformanceSeries } from '../../services/team/performance-series';

const WEEK_WIDTH = 50;

/**
 * The path of the newest four weeks in a box of 150 × 100, whose top is the best of all eight weeks.
 * It is empty where there is nothing to draw.
 */
export function miniGraphLine(months: PerformanceSeries | undefined): string {
  const [before = [], now = []] = (months ?? []).map(({ series }) =>
    series.map(({ value }) => Math.floor(Number(value) * 100) / 100),
  );
  const bottom = Math.min(0, ...now);
  const range = Math.max(...before, ...now) - bottom;
  if (!(range > 0)) {
    return '';
  }
  const heightOf = (value: number) => (((value - bottom) / range) * 100).toFixed(2);
  return now.map((value, week) => `${week ? 'L' : 'M'}${week * WEEK_WIDTH} ${heightOf(value)}`).join(' ');
}

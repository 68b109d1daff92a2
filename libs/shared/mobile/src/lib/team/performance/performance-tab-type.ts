/**
 * Names the two tabs between which the performance view switches.
 */
export enum PerformanceTabType {
  Graph = 'graph',
  Stats = 'stats',
}

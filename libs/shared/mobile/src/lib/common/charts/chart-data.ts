export interface ChartEntry {
  name: string;
  /** Amounts may come as text; an entry without a value leaves a gap. */
  value?: number | string | null;
}

export interface ChartGroup<Entry extends ChartEntry = ChartEntry> {
  name: string;
  series: readonly Entry[];
}

/** A colour as CSS writes it, or a token of the theme as `var(--success)`. */
export interface ChartColor {
  name: string;
  value: string;
}

/** The colours of a chart that is given none. */
export const DEFAULT_SCHEME = ['var(--link)', 'var(--brand-tertiary)', 'var(--area-contacts)', 'var(--area-team-care)'];

export function valueOf(entry: ChartEntry | undefined): number | null {
  const value = Number(entry?.value === '' ? NaN : (entry?.value ?? NaN));
  return Number.isFinite(value) ? value : null;
}

/** The names of the groups' entries, in the order in which they first appear. */
export function namesIn(groups: readonly ChartGroup[]): string[] {
  return [...new Set(groups.flatMap(({ series }) => series.map(({ name }) => name)))];
}

/** Hands out the scheme's colours in order, and from its start again when they run out. */
export function inColors(names: readonly string[], scheme: readonly string[]): ChartColor[] {
  return names.map((name, index) => ({ name, value: scheme[index % scheme.length] }));
}

import { ContentType } from '../../constants/content-types';
import { ContentID, contentKey, idIn } from './content-link';
import { Values, assignValues } from '../record';

type Counts = Readonly<Record<string, number>>;

/** How often one item was shared, and its links opened, in all and by channel. */
export class ContentMetrics {
  content_id!: ContentID;
  /** Totals that come without a kind count for every item of their number. */
  content_type?: ContentType;
  total_shares!: number;
  total_clicks!: number;
  shares_by_platform?: Counts;
  clicks_by_platform?: Counts;

  constructor(values: Values<ContentMetrics> = {}) {
    this.total_shares = 0;
    this.total_clicks = 0;
    assignValues(this, values);
  }

  get key(): string {
    return this.content_type ? contentKey(this.content_type, this.content_id) : String(this.content_id);
  }

  getShareCount(platform: string): number {
    return this.shares_by_platform?.[platform] ?? 0;
  }

  getClickCount(platform: string): number {
    return this.clicks_by_platform?.[platform] ?? 0;
  }
}

/** Share totals by their `key`. */
export type TotalsByKey = Readonly<Record<string, ContentMetrics | undefined>>;

/** Of one record. */
export function totalsUnder(totals: TotalsByKey, key: string): ContentMetrics | undefined {
  return totals[key] ?? totals[idIn(key)];
}

/** Of an item with all its records. */
export function totalsOf(totals: TotalsByKey, keys: readonly string[]): ContentMetrics | undefined {
  const found = new Set(keys.flatMap(key => totalsUnder(totals, key) ?? []));
  return found.size > 1 ? [...found].reduce(sumOf) : [...found][0];
}

function sumOf(a: ContentMetrics, b: ContentMetrics): ContentMetrics {
  return new ContentMetrics({
    ...a,
    total_shares: a.total_shares + b.total_shares,
    total_clicks: a.total_clicks + b.total_clicks,
    shares_by_platform: sumByPlatform(a.shares_by_platform, b.shares_by_platform),
    clicks_by_platform: sumByPlatform(a.clicks_by_platform, b.clicks_by_platform),
  });
}

function sumByPlatform(a: Counts = {}, b: Counts = {}): Counts {
  return Object.fromEntries(Object.keys({ ...a, ...b }).map(key => [key, (a[key] ?? 0) + (b[key] ?? 0)]));
}

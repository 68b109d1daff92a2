import { ContentType } from '../../constants/content-types';
import { ContentID, contentKey, idIn } from './content-link';
import { Values, assignValues } from '../record';

/** How often one item was shared, and its links opened, in all and by channel. */
export class ContentMetrics {
  content_id!: ContentID;
  /** Totals that come without a kind count for every item of their number. */
  content_type?: ContentType;
  total_shares!: number;
  total_clicks!: number;
  shares_by_platform?: Readonly<Record<string, number>>;
  clicks_by_platform?: Readonly<Record<string, number>>;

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

export function totalsOf(totals: TotalsByKey, key: string): ContentMetrics | undefined {
  return totals[key] ?? totals[idIn(key)];
}

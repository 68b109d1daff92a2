import { ContentID } from './content-link';
import { Values, assignValues } from './record';

/** How often one item was shared, and its links opened, in all and by channel. */
export class ContentMetrics {
  content_id!: ContentID;
  total_shares!: number;
  total_clicks!: number;
  shares_by_platform?: Readonly<Record<string, number>>;
  clicks_by_platform?: Readonly<Record<string, number>>;

  constructor(values: Values<ContentMetrics> = {}) {
    this.total_shares = 0;
    this.total_clicks = 0;
    assignValues(this, values);
  }

  getShareCount(platform: string): number {
    return this.shares_by_platform?.[platform] ?? 0;
  }

  getClickCount(platform: string): number {
    return this.clicks_by_platform?.[platform] ?? 0;
  }
}

import type { BrowserContext } from 'playwright-core';

export const ODD_NUMBER = 'a "b", 山田\nc';

/** Has a report of orders answer with just so many rows. The first has a volume of 0 and an odd order number. */
export async function serveOrderRows(context: BrowserContext, endpoint: string, count: () => number): Promise<void> {
  await context.route(`**/reports/${endpoint}?*`, route => {
    const query = new URL(route.request().url()).searchParams;
    const size = Number(query.get('page_size'));
    const start = (Number(query.get('page')) - 1) * size;
    const results = Array.from({ length: Math.min(size, count() - start) }, (_, index) => rowOf(start + index));
    return route.fulfill({ json: { count: count(), next: start + size < count() ? 'more' : null, results } });
  });
}

function rowOf(index: number) {
  return {
    id: `order-${index}`,
    member: { first_name: 'Ida', last_name: 'Berg' },
    order_date: '2026-03-09',
    order_type: 'retail',
    status: 'shipped',
    total: index + 0.5,
    total_currency: 'USD',
    partner_data: { mappings: { orderNumber: index || ODD_NUMBER }, raw_data: { qv: index } },
  };
}

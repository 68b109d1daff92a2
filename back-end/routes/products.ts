/*
 * Serves a firm's products and samples from collections kept per firm, and draws the product
 * pictures on request. The catalogue is sized by the largest number of contacts among the
 * accounts, and a picture depends only on the number at the start of its file name.
 */
import type { BackEnd } from '../app.ts';
import { SAMPLE_PRODUCTS, catalogueFor } from '../data/products.ts';

interface FirmList {
  Params: { mlm_id: string };
  Querystring: { since_date_timestamp?: string };
}

/**
 * Each entry is read by position: paper, then the body's colour, then the cap's.
 */
const COLOURS = [
  ['#f6e7d8', '#d9a58b', '#8a5a44'],
  ['#e2efe8', '#8fb8ad', '#3e6b5e'],
  ['#ebe4f5', '#a997c9', '#5b4a80'],
  ['#f7f0d4', '#d6c26a', '#7a6a22'],
  ['#e1ebf7', '#8aa9cf', '#3d5c85'],
];

/** A bottle, a jar and a tube: the body, then the cap. */
const VESSELS = [
  ['M34 40q0-8 8-8h12q8 0 8 8v38q0 4-4 4H38q-4 0-4-4z', 'M41 14h14v18H41z'],
  ['M24 46h48v26q0 6-6 6H30q-6 0-6-6z', 'M22 32h52v14H22z'],
  ['M30 16h36l-8 54H38z', 'M38 70h20v12H38z'],
];

/** A firm's catalogue and samples, with their pictures. */
export function addRoutes({ app, accounts, firm }: BackEnd): void {
  // Worked out once, as the routes are added, so the accounts must exist by then; one that is
  // added later does not count.
  const mostContacts = Math.max(...[...accounts.values()].map(({ settings }) => settings.contacts));

  app.get<FirmList>('/api/v1/:mlm_id/products', async ({ params, query }) =>
    firm(params.mlm_id)
      .collection('products', products => catalogueFor(mostContacts).forEach(product => products.add({ ...product })))
      .list(query.since_date_timestamp),
  );

  app.get<FirmList>('/api/v1/:mlm_id/sample-products', async ({ params, query }) => ({
    results: firm(params.mlm_id)
      .collection('sample-products', samples => SAMPLE_PRODUCTS.forEach(sample => samples.add(sample)))
      .list(query.since_date_timestamp),
  }));

  app.get<{ Params: { file: string } }>('/media/products/:file', async ({ params }, reply) => {
    // The sign is dropped because a negative remainder would find no entry to unpack. A name
    // without a number counts as 0.
    const number = Math.abs(Number.parseInt(params.file, 10)) || 0;
    const [paper, light, dark] = COLOURS[number % COLOURS.length];
    // Colours repeat after five and vessels after three, so a pair returns only after fifteen
    // numbers: 7 gives colour entry 2 and vessel entry 1, the jar.
    const [body, cap] = VESSELS[number % VESSELS.length];
    return reply
      .type('image/svg+xml')
      .header('cache-control', 'max-age=3600')
      .send(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><path fill="${paper}" d="M0 0h96v96H0z"/>` +
          `<path fill="${light}" d="${body}"/><path fill="${dark}" d="${cap}"/>` +
          `<circle cx="48" cy="58" r="6" fill="${paper}"/></svg>`,
      );
  });
}

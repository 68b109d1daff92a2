/*
 * Fills one collection with the countries in order of name while the routes are added, and answers
 * each request from that same collection.
 */
import { counter } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { Collection } from '../collection.ts';
import { COUNTRIES } from '../data/countries.ts';

/** The countries are the same for everybody. */
export function addRoutes({ app }: BackEnd): void {
  const countries = new Collection(counter());
  // toSorted returns a new array, so the imported COUNTRIES keeps its own order.
  COUNTRIES.toSorted((a, b) => String(a['name']).localeCompare(String(b['name']))).forEach(country =>
    countries.add(country),
  );

  app.get<{ Querystring: { since_date_timestamp?: string } }>('/api/v1/countries', async ({ query }) =>
    countries.list(query.since_date_timestamp),
  );
}

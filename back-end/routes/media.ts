/*
 * Draws a face for a file name and serves two short agreement pages. Nothing is read from disk:
 * the number at the start of the name picks the colours, so the same name gives the same picture.
 */
import type { BackEnd } from '../app.ts';

const COLOURS = ['#d9a58b', '#8fb8ad', '#c9b458', '#a997c9', '#8aa9cf', '#cf8a9b'];

/** Pictures and documents that the records point to. */
export function addRoutes({ app }: BackEnd): void {
  app.get<{ Params: { file: string } }>('/media/faces/:file', async ({ params }, reply) => {
    // parseInt stops at the first character that is no digit, so "7.svg" gives 7, and a name
    // without a leading number counts as 0.
    const number = Number.parseInt(params.file, 10) || 0;
    const back = COLOURS[number % COLOURS.length];
    // Two places further on, so the figure differs from its background: 7 takes entries 1 and 3.
    const front = COLOURS[(number + 2) % COLOURS.length];
    return reply
      .type('image/svg+xml')
      .send(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><path fill="${back}" d="M0 0h64v64H0z"/>` +
          `<path fill="${front}" d="M8 64c0-16 10-22 24-22s24 6 24 22z"/><circle cx="32" cy="26" r="13" fill="#f3dcc8"/>` +
          `<path fill="#4a3a32" d="M18 27c-2-14 6-19 14-19s16 5 14 19c-3-6-6-9-14-9s-11 3-14 9z"/></svg>`,
      );
  });

  app.get<{ Params: { name: string } }>('/media/agreements/:name', async ({ params }, reply) =>
    reply
      .type('text/html')
      .send(
        `<!doctype html><meta charset="utf-8"><title>Agreement</title><h1>${params.name === 'terms.html' ? 'Terms of service' : 'Privacy policy'}</h1>`,
      ),
  );
}

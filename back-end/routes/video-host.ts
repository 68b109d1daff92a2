/*
 * Answers two kinds of player address with the same still page, whatever id they name. The drawing
 * is part of the page itself, so showing it takes no further request and no video.
 */
import type { BackEnd } from '../app.ts';

const PLAYER = `<!doctype html>
<html lang="en">
  <title>Video</title>
  <body style="display: grid; height: 100vh; margin: 0; place-items: center; background: #124a47">
    <svg role="img" aria-label="A video would play here" width="64" height="64" viewBox="0 0 64 64">
      <circle cx="32" cy="32" r="32" fill="#65cadd" /><path d="M26 20l19 12-19 12z" fill="#124a47" />
    </svg>
  </body>
</html>`;

/** Stands in for the video host's player. */
export function addRoutes({ app }: BackEnd): void {
  for (const page of ['iframe', 'medias']) {
    app.get(`/embed/${page}/:id`, (_, reply) => reply.type('text/html').send(PLAYER));
  }
}

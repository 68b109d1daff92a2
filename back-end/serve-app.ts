import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveStatic from '@fastify/static';
import type { BackEnd } from './app.ts';

/** Serves the built app; every address that names no file is a page of the app. */
export async function serveApp({ app }: BackEnd, dist: string): Promise<void> {
  await app.register(serveStatic, { root: dist, cacheControl: false });
  app.get('/ngsw-worker.js', async (_, reply) =>
    reply.type('text/javascript').send(cachingInBackground(await readFile(join(dist, 'ngsw-worker.js'), 'utf8'))),
  );
  app.setNotFoundHandler((request, reply) => {
    // a token in the query has dots too
    const [path] = request.url.split('?');
    const isPage = request.method === 'GET' && !/\.\w{1,11}$/.test(path) && !path.startsWith('/api/');
    return isPage ? reply.sendFile('index.html') : reply.code(404).send({ detail: 'Not found.' });
  });
}

/** On localhost alone, Angular's service worker holds every request until it has fetched the whole app. */
function cachingInBackground(worker: string): string {
  const waiting = 'return initialize();';
  if (!worker.includes(waiting)) {
    throw new Error('The service worker has changed: see whether it still waits on localhost.');
  }
  return worker.replace(waiting, 'return void initialize();');
}

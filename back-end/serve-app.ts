import serveStatic from '@fastify/static';
import type { BackEnd } from './app.ts';

/** Serves the built app; every address that names no file is a page of the app. */
export async function serveApp({ app }: BackEnd, dist: string): Promise<void> {
  await app.register(serveStatic, { root: dist, cacheControl: false });
  app.setNotFoundHandler((request, reply) => {
    // a token in the query has dots too
    const [path] = request.url.split('?');
    const isPage = request.method === 'GET' && !/\.\w{1,11}$/.test(path) && !path.startsWith('/api/');
    return isPage ? reply.sendFile('index.html') : reply.code(404).send({ detail: 'Not found.' });
  });
}

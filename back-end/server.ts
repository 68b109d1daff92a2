/*
 * Starts the back end from the command line, adds the built app if its folder exists, and prints
 * the address. The app has to be added before listening, since Fastify takes no new routes after
 * that.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { createBackEnd } from './app.ts';
import { serveApp } from './serve-app.ts';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '8000' },
    contacts: { type: 'string' },
    dist: { type: 'string', default: join(import.meta.dirname, '../dist/browser') },
  },
});

const backEnd = await createBackEnd({ contacts: values.contacts === undefined ? undefined : Number(values.contacts) });
if (existsSync(values.dist)) {
  await serveApp(backEnd, values.dist);
}
const address = await listen(Number(values.port));
console.log(`\n  Marlo runs at ${address}\n`);

/** On the port asked for, or the next free one. */
async function listen(port: number): Promise<string> {
  try {
    await backEnd.app.listen({ port, host: '127.0.0.1' });
    return `http://localhost:${port}`;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'EADDRINUSE') {
      // With 8000 and 8001 taken, this ends at 8002. Any other error stops the start.
      return listen(port + 1);
    }
    throw error;
  }
}

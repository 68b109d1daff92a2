/*
 * Holds uploaded files in memory under random ids and serves them at the address that saving
 * returned. The map belongs to the module, so its files last until the process ends.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { BackEnd } from '../app.ts';

const uploads = new Map<string, { type: string; bytes: Buffer }>();

/** Keeps the file that a form brings, and tells its address. */
export async function saveUpload(request: FastifyRequest): Promise<string | undefined> {
  const file = await request.file();
  if (!file) {
    return undefined;
  }
  const id = randomUUID();
  uploads.set(id, { type: file.mimetype, bytes: await file.toBuffer() });
  return `/media/uploads/${id}`;
}

export function addRoutes({ app }: BackEnd): void {
  app.get<{ Params: { id: string } }>('/media/uploads/:id', async ({ params }, reply) => {
    const upload = uploads.get(params.id);
    // The type is the one the upload declared, and nosniff keeps the browser from guessing
    // another.
    return upload
      ? reply.type(upload.type).header('x-content-type-options', 'nosniff').send(upload.bytes)
      : reply.code(404).send({ detail: 'Not found.' });
  });
}

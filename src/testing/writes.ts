import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';

/**
 * Answers the writes under way and those that follow from them; the ones named in `refused` with a 400.
 * It yields each as `["POST tasks", body]`.
 */
export async function answerWrites(...refused: string[]): Promise<[string, Record<string, unknown>][]> {
  const sent: [string, Record<string, unknown>][] = [];
  for (;;) {
    await new Promise(resolve => setTimeout(resolve));
    const calls = TestBed.inject(HttpTestingController).match(({ method }) => method !== 'GET');
    if (!calls.length) {
      return sent;
    }
    for (const call of calls) {
      const { method, url, body } = call.request;
      const name = `${method} ${/\/api\/v1\/\d+\/([^/]+)/.exec(url)?.[1]}`;
      sent.push([name, body]);
      const record = { created: new Date().toISOString(), ...body, id: body?.id ?? crypto.randomUUID() };
      call.flush(record, { status: refused.includes(name) ? 400 : 200, statusText: 'Answer' });
    }
  }
}

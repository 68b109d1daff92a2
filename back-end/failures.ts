import type { FastifyInstance } from 'fastify';

/** What a test wants of the next calls of a path. */
interface Order {
  /** Part of the address. */
  path: string;
  method?: string;
  /** The answer's status; without one the call is only delayed. */
  status?: number;
  body?: unknown;
  delay?: number;
  /** The call is carried out, and its answer gets lost on the way. */
  isLost?: boolean;
  /** For how many calls; 1 without a number. */
  times?: number;
}

/**
 * Lets a test make calls fail or wait: POST /__control/next with an order, DELETE to forget them all.
 * GET /__control/calls tells what has been called.
 */
export function addFailures(app: FastifyInstance): void {
  const orders: (Order & { left: number })[] = [];
  const lost = new WeakSet<object>();
  const calls: { method: string; url: string; body: unknown }[] = [];

  app.post<{ Body: Order }>('/__control/next', async ({ body }) => {
    orders.push({ ...body, left: body.times ?? 1 });
    return { ok: true };
  });
  app.delete('/__control/next', async () => {
    orders.length = 0;
    return { ok: true };
  });
  app.get('/__control/calls', async () => calls);
  app.delete('/__control/calls', async () => {
    calls.length = 0;
    return { ok: true };
  });

  app.addHook('preHandler', async (request, reply) => {
    const { method, url, body } = request;
    if (!url.startsWith('/api/') && !url.startsWith('/accounts/')) {
      return;
    }
    calls.push({ method, url, body });
    const order = orders.find(
      ({ left, path, method: wanted }) => left > 0 && url.includes(path) && (!wanted || wanted === method),
    );
    if (!order) {
      return;
    }
    order.left--;
    if (order.delay) {
      await new Promise(resolve => setTimeout(resolve, order.delay));
    }
    if (order.isLost) {
      lost.add(request);
    }
    if (order.status) {
      return reply.code(order.status).send(order.body ?? { detail: 'As a test has ordered.' });
    }
  });
  app.addHook('onSend', async (request, reply, answer) => {
    if (lost.has(request)) {
      reply.code(504);
      return '';
    }
    return answer;
  });
}

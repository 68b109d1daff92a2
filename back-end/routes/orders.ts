/*
 * Serves two kinds of orders: partner orders, which are listed whole or in pages, and user orders,
 * which bring follow-up tasks with them. Adding a user order also adds the tasks that tasksAfter
 * plans for it, and changing its dates plans them again. Tasks point to their order by id, so the
 * order has to be stored first.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes, pageOf } from '../collection-routes.ts';
import type { Fields, Stored } from '../collection.ts';
import { tasksAfter, userOrdersOf, userProductsOf } from '../data/user-orders.ts';

const PAGE_SIZE = 500;

/** Orders from the back office, and those that users without one write down. */
export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;
  const base = '/api/v1/:user_pk';

  addCollectionRoutes(backEnd, 'partner-orders', account => account.partnerOrders);
  app.get<{ Querystring: { page?: string } }>(`${base}/partner-orders-paginated`, async ({ account, query }) =>
    pageOf(account.partnerOrders.list(), query.page, PAGE_SIZE),
  );
  app.get<{ Querystring: { page?: string } }>(`${base}/partner-orders-with-tasks-paginated`, async request => {
    const { partnerOrders, tasks } = request.account;
    // A set of the order ids found on tasks, so that each order needs one lookup rather than a
    // walk through the tasks.
    const withTasks = new Set(tasks.list().map(task => task['partner_order_id']));
    const orders = partnerOrders.list().filter(({ id }) => withTasks.has(id));
    return pageOf(orders, request.query.page, PAGE_SIZE);
  });

  addCollectionRoutes(backEnd, 'user-orders', userOrdersOf);
  addCollectionRoutes(backEnd, 'user-products', userProductsOf);

  app.post<{ Body: Fields }>(`${base}/user-order-tasks`, async ({ account, body }, reply) => {
    const contact = account.contacts.get(String(body['contact_id']));
    if (!contact || !hasDate(body)) {
      return reply.code(400).send({ detail: 'An order needs a contact and a date.' });
    }
    // The tasks are planned from the stored order, not from the body, because they need the id it
    // got.
    const user_order = userOrdersOf(account).add(body);
    return { user_order, tasks: tasksAfter(user_order).map(task => account.tasks.add(task)), contact };
  });

  app.patch<{ Params: { id: string }; Body: Fields }>(`${base}/user-order-tasks/:id`, async (request, reply) => {
    const { account, params, body } = request;
    const before = userOrdersOf(account).get(params.id);
    if (!before) {
      return reply.code(404).send({ detail: 'Not found.' });
    }
    // Checks the order as it would be after the change, so a patch without order_date passes on
    // the stored date, and a bad date is refused before anything is written.
    if (!hasDate({ ...before, ...body })) {
      return reply.code(400).send({ order_date: ['This is no date.'] });
    }
    const order = userOrdersOf(account).change(params.id, body)!;
    // Relies on change leaving the record fetched as "before" untouched; were it altered in place,
    // the two would never differ and no task would move.
    if (['order_date', 'estimated_next_order'].some(field => order[field] !== before[field])) {
      moveOpenTasks(account, order);
    }
    return order;
  });
}

/**
 * A missing date turns into the text "undefined", which does not parse, so it fails like any other
 * bad date.
 */
function hasDate({ order_date }: Fields): boolean {
  return !Number.isNaN(Date.parse(String(order_date)));
}

/**
 * Pairs old and new tasks by task_type. Completed tasks keep their dates, and an open task whose
 * type is no longer planned gets an empty change.
 */
function moveOpenTasks({ tasks }: Account, order: Stored): void {
  const planned = tasksAfter(order);
  for (const task of tasks.list().filter(({ user_order_id, completed }) => user_order_id === order.id && !completed)) {
    tasks.change(task.id, planned.find(({ task_type }) => task_type === task['task_type']) ?? {});
  }
}

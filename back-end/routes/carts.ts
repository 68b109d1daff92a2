/*
 * Serves recommended carts, the carts shared from them, and the signups and events that belong to
 * those. The accounts get their sample carts before the routes are added. Sharing looks up the
 * recommended cart and goes ahead only if that cart reports no errors. Two more routes answer from
 * the user's team: a preferred placement and a search by back office number.
 */
import type { BackEnd } from '../app.ts';
import { addListRoute } from '../collection-routes.ts';
import type { Fields } from '../collection.ts';
import {
  addCarts,
  advanceSignup,
  cartEventsOf,
  recommendedCartsOf,
  shareCart,
  sharedCartsOf,
  signupsOf,
} from '../data/carts.ts';
import { fullName, peopleOf } from '../data/reports/people.ts';

interface OfOne {
  Params: { id: string };
  Body: Fields;
}

const BASE = '/api/v1/:user_pk';
const NOT_FOUND = { detail: 'Not found.' };

/** Recommended carts, their sharing, and the people who sign up through them. */
export function addRoutes(backEnd: BackEnd): void {
  const { app, accounts } = backEnd;
  accounts.forEach(addCarts);

  addListRoute(backEnd, 'recommended-carts', recommendedCartsOf);
  addListRoute(backEnd, 'shared-carts', sharedCartsOf);
  addListRoute(backEnd, 'shared-cart-signups', signupsOf);
  addListRoute(backEnd, 'shared-cart-events', cartEventsOf);

  app.get(`${BASE}/recommended-carts-refresh`, async ({ account }) => {
    const carts = recommendedCartsOf(account);
    // No field is given a new value: each cart passes through `change` with an empty set, and the
    // results form the answer.
    return carts.list().map(({ id }) => carts.change(id, {}));
  });
  // The answer is a list of one cart, or an empty list for an unknown id.
  app.get<OfOne>(`${BASE}/recommended-cart-refresh/:id`, async ({ account, params }) =>
    [recommendedCartsOf(account).change(params.id, {})].filter(Boolean),
  );

  app.post<{ Body: Fields }>(`${BASE}/shared-carts`, async ({ account, body: { id: _none, ...options } }) => {
    const cart = recommendedCartsOf(account).get(String(options['recommended_cart_id']));
    // A missing cart is reported like an error of the cart itself. An existing cart must have an
    // object in `error_data`, as Object.values throws on null and undefined.
    const error_data = cart ? Object.values(cart['error_data'] as Fields) : ['The cart no longer exists.'];
    // A single error stops the sharing: nothing is created, and the messages go back beside a null
    // cart with a normal status.
    return { error_data, shared_cart: error_data.length ? null : shareCart(account, options) };
  });
  // Only `contact_id` is taken from the body, so other fields of a shared cart cannot be changed
  // here.
  app.patch<OfOne>(
    `${BASE}/shared-carts/:id`,
    async ({ account, params, body: { contact_id } }, reply) =>
      sharedCartsOf(account).change(params.id, { contact_id }) ?? reply.code(404).send(NOT_FOUND),
  );

  app.get(`${BASE}/shared-cart-signups-refresh`, async ({ account }) => signupsOf(account).list());
  // Unlike the list above, which only reads, asking for one signup passes it to advanceSignup.
  app.get<OfOne>(`${BASE}/shared-cart-signups-refresh/:id`, async ({ account, params }, reply) => {
    const signup = signupsOf(account).get(params.id);
    return signup ? advanceSignup(account, signup) : reply.code(404).send(NOT_FOUND);
  });

  app.get(`${BASE}/preferred-placement`, async ({ account }) => {
    // An empty team gives undefined here and a null placement member in the answer.
    const member = peopleOf(account).team.at(0);
    return {
      PlacementSide: 'Right',
      PlacementMember: member ? { DisplayName: fullName(member), SponsorId: member['partner_system_id'] } : null,
    };
  });

  // finds the user, or a member of the team, by the number in the back office
  app.post<{ Body: { searchText?: string } }>(`${BASE}/downline-search`, async ({ account, body }) => {
    // The comparison is exact after this: ' ab12 ' looks for 'AB12', and part of a number finds
    // nobody.
    const wanted = (body.searchText ?? '').trim().toUpperCase();
    // The user's number is kept under another field name, so a copy gives it the name that team
    // members use. The user stands first in the search.
    const user = { ...account.user, partner_system_id: account.user['partner_system_username'] };
    const member = [user, ...peopleOf(account).team].find(person => person['partner_system_id'] === wanted);
    return member ? { success: true, memberId: wanted, displayName: fullName(member) } : { success: false };
  });
}

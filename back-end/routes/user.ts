/*
 * Reads and changes the user object of the signed-in account, and serves the flags, agreements and
 * social accounts around it. Each change puts a new object in place of account.user, made from the
 * old one and the changed fields, so fields that a request leaves out survive.
 */
import type { BackEnd } from '../app.ts';
import type { Fields } from '../collection.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import { saveUpload } from './uploads.ts';

const AGREEMENTS = [
  { id: 1, agreement_name: 'terms_of_service', version: 1, action: '/media/agreements/terms.html' },
  { id: 2, agreement_name: 'privacy_policy', version: 1, action: '/media/agreements/privacy.html' },
];

/** The signed-in user, their feature flags and their agreements. */
export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;

  app.get('/api/v1/auth/user/', async ({ account }) => account.user);
  app.patch<{ Body: Fields }>('/api/v1/auth/user/', async ({ account, body }) => {
    // The pk is dropped from the changes, so a request can't give the account another identity.
    const { pk: _pk, ...changes } = body;
    account.user = { ...account.user, ...changes };
    return account.user;
  });

  app.put('/api/v1/user/image', async (request, reply) => {
    const picture_absolute_url = await saveUpload(request);
    // Without a file there is no address, and the old picture stays.
    if (!picture_absolute_url) {
      return reply.code(400).send({ picture: ['There is no picture.'] });
    }
    request.account.user = { ...request.account.user, picture_absolute_url };
    return { picture_absolute_url };
  });

  app.post('/api/v1/:user_pk/delete-account', async ({ account }) => {
    // This only sets a mark, which the cancel route below clears again; no data goes here.
    account.user = { ...account.user, marked_for_deletion: true };
    return { detail: 'The account will be deleted.' };
  });
  app.patch('/api/v1/:user_pk/delete-account/cancel', async ({ account }) => {
    account.user = { ...account.user, marked_for_deletion: false };
    return account.user;
  });

  addCollectionRoutes(backEnd, 'social/accounts', account => account.collection('social-accounts'));

  // A flag's id is its place in the settings, starting at 1. Every flag listed there is active;
  // one that is off is simply absent.
  app.get('/api/v1/:user_pk/feature-flags', async ({ account }) => ({
    results: account.settings.flags.map((feature_key, index) => ({
      id: index + 1,
      feature_key,
      is_active: true,
      active_date: null,
    })),
  }));

  app.get('/api/v1/:partner_mlm/partner-agreements', async () => AGREEMENTS);
  addCollectionRoutes(backEnd, 'user-agreements', account => account.agreements);
}

import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';

/** How each user wants to be named in public; nobody has chosen at first. */
export function addRoutes(backEnd: BackEnd): void {
  addCollectionRoutes(backEnd, 'recognition-profile', account => account.collection('recognition-profiles'), {
    newRecord: (_account, { id: _empty, ...profile }) => profile,
    answerList: results => ({ results }),
  });
}

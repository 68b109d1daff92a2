import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection } from '../collection.ts';
import { fullName } from '../data/reports/people.ts';

/** Those who lead a team have chosen already; the others have no profile yet. */
const profilesOf = (account: Account): Collection =>
  account.collection('recognition-profiles', profiles => {
    if (account.user['has_team_care_feature']) {
      profiles.add({
        recognition_name: fullName(account.user),
        recognition_opt_in: true,
        recognition_share_name: true,
        recognition_share_image: true,
        recognition_share_city: false,
        recognition_share_state: false,
        recognition_share_country: true,
        reward_gender: 'f',
        reward_language: 'en',
      });
    }
  });

/** How each user wants to be named in public. */
export function addRoutes(backEnd: BackEnd): void {
  addCollectionRoutes(backEnd, 'recognition-profile', profilesOf, {
    newRecord: (_account, { id: _empty, ...profile }) => profile,
    answerList: results => ({ results }),
  });
}

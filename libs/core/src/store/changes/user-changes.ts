import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { withLatestTags } from '../../services/session/recent-tags';

/** The `recordId` of every write of the user's record: each answer brings all of it, so two that crossed would undo each other. */
export const USER_RECORD = 'user';

/** The user's record as the back end has confirmed it, and what lies over it. Only the record and the steps are ever stored. */
export interface UserRecordState {
  marloUser: MarloUser | null;
  /** What each save that has not been answered changes, the oldest first. */
  pendingChanges: readonly Values<MarloUser>[];
  /** Onboarding steps done or undone that the record does not show yet. They outlast a refusal: nobody takes one twice. */
  unsavedSteps: Readonly<Record<string, boolean>>;
  /** Tags used since the record was last saved, the latest last. */
  unsavedTags: readonly string[];
  /** As typed into the sign-up form: its answer, or the save of the name, may get lost. */
  typedName: Required<Pick<MarloUser, 'email' | 'first_name' | 'last_name'>> | null;
}

/** The record with its steps and tags, and with the first `count` changes, or all. */
export function changedUser(
  { marloUser, pendingChanges, unsavedSteps, unsavedTags, typedName }: UserRecordState,
  count?: number,
): MarloUser | null {
  // a change that names a key was made for somebody else
  const changes = [
    ...nameMissingIn(marloUser, typedName),
    ...pendingChanges.slice(0, count).filter(({ pk }) => pk === undefined || pk === marloUser?.pk),
  ];
  const steps = Object.keys(unsavedSteps);
  if (!marloUser || (!changes.length && !steps.length && !unsavedTags.length)) {
    return marloUser;
  }
  const user = new MarloUser(Object.assign({}, marloUser, ...changes) as Values<MarloUser>);
  if (steps.length) {
    user.onboarding_steps_complete = [...new Set([...user.onboarding_steps_complete, ...steps])].filter(
      step => unsavedSteps[step] ?? true,
    );
  }
  user.recent_tags = withLatestTags(user.recent_tags, unsavedTags);
  return user;
}

function nameMissingIn(user: MarloUser | null, typed: UserRecordState['typedName']): Values<MarloUser>[] {
  const { email, ...name } = typed ?? {};
  return email && user?.email?.toLowerCase() === email.toLowerCase() && !user.rawFullName() ? [name] : [];
}

/** Those of the steps that a record does not show. */
export function stepsMissingIn(user: MarloUser | null, steps: UserRecordState['unsavedSteps']) {
  const missing = Object.entries(steps).filter(
    ([step, done]) => user?.onboarding_steps_complete.includes(step) !== done,
  );
  return missing.length === Object.keys(steps).length ? steps : Object.fromEntries(missing);
}

/** The tags, until a record shows them as its latest. */
export function tagsMissingIn(user: MarloUser | null, tags: readonly string[]): readonly string[] {
  const latest = user?.recent_tags.slice(-tags.length) ?? [];
  return tags.length && tags.every((tag, index) => tag === latest[index]) ? [] : tags;
}

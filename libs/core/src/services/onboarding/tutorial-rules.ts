/*
 * Decides which tutorials a firm is offered and whether the user has already done what they teach.
 * The functions are pure: they work on the lists passed in, keep no state and return new objects
 * where something changes. getCheckedStatus is the core; the record of ticks and the checklist
 * both call it with the same progress tuple, so a new rule there reaches both. What has been seen
 * is kept on the user as a list of keys, which some of the ticks read again.
 */
import { Contact } from '../../classes/contacts/contact';
import { Content } from '../../classes/content/content';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { Tutorial } from '../../classes/onboarding/tutorial';
import { ContactType } from '../../constants/contacts/contact-types';
import { MLM } from '../../constants/firms/mlm';
import { ONBOARDING_TUTORIAL_FLOWS } from '../../constants/onboarding/onboarding-tutorial-flows';
import { CampaignTaskTypes, CustomerCareTaskTypes, TaskType } from '../../constants/task-types';
import { HELP_TUTORIALS } from '../../constants/onboarding/tutorials';

/** What the user has; the help checklist is ticked by it. */
type Progress = [
  contacts: readonly Contact[],
  tasks: readonly Task[],
  content: readonly Content[],
  directInvites: readonly DirectInvite[],
  user: MarloUser | null,
];

/** The tutorial, if one of its steps is for the firm. */
export function getTutorial(tutorial: Tutorial, firm: MLM): Tutorial | null {
  // A step names a firm, everybody, or one of the two kinds of firm. An integrated firm with the
  // id 'x' matches 'x', 'all' and 'integrated'.
  const audiences = [firm.id, 'all', firm.integration ? 'integrated' : 'nonIntegrated'];
  return tutorial.tutorialsteps.some(step => audiences.includes(step.partner_mlm)) ? tutorial : null;
}

/** Whether the user has done what an item of the help checklist teaches. */
export function getCheckedStatus(key: string, ...progress: Progress): boolean {
  const [contacts, tasks, content, directInvites, user] = progress;
  // The cast checks nothing at run time: any string may come in, and an unknown one ends in the
  // default as not done.
  switch (key as HELP_TUTORIALS) {
    case HELP_TUTORIALS.WelcomeToMarlo:
      return true;
    case HELP_TUTORIALS.ImportingContacts:
      return contacts.some(contact => contact.origin);
    case HELP_TUTORIALS.CustomerCare:
      return tasks.some(task => task.completed && CustomerCareTaskTypes.includes(task.task_type));
    case HELP_TUTORIALS.Prospecting:
      return tasks.some(task => task.task_type === TaskType.Reachout);
    case HELP_TUTORIALS.FirstTask:
    case HELP_TUTORIALS.Daily:
      // Tasks that were completed for the user do not count, so the item stays open until one is
      // completed by hand.
      return tasks.some(task => task.completed && !task.completed_by_marlo);
    case HELP_TUTORIALS.ManagingContacts:
      // Relies on the value for "no type" being falsy: a contact with No_Contact_Type does not
      // tick the item.
      return contacts.some(contact => contact.contact_type);
    case HELP_TUTORIALS.AddingContent:
      // An item that carries a firm's id is not counted as added by the user; an empty or absent
      // partner_mlm is.
      return content.some(item => !item.partner_mlm);
    case HELP_TUTORIALS.CustomLists:
      return tasks.some(task => CampaignTaskTypes.includes(task.task_type));
    case HELP_TUTORIALS.InviteTeam:
      return directInvites.length > 0;
    case HELP_TUTORIALS.MarloGlossary:
    case HELP_TUTORIALS.TeamCare:
      // These have no trace in the user's data, so having seen them is what counts. Without a user
      // the chain gives undefined, which `!!` turns into false.
      return !!user?.tutorials_seen.includes(key);
    case HELP_TUTORIALS.AddingCustomerAndProducts:
      return contacts.some(contact => contact.contact_type === ContactType.Non_Integrated_Customer);
    default:
      return false;
  }
}

export function getTutorialIDSAndChecked(...progress: Progress): Record<HELP_TUTORIALS, boolean> {
  return Object.fromEntries(
    Object.values(HELP_TUTORIALS).map(key => [key, getCheckedStatus(key, ...progress)]),
  ) as Record<HELP_TUTORIALS, boolean>;
}

/** The checklist: copies of the help tutorials, ticked, and known by their names from here on. */
export function getSetupTutorials(tutorials: readonly Tutorial[], ...progress: Progress): Tutorial[] {
  // `id` and `checked` come after the spread, so they win over the stored values. The name serves
  // as the key of the rule, so a tutorial with an unknown name is listed unticked.
  return tutorials.map(
    tutorial => new Tutorial({ ...tutorial, id: tutorial.name, checked: getCheckedStatus(tutorial.name, ...progress) }),
  );
}

export function shouldShowTutorial(user: MarloUser | null, key: string): boolean {
  // Without a user nothing is shown, rather than everything as unseen.
  return !!user && !user.tutorials_seen.includes(key);
}

/** The user with the tutorial among those seen; the caller saves it. */
export function saveSeenTutorial(user: MarloUser, key: string): MarloUser {
  // The Set keeps the first place of a key, so ['a', 'b'] with 'a' stays ['a', 'b'] and with 'c'
  // becomes ['a', 'b', 'c'].
  return new MarloUser({ ...user, tutorials_seen: [...new Set([...user.tutorials_seen, key])] });
}

export function getOnboardingTutorialFlow(experienceLevel: string): readonly string[] | null {
  // A level without a flow gives null, not an empty list, so callers have to tell the two apart.
  return ONBOARDING_TUTORIAL_FLOWS[experienceLevel] ?? null;
}

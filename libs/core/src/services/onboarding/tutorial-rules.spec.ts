/*
 * These tests pin down which tutorials a firm is offered, what ticks an item of the help
 * checklist, and which help article a user is led to. Two firms stand for the two sides: by the
 * expectations, AUBREL is reached by steps for 'integrated' firms and VESSALINE by those for
 * 'nonIntegrated' ones. The tables feed plain records straight to the functions, so no service or
 * request is involved. A further test checks that the functions hand out copies and leave their
 * input as it was.
 */
import { Contact } from '../../classes/contacts/contact';
import { Content } from '../../classes/content/content';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { Tutorial } from '../../classes/onboarding/tutorial';
import { ContactType } from '../../constants/contacts/contact-types';
import { getMLMForUser } from '../../constants/firms/mlms';
import { TaskType } from '../../constants/task-types';
import { TutorialType } from '../../constants/onboarding/tutorials';
import { getCompletedTaskArticle, getFillYourFunnelArticle } from './help-articles';
import { getCheckedStatus, getSetupTutorials, getTutorial, saveSeenTutorial } from './tutorial-rules';

const AUBREL = getMLMForUser('aubrel');
const VESSALINE = getMLMForUser('vessaline');

/**
 * Makes one step for each audience, since the firm is matched on the steps and not on the
 * tutorial. Without arguments the tutorial has no steps and so suits nobody.
 */
const tutorialFor = (...audiences: string[]): Tutorial =>
  new Tutorial({ tutorialsteps: audiences.map(partner_mlm => ({ id: 1, title: 'a', partner_mlm })) });

describe('the help checklist', () => {
  // The third row reaches the two firms by different ways: VESSALINE by its own id, AUBREL by
  // 'integrated'.
  it.each([
    [['integrated'], true, false],
    [['nonIntegrated'], false, true],
    [['vessaline', 'integrated'], true, true],
    [['quenby'], false, false],
    [['quenby', 'all'], true, true],
    [[], false, false],
  ])('offers a tutorial with steps for %j to the right firms', (audiences, toAubrel, toVessaline) => {
    const tutorial = tutorialFor(...audiences);
    // toEqual compares by content, so this shows that a tutorial or null comes back, not that it
    // is the same object.
    expect([getTutorial(tutorial, AUBREL), getTutorial(tutorial, VESSALINE)]).toEqual([
      toAubrel ? tutorial : null,
      toVessaline ? tutorial : null,
    ]);
  });

  // Not marked as completed, so it ticks the prospecting item, which asks just for the type, but
  // not the first task.
  const reachout = new Task({ task_type: TaskType.Reachout });
  const byHand = new Task({ task_type: TaskType.Learning, completed: true });
  // Completed, but not by the user; next to `byHand` it shows that the flag completed_by_marlo
  // alone decides.
  const bySystem = new Task({ task_type: TaskType.Learning, completed: true, completed_by_marlo: true });
  const reader = new MarloUser({ tutorials_seen: ['marlo_glossary'] });

  it.each([
    ['welcome_to_marlo', {}, true],
    ['tutorial_importing_contacts', { contacts: [new Contact({ origin: 'manual' })] }, true],
    [
      'tutorial_managing_your_contacts',
      { contacts: [new Contact({ contact_type: ContactType.No_Contact_Type })] },
      false,
    ],
    ['tutorial_prospecting', { tasks: [reachout] }, true],
    ['tutorial_complete_your_first_task', { tasks: [reachout, bySystem] }, false],
    ['tutorial_crush_your_daily', { tasks: [bySystem, byHand] }, true],
    ['tutorial_adding_content', { content: [new Content({ partner_mlm: 'aubrel' })] }, false],
    ['tutorial_adding_content', { content: [new Content({ partner_mlm: '' })] }, true],
    ['tutorial_invite_your_team', { invites: [new DirectInvite()] }, true],
    ['marlo_glossary', { user: reader }, true],
    ['marlo_glossary', {}, false],
    ['team_care', { user: reader }, false],
    ['something_else', { user: reader }, false],
  ] as [
    string,
    { contacts?: Contact[]; tasks?: Task[]; content?: Content[]; invites?: DirectInvite[]; user?: MarloUser },
    boolean,
  ][])(
    'ticks %s by what the user has (%#)',
    (key, { contacts = [], tasks = [], content = [], invites = [], user = null as MarloUser | null }, expected) => {
      // The lists are passed by position, so their order has to stay that of Progress. What a row
      // leaves out arrives as an empty list or a null user.
      expect(getCheckedStatus(key, contacts, tasks, content, invites, user)).toBe(expected);
    },
  );

  it('leaves the stored tutorials and the stored user as they are', () => {
    const stored = new Tutorial({ id: 4, name: 'welcome_to_marlo' });
    // The id changes from 4 to the name, and welcome_to_marlo is ticked even with no progress at
    // all.
    expect(getSetupTutorials([stored], [], [], [], [], null)).toEqual([
      new Tutorial({ id: 'welcome_to_marlo', name: 'welcome_to_marlo', checked: true }),
    ]);
    // Frozen, so that a push into this very array would throw instead of passing unnoticed.
    const user = new MarloUser({ tutorials_seen: Object.freeze(['a', 'b']) as string[] });
    expect(saveSeenTutorial(user, 'c').tutorials_seen).toEqual(['a', 'b', 'c']);
    // Seen a second time, 'a' neither appears twice nor moves to the end.
    expect(saveSeenTutorial(user, 'a').tutorials_seen).toEqual(['a', 'b']);
    expect([stored.id, user.tutorials_seen]).toEqual([4, ['a', 'b']]);
  });
});

describe('the help articles', () => {
  const FUNNEL = 'tutorial.step.title.fill_your_funnel';
  const prospecting = (partner_mlm: string, tutorial_type = TutorialType.Help): Tutorial =>
    new Tutorial({
      name: 'tutorial_prospecting',
      tutorial_type,
      tutorialsteps: [{ id: 1, partner_mlm, title: FUNNEL, article_url: 'https://firm.test/funnel' }],
    });

  it('are the firm’s own where a step has one', () => {
    expect(getFillYourFunnelArticle([prospecting('aubrel')], AUBREL)).toEqual([FUNNEL, 'https://firm.test/funnel']);
    expect(getFillYourFunnelArticle([prospecting('all')], VESSALINE)[1]).toBe('https://firm.test/funnel');
  });

  it('are the usual ones otherwise, and Aubrel’s on its own site', () => {
    // None of the three may count: the first is another firm's, the third is no Help tutorial. The
    // second shows a difference from getTutorial: a step for 'integrated' firms gives AUBREL no
    // article of its own.
    const tutorials = [prospecting('quenby'), prospecting('integrated'), prospecting('all', TutorialType.Walkthrough)];
    // The two sites number the same article differently, so a change of host alone would lead to
    // the wrong page.
    expect(getFillYourFunnelArticle(tutorials, AUBREL)[1]).toMatch(/help\.aubrel.*\/5473866-what-is-fill-your-funnel$/);
    expect(getFillYourFunnelArticle(tutorials, VESSALINE)[1]).toMatch(/help\.marlo.*\/3370162-fill-your-funnel$/);
    expect(getCompletedTaskArticle([], AUBREL)[0]).toBe('tutorial.step.title.how_to_view_complete_tasks');
  });
});

import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { Content } from '../../classes/content/content';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { AddContactNote } from '../actions/contact-notes.actions';
import { LoadLatestContactsInBackgroundSuccess } from '../actions/contacts.actions';
import { AddTeamContent } from '../actions/contents.actions';
import { GetInitialInformation } from '../actions/marlo.actions';
import { ProgressStep } from '../actions/onboarding.actions';
import { AddTask, UpdateTask } from '../actions/tasks.actions';
import { IdentifyUserSuccess, LoginError, Logout } from '../actions/user.actions';
import { analyticsMetaReducer } from './analytics-meta-reducer';

describe('analyticsMetaReducer', () => {
  const analytics = { track: vi.fn(), identify: vi.fn(), reset: vi.fn() };
  const reduce = analyticsMetaReducer((state: string | undefined, action: Action) => `${state} ${action.type}`);

  beforeEach(() => {
    vi.clearAllMocks();
    vi.spyOn(console, 'debug').mockImplementation(() => {});
    Object.assign(window, { analytics });
  });

  afterEach(() => delete (window as { analytics?: unknown }).analytics);

  const task = new Task({ id: 't1', contact_id: 'c1' });
  const note = new ContactNote({ id: 'n1' });
  const content = new Content({ id: 'v1', name: 'Spring' });

  it.each([
    [new AddTask(task), 'ADD_TASK', { task: task.analyticsData() }],
    [new UpdateTask({ ...task } as Task), 'UPDATE_TASK', { task: task.analyticsData() }],
    [new AddContactNote(note), 'ADD_CONTACT_NOTE', { task: note.analyticsData() }],
    [new AddTeamContent(content), 'ADD_CONTENT', { content: content.analyticsData(), content_type: 'team_content' }],
    [new ProgressStep('firm'), 'ONBOARDING_PROGRESS', { step: 'firm' }],
    [
      new LoadLatestContactsInBackgroundSuccess([new Contact({ id: 'c1' })]),
      'LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS',
      { contacts: [new Contact({ id: 'c1' }).analyticsData()], count: 1 },
    ],
  ])('tells of %o', (action, eventName, properties) => {
    reduce('', action);
    expect(analytics.track.mock.calls).toEqual([[eventName, properties]]);
  });

  it('sends some events without properties, and none for other actions', () => {
    reduce('', new LoginError('generic'));
    reduce('', new GetInitialInformation());
    expect(analytics.track.mock.calls).toEqual([['LOGIN_ERROR']]);
  });

  it('knows the user from the sign-in to the sign-out', () => {
    const user = new MarloUser({ pk: 7, first_name: 'Maren' });
    reduce('', new IdentifyUserSuccess(user, { first_name: 'M.', plan: 'pro' }));
    reduce('', new IdentifyUserSuccess(null));
    reduce('', new Logout());
    expect(analytics.identify.mock.calls).toEqual([
      ['7', { ...user.analyticsData(), first_name: 'M.', plan: 'pro' }],
      ['', {}],
    ]);
    expect(analytics.reset).toHaveBeenCalledTimes(1);
  });

  it('lets every action through, whatever becomes of its event', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(reduce('a', new AddTask(undefined as unknown as Task))).toBe('a [TASK] ADD_TASK');
    delete (window as { analytics?: unknown }).analytics;
    expect(reduce('a', new AddTask(task))).toBe('a [TASK] ADD_TASK');
  });
});

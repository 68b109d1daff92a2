/*
 * Checks what the task and contact modals send to the server when they are tapped repeatedly,
 * refused, closed early or broken off. Small starter functions render one modal each and hand back
 * `act`, the user's saving tap, and `close`, which destroys the modal. The table of acts feeds two
 * of the three groups of cases: one refuses a write and watches the next tap, the other interrupts
 * the writes through `expectToSurviveBreaks`. The effects work on a seeded store, while the modal
 * service is a mock. Apart from adding a contact, the acts read Mei from the store, so the seed
 * has to come first.
 */
import { provideZonelessChangeDetection } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Task } from '@marlo/core/classes/tasks/task';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { AddProspectStep } from '@marlo/core/components/prospects/add-prospect-step';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { UpdateCampaignSuccess } from '@marlo/core/store/actions/campaigns.actions';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { AddTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { CampaignsEffect } from '@marlo/core/store/effects/campaigns.effects';
import { ContactsEffect } from '@marlo/core/store/effects/contacts.effects';
import { TasksEffect } from '@marlo/core/store/effects/tasks.effects';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { getMarloNotification } from '@marlo/core/store/selectors/marlo.selectors';
import { selectAllTasks } from '@marlo/core/store/selectors/tasks.selectors';
import { expectToSurviveBreaks } from '../../../../../../../src/testing/broken-acts';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { answerWrites } from '../../../../../../../src/testing/writes';
import { CampaignActionsModalComponent } from '../../campaigns/campaign-actions-modal/campaign-actions-modal.component';
import { AddContactModalComponent } from '../../contacts/adding/add-contact-modal/add-contact-modal.component';
import { CategoriseContactModalComponent } from '../../contacts/editing/categorise-contact-modal/categorise-contact-modal.component';
import { AddProspectModalComponent } from '../../prospects/add-prospect-modal/add-prospect-modal.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CompleteTaskModalComponent } from '../doing/marlo-complete-task-modal/marlo-complete-task-modal.component';
import { AddTaskModalComponent } from './add-task-modal/add-task-modal.component';
import { ReachoutSchedulerModalComponent } from './reachout-scheduler-modal/reachout-scheduler-modal.component';

const open = vi.fn();
const select = <T>(selector: (state: object) => T) => TestBed.inject(Store).selectSignal(selector)();
/** Mei as the store has her: what the app shows when it is opened again. */
const mei = () => select(selectEntitiesContact)['mei']!;

/** Opens a modal, and yields what closes it and what its user does. */
function show<C>(...[component, inputs, act]: [...Parameters<typeof render<C>>, (modal: C) => unknown]) {
  // One rendered instance serves all calls of `act`, so repeated taps meet the state that the
  // earlier ones left behind. The result of the handler is dropped, which lets a case tap again
  // without waiting for a save.
  const { fixture, instance } = render(component, inputs);
  return { close: () => fixture.destroy(), act: () => void act(instance) };
}

const schedule = () => show(ReachoutSchedulerModalComponent, { contact: mei() }, modal => modal.save());
const addTask = () => show(AddTaskModalComponent, { contact: mei() }, modal => modal.addTaskAction());
const sayHowItWent = () => {
  // Has the id of the completed task that is seeded below, so the modal finds it in the store as
  // well.
  const task = new Task({ id: 'done', contact_id: 'mei', task_type: TaskType.Reachout, completed: true });
  return show(CompleteTaskModalComponent, { contact: mei(), task }, modal =>
    modal.categorizeProspect(ProspectStatus.HOT),
  );
};
const putOnList = () =>
  show(CampaignActionsModalComponent, { campaign: new Campaign({ id: 'list' }) }, modal =>
    modal.addTaskForContact(mei()),
  );
const makeProspect = () =>
  show(AddProspectModalComponent, { contact: mei(), step: AddProspectStep.ReachoutScheduler }, modal => {
    modal.setDate(new Date());
    modal.save();
  });
const categorise = () =>
  show(CategoriseContactModalComponent, { contact: mei() }, modal => {
    modal.selectContactType(ContactType.Sideline);
    modal.save();
  });
const addContact = () =>
  show(AddContactModalComponent, {}, modal => {
    modal.contactChanged(new Contact({ first_name: 'Ada' }));
    modal.save();
  });

/**
 * `open` is a spy, so a next step that a modal asks for is recorded instead of shown.
 */
const providers = [{ provide: MarloModalService, useValue: { open, dismissAll: vi.fn() } }];

beforeEach(() => {
  open.mockReset();
  TestBed.configureTestingModule({
    providers: [provideWholeStore([TasksEffect, ContactsEffect, CampaignsEffect]), providers],
  });
  // These success actions put the records into the store as if the server had just delivered them.
  // `mei()` asserts that she exists, so her contact has to be dispatched before a starter runs.
  const store = TestBed.inject(Store);
  store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
  store.dispatch(
    new AddContactSuccess(new Contact({ id: 'mei', first_name: 'Mei', prospect_status: ProspectStatus.NORMAL })),
  );
  store.dispatch(new UpdateCampaignSuccess(new Campaign({ id: 'list' })));
  store.dispatch(new AddTaskSuccess(new Task({ id: 'done', contact_id: 'mei', completed: true })));
});

const TASK = 'POST tasks';
const CONTACT = 'PATCH contacts';
/**
 * `writes` lists the requests in the order in which they must go out. `waitsFor` names those whose
 * refusal makes the next tap send them again; a refused write that is missing there is not
 * repeated by the screen.
 */
const ACTS = [
  { name: 'scheduling a reach-out', start: schedule, writes: [TASK, CONTACT], waitsFor: [TASK] },
  { name: 'saying how it went', start: sayHowItWent, writes: [TASK, CONTACT], waitsFor: [TASK] },
  { name: 'putting somebody on a list', start: putOnList, writes: [TASK, CONTACT], waitsFor: [TASK] },
  { name: 'adding a task', start: addTask, writes: [CONTACT, TASK], waitsFor: [TASK] },
  { name: 'making somebody a prospect', start: makeProspect, writes: [CONTACT, TASK], waitsFor: [CONTACT, TASK] },
  { name: 'categorising a contact', start: categorise, writes: [CONTACT], waitsFor: [CONTACT] },
];

// Makes one case for each pair of an act and one of its writes: five acts with two writes and one
// with a single write give eleven cases.
it.each(ACTS.flatMap(({ writes, ...act }) => writes.map(refused => ({ ...act, writes, refused }))))(
  '$name sends all it has to say, whatever becomes of $refused, and at the next tap what the screen still waits for',
  async ({ start, writes, waitsFor, refused }) => {
    const { act } = start();
    act();
    // The second tap comes before any answer. The comparison with `writes` below fails if it sends
    // something twice.
    act();
    const sent = (await answerWrites(refused)).map(([name]) => name);
    // Comparing the full list also shows that the second write goes out although the first was
    // refused, and that the order holds.
    expect(sent.filter(name => writes.includes(name))).toEqual(writes);
    act();
    // Task writes are kept even when the contact write was the refused one, so a needless second
    // task would show. For adding a task with the contact refused, `waitsFor` holds the task write
    // alone, the expected list is empty, and another POST would fail the case.
    const sentAgain = (await answerWrites()).map(([name]) => name).filter(name => [TASK, refused].includes(name));
    expect(sentAgain).toEqual(waitsFor.filter(name => name === refused));
  },
);

it.each([
  [schedule, 'Task added'],
  [addTask, 'Task added'],
  [sayHowItWent, 'Task added'],
  [categorise, 'Changes saved'],
  [addContact, 'Ada is in your contacts.'],
])('case %# leads nobody on who has closed it meanwhile, but says "%s"', async (start, notice) => {
  const { act, close } = start();
  act();
  // Destroys the modal while its writes are still unanswered, so the answers arrive after the
  // screen has gone. The notice must appear all the same, but no further modal may open.
  close();
  await answerWrites();
  expect(open).not.toHaveBeenCalled();
  expect(select(getMarloNotification)?.message).toBe(notice);
});

describe('broken off at any of its writes', () => {
  // The seeded task is completed, so it doesn't count and the expected 1 is the task that the act
  // adds.
  const isOpen = (task: object) => !(task as Task).completed;
  // Months count from 0, so this is 11 May 2026 at 09:00 local time. The fake timers belong to
  // this group and are taken back after it.
  beforeAll(() => vi.useFakeTimers({ now: new Date(2026, 4, 11, 9) }));
  afterAll(() => vi.useRealTimers());

  // The filter drops categorising, which writes no task, and leaves five acts. A try acts only
  // while the store shows no open task.
  it.each(ACTS.filter(({ writes }) => writes.includes(TASK)))('$name leaves one task after a second try', ({ start }) =>
    expectToSurviveBreaks({
      providers: [providers, provideZonelessChangeDetection()],
      given: server => {
        server.put('contacts', { id: 'mei', first_name: 'Mei', prospect_status: ProspectStatus.NORMAL });
        server.put('campaigns', { id: 'list' });
        server.put('tasks', { id: 'done', contact_id: 'mei', task_type: TaskType.Reachout, completed: true });
      },
      // nobody repeats what the app shows as done
      run: () => select(selectAllTasks).some(isOpen) || start().act(),
      // Counts rows on the server, not in the store, so a duplicate that the app doesn't know of
      // is found too.
      outcome: ({ rows }) => [...rows.tasks.values()].filter(isOpen).length,
      expected: 1,
    }),
  );
});

import { HttpBackend } from '@angular/common/http';
import { Type } from '@angular/core';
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
import { AddManyTasksSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { completeTask, rescheduleTask, skipTask } from '@marlo/core/services/tasks/task-rules';
import { CampaignsEffect } from '@marlo/core/store/effects/campaigns.effects';
import { ContactsEffect } from '@marlo/core/store/effects/contacts.effects';
import { TasksEffect } from '@marlo/core/store/effects/tasks.effects';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { FillFunnelQuery } from '@marlo/core/store/queries/fill-funnel.query';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { selectAllTasks } from '@marlo/core/store/selectors/tasks.selectors';
import { Fate, ModelServer } from '../../../../../../../src/testing/model-server';
import { dayjs } from '@marlo/core/utils/dates';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { CampaignActionsModalComponent } from '../../campaigns/campaign-actions-modal/campaign-actions-modal.component';
import { BulkCategorizeProspectsModalComponent } from '../../contacts/bulk/bulk-categorize-prospects-modal/bulk-categorize-prospects-modal.component';
import { CategoriseContactModalComponent } from '../../contacts/editing/categorise-contact-modal/categorise-contact-modal.component';
import { AddProspectModalComponent } from '../../prospects/add-prospect-modal/add-prospect-modal.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CompleteTaskModalComponent } from '../doing/marlo-complete-task-modal/marlo-complete-task-modal.component';
import { AddTaskModalComponent } from './add-task-modal/add-task-modal.component';
import { FollowupSchedulerModalComponent } from './followup-scheduler-modal/followup-scheduler-modal.component';
import { ReachoutSchedulerModalComponent } from './reachout-scheduler-modal/reachout-scheduler-modal.component';

const { NOT_INTERESTED, HOT, CHANCE, FENCE, NORMAL } = ProspectStatus;
const { Prospect, Not_Interested, No_Contact_Type } = ContactType;

const store = () => TestBed.inject(Store);
const mei = () => store().selectSignal(selectEntitiesContact)()['mei']!;
const sorted = () => [mei().contact_type, mei().prospect_status];
const openTasks = () =>
  store()
    .selectSignal(selectAllTasks)()
    .filter(task => !task.completed && !task.skipped);

let server: ModelServer;

function given(contact_type: ContactType, prospect_status: ProspectStatus | undefined, tasks: Task[] = []): void {
  const contact = new Contact({ id: 'mei', first_name: 'Mei', contact_type, prospect_status });
  server.put('contacts', contact);
  store().dispatch(new AddContactSuccess(contact));
  tasks.forEach(task => server.put('tasks', task));
  store().dispatch(new AddManyTasksSuccess(tasks));
}

async function answerAll(): Promise<void> {
  do {
    server.calls.forEach(call => server.deliver(call));
    await new Promise(resolve => setTimeout(resolve));
  } while (server.calls.length);
}

beforeEach(() => {
  const modals = { provide: MarloModalService, useValue: { open: vi.fn(), dismissAll: vi.fn() } };
  server = new ModelServer();
  const backend = { provide: HttpBackend, useValue: server };
  TestBed.configureTestingModule({
    providers: [provideWholeStore([TasksEffect, ContactsEffect, CampaignsEffect]), modals, backend],
  });
  store().dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
});

const followup = { contact_id: 'mei', task_type: TaskType.Followup };
const completed = new Task({ ...followup, id: 'done', completed: true });
const say = (status: ProspectStatus) =>
  render(CompleteTaskModalComponent, { contact: mei(), task: completed }).instance.categorizeProspect(status);

describe('a task with them is completed', () => {
  const answer = async (status: ProspectStatus) => {
    say(status);
    await answerAll();
  };

  const becomesWhatTheAnswerSays: Record<ContactType, boolean> = {
    [ContactType.Prospect]: true,
    [ContactType.Not_Interested]: true,
    [ContactType.Maybe_Later]: true,
    [ContactType.Another_Persons_Customer]: true,
    [ContactType.No_Contact_Type]: true,
    [ContactType.Customer]: false,
    [ContactType.Non_Integrated_Customer]: false,
    [ContactType.Sponsor_Customer]: false,
    [ContactType.Downline]: false,
    [ContactType.Non_Integrated_Downline]: false,
    [ContactType.Enroller_Downline]: false,
    [ContactType.Sponsor_Downline]: false,
    [ContactType.Sideline]: false,
    [ContactType.Upline]: false,
    [ContactType.Connector]: false,
  };

  it.each(
    Object.entries(becomesWhatTheAnswerSays).flatMap(([type, changes]) =>
      [undefined, NORMAL].map(status => [type as ContactType, status, changes] as const),
    ),
  )('"%s" with the status %s becomes what the last answer says: %s', async (type, status, changes) => {
    const after = (said: ProspectStatus) => (changes ? [Prospect, said] : [type, status && said]);
    const order = new Task({ id: 'order', contact_id: 'mei', task_type: TaskType.Reorder });
    given(type, status, [completed, new Task({ ...followup, id: 'open' }), order]);

    await answer(NOT_INTERESTED);
    expect(sorted()).toEqual(changes ? [Not_Interested, NOT_INTERESTED] : [type, status]);
    expect(openTasks().map(({ id }) => id)).toEqual(['order']);

    await answer(HOT);
    expect(sorted()).toEqual(after(HOT));
    await answer(FENCE);
    expect(sorted()).toEqual(after(FENCE));
    expect(openTasks().map(({ task_type }) => task_type)).toEqual([TaskType.Reorder, TaskType.Followup]);

    await answer(NOT_INTERESTED);
    expect(openTasks().map(({ id }) => id)).toEqual(['order']);
  });

  it('and stays in their history if that was refused before they said no', async () => {
    const open = new Task({ ...followup, id: 'open', task_type: TaskType.Reachout });
    given(Prospect, NORMAL, [open]);
    const view = render(CompleteTaskModalComponent, { contact: mei(), task: completeTask(open) });
    view.instance.categorizeProspect(NOT_INTERESTED);
    await answerAll();
    view.fixture.detectChanges();
    view.tap('Complete');
    await answerAll();
    expect(server.rows.tasks.get('open')).toMatchObject({ completed: true, skipped: false });
  });
});

describe('the mark of a "no" goes with a new reach-out', () => {
  const act = <C>(component: Type<C>, inputs: Record<string, unknown>, does: (modal: C) => unknown) =>
    does(render(component, inputs).instance);

  it.each<[string, ContactType, () => unknown]>([
    ['by hand', Not_Interested, () => act(AddTaskModalComponent, { contact: mei() }, modal => modal.addTaskAction())],
    ['to a prospect', Prospect, () => act(AddTaskModalComponent, { contact: mei() }, modal => modal.addTaskAction())],
    [
      'to somebody not sorted',
      No_Contact_Type,
      () => act(ReachoutSchedulerModalComponent, { contact: mei() }, modal => modal.save()),
    ],
    [
      'for a list',
      Not_Interested,
      () =>
        act(CampaignActionsModalComponent, { campaign: new Campaign({ id: 'list' }) }, modal =>
          modal.addTaskForContact(mei()),
        ),
    ],
    [
      'after sorting',
      Not_Interested,
      () =>
        act(CategoriseContactModalComponent, { contact: mei() }, modal => {
          modal.selectContactType(Prospect);
          modal.save();
        }),
    ],
    [
      'as a prospect',
      Not_Interested,
      () =>
        act(AddProspectModalComponent, { contact: mei(), step: AddProspectStep.ReachoutScheduler }, modal => {
          modal.setDate(new Date());
          modal.save();
        }),
    ],
    [
      'in bulk',
      Not_Interested,
      () => act(BulkCategorizeProspectsModalComponent, { contacts: [mei()] }, modal => modal.save()),
    ],
    ["of the app's own", No_Contact_Type, () => TestBed.inject(FillFunnelQuery).fillFunnelWithReachouts(1)],
  ])('%s', async (_, type, reachOut) => {
    given(type, NOT_INTERESTED);
    store().dispatch(new UpdateCampaignSuccess(new Campaign(server.put('campaigns', { id: 'list' }))));
    reachOut();
    await answerAll();
    expect(sorted()).toEqual([Prospect, NORMAL]);
  });
});

describe('one completion has one follow-up', () => {
  const tasks = () => TestBed.inject(TasksFacade);
  const planned = () => openTasks().find(({ id }) => id !== 'by hand')!;
  const inDays = (days: number) => dayjs().add(days, 'days');
  /** The days of what is open on the server, the one planned by hand among them. */
  const openDays = () =>
    [...server.rows.tasks.values()]
      .filter(task => !task['completed'] && !task['skipped'])
      .map(task => dayjs(task['date_assigned'] as string).diff(dayjs().startOf('day'), 'days'));
  const loseNetwork = (isLost: boolean) => vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(!isLost);
  const answerPost = (fate: Fate) => {
    const post = server.calls.find(({ request }) => request.method === 'POST')!;
    server.serve(post, fate);
    server.deliver(post);
  };

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
  });
  afterEach(() => vi.restoreAllMocks());

  it.each<[string, () => unknown]>([
    ['that the user has moved', () => tasks().updateTask(rescheduleTask(planned(), inDays(1).toDate()))],
    ['that the user has taken off', () => tasks().updateTask(skipTask(planned()))],
    ['that the user has deleted', () => tasks().bulkRemoveTasks([planned()])],
    ['that is done', () => tasks().updateTask(completeTask(planned()))],
  ])('after another one %s', async (_, act) => {
    given(Prospect, NORMAL, [completed, new Task({ ...followup, id: 'by hand', date_assigned: inDays(3).format() })]);
    say(FENCE);
    await answerAll();
    expect(openDays()).toEqual([3, 60]);
    act();
    await answerAll();
    say(HOT);
    await answerAll();
    expect(openDays()).toEqual([3, 14]);
  });

  it.each<[string, () => unknown]>([
    ['on its way', () => undefined],
    ['refused', () => answerPost('refused')],
    [
      'lost from sight',
      () => {
        loseNetwork(true);
        answerPost('lost');
      },
    ],
  ])('when the first one is %s', async (_, meanwhile) => {
    given(Prospect, NORMAL, [completed]);
    say(FENCE);
    meanwhile();
    await new Promise(resolve => setTimeout(resolve));
    loseNetwork(false);
    say(CHANCE);
    say(HOT);
    await answerAll();
    expect(openDays()).toEqual([14]);
  });

  it('when its move was refused', async () => {
    given(Prospect, NORMAL, [completed]);
    say(FENCE);
    await answerAll();
    say(CHANCE);
    await new Promise(resolve => setTimeout(resolve));
    server.calls.forEach(call => server.serve(call, 'refused'));
    await answerAll();
    expect(openDays()).toEqual([60]);
    say(HOT);
    await answerAll();
    expect(openDays()).toEqual([14]);
  });

  it.each([Prospect, ContactType.Customer])('or none, if a %s says no while it is on its way', async type => {
    given(type, NORMAL, [completed]);
    say(HOT);
    say(NOT_INTERESTED);
    await answerAll();
    expect(openDays()).toEqual([]);

    say(HOT);
    say(NOT_INTERESTED);
    say(FENCE);
    await answerAll();
    expect(openDays()).toEqual([60]);
  });

  it('also where the user picks its day', async () => {
    const checkin = new Task({
      id: 'checkin',
      contact_id: 'mei',
      task_type: TaskType.CustomerCheckin,
      completed: true,
    });
    given(ContactType.Customer, undefined, [checkin]);
    for (const days of [7, 30]) {
      const inputs = { contact: mei(), task: checkin, taskType: TaskType.CustomerCheckin };
      const { instance } = render(FollowupSchedulerModalComponent, inputs);
      instance.setDate(inDays(days).toDate());
      instance.save();
      await answerAll();
      expect(openDays()).toEqual([days]);
    }
  });
});

import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Content } from '@marlo/core/classes/content/content';
import { changesOf } from '@marlo/core/classes/record';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Task } from '@marlo/core/classes/tasks/task';
import { campaignEnd } from '@marlo/core/components/campaigns/campaign-end';
import { TabType } from '@marlo/core/components/campaigns/campaign-tabs';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import {
  CreateCampaignAndTasksSuccess,
  LoadAllCampaignsSuccess,
  LoadLatestCampaigns,
  LoadLatestCampaignsError,
  LoadLatestCampaignsSuccess,
  UpdateCampaign,
  UpdateCampaignSuccess,
} from '@marlo/core/store/actions/campaigns.actions';
import {
  AddContactSuccess,
  LoadAllContactsSuccess,
  UpdateContactSuccess,
} from '@marlo/core/store/actions/contacts.actions';
import {
  AddManyTasksSuccess,
  LoadAllTasksSuccess,
  LoadLatestTasks,
  LoadLatestTasksError,
  LoadLatestTasksSuccess,
  UpdateManyTaskSuccess,
} from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { CustomListsFacade } from '@marlo/core/store/facades/custom-lists.facade';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { selectEntitiesCampaign } from '@marlo/core/store/selectors/campaigns.selectors';
import { dayStart } from '@marlo/core/utils/calendar-day';
import { Action, Store } from '@ngrx/store';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { ContentSenderComponent } from '../content/sharing/content-sender/content-sender.component';
import { MarloModalService } from '../services/marlo-modal.service';
import { OwnModal } from '../services/own-modal';
import { AddCampaignModalComponent } from './add-campaign-modal/add-campaign-modal.component';
import { CampaignActionsModalComponent } from './campaign-actions-modal/campaign-actions-modal.component';
import { CampaignAutoCompleterComponent } from './campaign-autocompleter/campaign-autocompleter.component';
import { CampaignDetailModalComponent } from './campaign-detail-modal/campaign-detail-modal.component';
import { CampaignEditorComponent } from './campaign-editor/campaign-editor.component';
import { EditCampaignModalComponent } from './edit-campaign-modal/edit-campaign-modal.component';

const { Prospect, Customer, Non_Integrated_Customer, Downline, Maybe_Later } = ContactType;
const day = (later: number) => new Date(dayStart(later)).toISOString();
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const settle = () => new Promise(resolve => setTimeout(resolve));
const accept = async <T>(value: T) => ({ ok: true as const, value });
const store = (list: Campaign) => {
  dispatch(new UpdateCampaignSuccess(list));
  return accept(list);
};
const storeTasks = (tasks: Task[]) => {
  dispatch(new UpdateManyTaskSuccess(tasks));
  return accept(tasks);
};
const whose = (tasks: readonly Task[] = []) => tasks.map(task => task.contact_id).sort();

const campaign = new Campaign({ id: 'list', name: 'Fair', date_expired: day(7), contact_types_include: [Prospect] });
const types = {
  open: Prospect,
  done: Prospect,
  skipped: Prospect,
  buyer: Customer,
  member: Downline,
  later: Maybe_Later,
};
const contacts = Object.entries(types).map(([id, contact_type]) => new Contact({ id, contact_type }));

function reachOut(contact_id: string, values: Partial<Task> = {}): Task {
  const dates = { date_assigned: day(-1), date_expired: day(7) };
  return new Task({
    id: contact_id,
    contact_id,
    campaign_id: 'list',
    task_type: TaskType.CampaignReachout,
    ...dates,
    ...values,
  });
}

function spyOnWrites() {
  const [tasks, lists] = [TestBed.inject(TasksFacade), TestBed.inject(CustomListsFacade)];
  return {
    create: vi.spyOn(lists, 'createCustomListAndTasks').mockImplementation(accept),
    update: vi.spyOn(lists, 'updateCustomList').mockImplementation(store),
    added: vi.spyOn(tasks, 'bulkAddTasks').mockImplementation(accept),
    removed: vi.spyOn(tasks, 'bulkRemoveTasks').mockImplementation(accept),
    changed: vi.spyOn(tasks, 'updateManyTasks').mockImplementation(storeTasks),
    addTask: vi.spyOn(tasks, 'addTask').mockImplementation(accept),
    updateTask: vi.spyOn(tasks, 'updateTask').mockImplementation(accept),
    updateContact: vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact').mockImplementation(accept),
    notice: vi.spyOn(TestBed.inject(MarloFacade), 'sendMarloNotification'),
  };
}

let writes: ReturnType<typeof spyOnWrites>;

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([]), { provide: MarloModalService, useValue: {} }] });
  dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
  dispatch(new CreateCampaignAndTasksSuccess(campaign));
  writes = spyOnWrites();
});
afterEach(() => vi.useRealTimers());

function loadAll(): void {
  dispatch(new LoadAllContactsSuccess(contacts));
  const done = reachOut('done', { completed: true, date_completed: day(0) });
  dispatch(new LoadAllTasksSuccess([reachOut('open'), done, reachOut('skipped', { skipped: true })]));
}

describe('with a slow server', () => {
  const never = () => new Promise<never>(() => undefined);

  it('a list is not saved before all contacts are in', () => {
    dispatch(new AddContactSuccess(contacts[0]));
    const { instance } = render(CampaignEditorComponent, { campaign, editing: true });
    expect(instance.disabled()).toBe(true);
    loadAll();
    expect(instance.disabled()).toBe(false);
  });

  it('nobody gets a second reach-out while the first is under way', async () => {
    loadAll();
    writes.addTask.mockImplementation(never);
    writes.added.mockImplementation(never);
    const sheet = render(CampaignActionsModalComponent, { campaign }).instance;
    const addByHand = (id: string) => sheet.addTaskForContact(contacts.find(contact => contact.id === id)!);
    await addByHand('buyer');
    await addByHand('buyer');

    const editor = render(CampaignEditorComponent, { campaign, editing: true }).instance;
    editor.change({ contact_types_include: [Customer, Downline] });
    editor.saveCampaign();
    editor.addOnly();
    await addByHand('member');
    await settle();
    const sent = [...writes.addTask.mock.calls, ...writes.added.mock.calls].flat(2);
    expect(whose(sent)).toEqual(['buyer', 'member']);
  });
});

describe('the editor', () => {
  beforeEach(loadAll);
  const stored = () => TestBed.inject(Store).selectSignal(selectEntitiesCampaign)()['list'];
  const edit = () => render(CampaignEditorComponent, { campaign: stored(), editing: true });

  it('offers who has said no only where the list has asked for them', () => {
    const chips = (prospect_status_include: ProspectStatus[]) => {
      const values = new Campaign({ ...campaign, prospect_status_include });
      const { instance, act, texts } = render(CampaignEditorComponent, { campaign: values, editing: true });
      act(() => instance.change({ prospect_status_include: [] }));
      return texts('.chip').filter(text => /^not interested$/i.test(text)).length;
    };
    expect([chips([]), chips([ProspectStatus.HOT]), chips([ProspectStatus.NOT_INTERESTED])]).toEqual([0, 0, 1]);
  });

  it('needs a name, an end and somebody, and creates the list once', () => {
    const { instance } = render(CampaignEditorComponent);
    instance.change({ name: 'New', date_expired: new Date() });
    expect(instance.disabled()).toBe(true);
    instance.toggleContactType(Prospect);
    expect([instance.disabled(), instance.showProspectStatus(), instance.showAccountStatus()]).toEqual([
      false,
      true,
      false,
    ]);
    instance.saveCampaign();
    instance.saveCampaign();
    expect(writes.create).toHaveBeenCalledOnce();
  });

  it.each([
    ['aubrel', Customer, [], ['buyer', 'typed in']],
    ['aubrel', Customer, [Customer], []],
    ['aubrel', Customer, [Non_Integrated_Customer], []],
    ['other', Non_Integrated_Customer, [], ['buyer', 'typed in']],
  ])('at %s, a tap on "%s" in a list of %j leaves it with %j', (partner_mlm, type, contact_types_include, taken) => {
    dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm })));
    dispatch(new AddContactSuccess(new Contact({ id: 'typed in', contact_type: Non_Integrated_Customer })));
    const list = new Campaign({ contact_types_include });
    const { act, all, instance } = render(CampaignEditorComponent, { campaign: list, editing: true });
    act(() => all('.chip')[instance.availableContactTypes().indexOf(type)].click());
    expect(instance.getContactsForCampaignFilters().map(({ id }) => id)).toEqual(taken);
    expect(all('.chip[aria-pressed=true]')).toHaveLength(taken.length ? 1 : 0);
  });

  it('is named by a text, and by no blank alone', () => {
    const { act, all, instance } = render(CampaignEditorComponent);
    const named = ['Summer ', ' '].map(value => {
      act(() => Object.assign(all('input')[0], { value }).dispatchEvent(new Event('input')));
      return instance.editingCampaign().name;
    });
    expect(named).toEqual(['Summer', '']);
  });

  it.each([
    ['once', [], ['AUSTIN', 'Texas']],
    ['also as the list writes it', ['austin'], ['AUSTIN', 'Texas', 'austin']],
  ])('offers each place %s', (_, geo_tags_include, offered) => {
    dispatch(new AddContactSuccess(new Contact({ id: 'a', city: 'AUSTIN' })));
    dispatch(new AddContactSuccess(new Contact({ id: 'b', city: 'Austin', region: 'Texas' })));
    const { fixture, instance } = render(CampaignEditorComponent, {
      campaign: new Campaign({ geo_tags_include }),
      editing: true,
    });
    const rows = fixture.debugElement.queryAll(By.directive(CampaignAutoCompleterComponent));
    expect(rows[0].componentInstance.items()).toEqual(offered);
    expect(instance.editingCampaign().geo_tags_include).toEqual(geo_tags_include);
  });

  it('has a button that takes no tap before the list can be made', () => {
    const { fixture, act, tap } = render(AddCampaignModalComponent);
    const editor = fixture.debugElement.query(By.directive(CampaignEditorComponent)).componentInstance;
    const create = vi.spyOn(editor as CampaignEditorComponent, 'saveCampaign');
    tap('Create');
    expect(create).not.toHaveBeenCalled();
    act(() => editor.change({ name: 'New', date_expired: new Date(), contact_types_include: [Prospect] }));
    tap('Create');
    expect(create).toHaveBeenCalledOnce();
  });

  it.each([
    ['nothing', {}, 0, []],
    ['the name', { name: 'Other' }, 1, []],
    ['the end', { date_expired: new Date(dayStart(9)) }, 1, ['done', 'open', 'skipped']],
  ])('saves what follows from changing %s', async (_, values, updates, moved) => {
    const { instance } = edit();
    instance.change(values);
    instance.saveCampaign();
    await settle();
    expect(writes.update).toHaveBeenCalledTimes(updates);
    expect(whose(writes.changed.mock.lastCall?.[0])).toEqual(moved);
    expect(writes.notice).toHaveBeenCalledOnce();
  });

  it.each([
    [[Prospect, Customer], ['Add'], 'Add', ['buyer'], [], ['skipped']],
    [[], ['Remove'], 'Remove', [], ['open', 'skipped'], []],
    [[Customer], ['Only add', 'Add and remove'], 'Only add', ['buyer'], [], []],
    [[Customer], ['Only add', 'Add and remove'], 'Add and remove', ['buyer'], ['open', 'skipped'], []],
  ])('asks before the types %j change its tasks', async (contact_types_include, offered, chosen, ...expected) => {
    const { instance, act, tap, buttonNames } = edit();
    instance.change({ contact_types_include });
    act(() => instance.saveCampaign());
    expect(buttonNames()).toEqual([...offered, 'Cancel']);
    expect(writes.update).not.toHaveBeenCalled();
    tap(chosen);
    await settle();
    expect([writes.added, writes.removed, writes.changed].map(write => whose(write.mock.lastCall?.[0]))).toEqual(
      expected,
    );
  });

  it('asks nothing about people while its filters are unchanged, and gives its end to those who lack it', async () => {
    dispatch(new AddContactSuccess(new Contact({ id: 'new', contact_type: Prospect })));
    dispatch(new AddManyTasksSuccess([reachOut('buyer', { date_expired: day(8) })]));
    const { instance } = edit();
    instance.change({ name: 'New' });
    expect(instance.disabled()).toBe(false);
    instance.saveCampaign();
    await settle();
    expect(writes.update).toHaveBeenCalledOnce();
    expect([writes.added, writes.removed, writes.changed].map(write => whose(write.mock.lastCall?.[0]))).toEqual([
      [],
      [],
      ['buyer'],
    ]);
  });

  it.each([
    ['Only add', ['done', 'member', 'open', 'skipped']],
    ['Add and remove', ['done', 'member']],
  ])('moves the end of all who stay after "%s"', async (chosen, moved) => {
    dispatch(new AddManyTasksSuccess([reachOut('member', { task_type: TaskType.CampaignFollowup })]));
    const { instance, act, tap } = edit();
    instance.change({ date_expired: day(9), contact_types_include: [Customer] });
    act(() => instance.saveCampaign());
    tap(chosen);
    await settle();
    const [added, changed] = [writes.added, writes.changed].map(write => write.mock.lastCall![0]);
    expect([added, changed].map(whose)).toEqual([['buyer'], moved]);
    expect(new Set([...added, ...changed].map(task => task.date_expired))).toEqual(new Set([day(9)]));
  });

  it('keeps the tasks of whom another device has reached while it asks', async () => {
    dispatch(new AddManyTasksSuccess([reachOut('later')]));
    const { instance, act, tap } = edit();
    instance.change({ contact_types_include: [Customer] });
    act(() => instance.saveCampaign());
    dispatch(new AddManyTasksSuccess([reachOut('open', { completed: true })]));
    tap('Add and remove');
    await settle();
    expect(whose(writes.removed.mock.lastCall?.[0])).toEqual(['later', 'skipped']);
  });

  it('adds nobody whom another device has added while it asks, and takes the end that was set there', async () => {
    dispatch(new AddContactSuccess(new Contact({ id: 'second', contact_type: Customer })));
    writes.update.mockImplementation(list => store(new Campaign({ ...list, date_expired: day(9) })));
    const { instance, act, tap } = edit();
    instance.change({ contact_types_include: [Prospect, Customer] });
    act(() => instance.saveCampaign());
    dispatch(new AddManyTasksSuccess([reachOut('second')]));
    tap('Add');
    await settle();
    const [added] = writes.added.mock.lastCall!;
    expect([whose(added), added[0].date_expired]).toEqual([['buyer'], day(9)]);
  });

  it('sends what it shows of an earlier save, which may still fail', () => {
    dispatch(new UpdateCampaign(new Campaign({ ...stored(), name: 'Market' })));
    const { instance } = edit();
    instance.change({ date_expired: day(9) });
    instance.saveCampaign();
    expect(changesOf(writes.update.mock.lastCall![0])).toEqual({ id: 'list', name: 'Market', date_expired: day(9) });
  });

  it('takes back what an earlier save shows, which may still arrive', () => {
    dispatch(new UpdateCampaign(new Campaign({ ...stored(), name: 'Market' })));
    const { instance } = edit();
    instance.change({ name: campaign.name });
    instance.saveCampaign();
    expect(changesOf(writes.update.mock.lastCall![0])).toEqual({ id: 'list', name: campaign.name });
  });

  it('sends the end of an earlier save again, and gives it to nobody while it is refused', async () => {
    dispatch(new UpdateCampaign(new Campaign({ ...stored(), date_expired: day(9) })));
    writes.update.mockResolvedValueOnce({ ok: false, error: 400 });
    edit().instance.saveCampaign();
    await settle();
    expect(changesOf(writes.update.mock.lastCall![0])).toEqual({ id: 'list', date_expired: day(9) });
    [writes.notice, writes.changed].forEach(write => expect(write).not.toHaveBeenCalled());
  });

  it('takes along the people and the end of an earlier save that is refused meanwhile', async () => {
    const values = { contact_types_include: [Prospect, Customer], date_expired: day(9) };
    const first = edit();
    first.instance.change(values);
    first.act(() => first.instance.saveCampaign());
    dispatch(new UpdateCampaign(new Campaign({ ...stored(), ...values })));
    writes.update.mockResolvedValueOnce({ ok: false, error: 400 });
    first.tap('Add');
    const { instance } = edit();
    await settle();
    instance.change({ name: 'Market' });
    instance.saveCampaign();
    await settle();
    const [added, changed] = [writes.added, writes.changed].map(write => write.mock.lastCall?.[0]);
    expect([added, changed].map(whose)).toEqual([['buyer'], ['done', 'open', 'skipped']]);
  });

  it('keeps the edits over a refresh and a cancelled question', async () => {
    const { instance, act, set, tap, all } = edit();
    instance.change({ name: 'Typed', contact_types_include: [Customer] });
    set({ campaign: new Campaign({ ...campaign, name: 'Refreshed' }) });
    act(() => instance.saveCampaign());
    tap('Cancel');
    await settle();
    expect(all<HTMLInputElement>('input')[0].value).toBe('Typed');
  });

  it('shows a tag that the app has set by its text', () => {
    dispatch(new AddContactSuccess(new Contact({ id: 'sampled', system_tags: ['samples_sent'] })));
    const { instance, act, all } = edit();
    act(() => instance.change({ partner_products_tags_include: ['samples_sent'] }));
    expect(all('campaign-autocompleter .list-row__title')[0].textContent).toBe('Samples sent');
  });

  it('keeps in the history who is completed before the list is saved', async () => {
    let saved!: () => void;
    writes.update.mockImplementation(list => new Promise(resolve => (saved = () => resolve(store(list)))));
    const { instance, act, tap } = edit();
    instance.change({ contact_types_include: [Customer] });
    act(() => instance.saveCampaign());
    tap('Add and remove');
    dispatch(new AddManyTasksSuccess([reachOut('open', { completed: true })]));
    saved();
    await settle();
    expect(whose(writes.removed.mock.lastCall?.[0])).toEqual(['skipped']);
  });

  it.each([
    ['its end', { date_expired: day(9) }, 'Save', []],
    ['its people', { contact_types_include: [Customer] }, 'Add and remove', ['buyer']],
  ])(
    'sends again what was refused when %s changed, and nothing else after that',
    async (_, values, chosen, joining) => {
      writes.changed.mockResolvedValueOnce({ ok: false, error: 400 });
      const first = edit();
      first.instance.change(values);
      first.act(() => first.instance.saveCampaign());
      if (chosen !== 'Save') {
        first.tap(chosen);
      }
      await settle();
      expect([writes.update.mock.calls.length, writes.notice.mock.calls.length]).toEqual([1, 0]);
      for (const times of [2, 2]) {
        edit().instance.saveCampaign();
        await settle();
        expect([writes.update, writes.changed].map(write => write.mock.calls.length)).toEqual([1, times]);
        expect(whose(writes.added.mock.lastCall![0])).toEqual(joining);
      }
    },
  );

  it.each([
    ['sends again who could not join', 'added', ['buyer', 'member']],
    ['removes nobody who is to stay by now', 'removed', []],
  ] as const)('%s when the save before is refused while it asks', async (_, write, sent) => {
    let refuse!: () => void;
    writes[write].mockImplementationOnce(
      () => new Promise(resolve => (refuse = () => resolve({ ok: false, error: 400 }))),
    );
    const ask = (...contact_types_include: ContactType[]) => {
      const { instance, act, tap } = edit();
      instance.change({ contact_types_include });
      act(() => instance.saveCampaign());
      return tap;
    };
    ask(Customer)('Add and remove');
    await settle();
    const answer = ask(Customer, Downline);
    refuse();
    await settle();
    answer('Only add');
    await settle();
    expect(whose(writes[write].mock.lastCall?.[0])).toEqual(sent);
  });
});

describe('adding somebody by hand', () => {
  beforeEach(loadAll);

  it.each([
    ['done', [0, 0, 0]],
    ['skipped', [0, 1, 0]],
    ['buyer', [1, 0, 0]],
    ['later', [1, 0, 1]],
  ])('%s: new tasks, restored tasks and new prospects are %j', async (id, expected) => {
    const { instance, fixture } = render(CampaignActionsModalComponent, { campaign });
    fixture.destroy();
    await instance.addTaskForContact(contacts.find(contact => contact.id === id)!);
    expect([writes.addTask, writes.updateTask, writes.updateContact].map(write => write.mock.calls.length)).toEqual(
      expected,
    );
  });

  it.each([Customer, ContactType.Not_Interested])(
    'leaves who is sorted as %s meanwhile as they are',
    async contact_type => {
      const contact = contacts.at(-1)!;
      writes.update.mockImplementationOnce(list => {
        dispatch(new UpdateContactSuccess(new Contact({ ...contact, contact_type })));
        return store(list);
      });
      await render(CampaignActionsModalComponent, { campaign }).instance.addTaskForContact(contact);
      expect([writes.addTask, writes.updateContact].map(write => write.mock.calls.length)).toEqual([1, 0]);
    },
  );

  it('sends the task first, and the new prospect whatever becomes of it', async () => {
    writes.addTask.mockResolvedValue({ ok: false, error: 400 });
    await render(CampaignActionsModalComponent, { campaign }).instance.addTaskForContact(contacts.at(-1)!);
    const [[task], [contact]] = [writes.addTask, writes.updateContact].map(write => write.mock.invocationCallOrder);
    expect(task).toBeLessThan(contact);
  });
});

describe('a list on show', () => {
  beforeEach(loadAll);

  it.each([
    ['the list', CampaignDetailModalComponent, { customListId: 'list' }],
    ['its editor', EditCampaignModalComponent, { customListId: 'list' }],
    ['its actions', CampaignActionsModalComponent, { campaign }],
  ])('%s closes when another device has deleted it', (_, component: Type<unknown>, inputs) => {
    const close = vi.spyOn(OwnModal.prototype, 'dismiss').mockClear().mockReturnValue();
    const { act } = render(component, inputs);
    act(() => dispatch(new LoadAllCampaignsSuccess([new Campaign({ ...campaign, name: 'Renamed' })])));
    expect(close).not.toHaveBeenCalled();
    act(() => dispatch(new LoadAllCampaignsSuccess([])));
    expect(close).toHaveBeenCalledOnce();
  });

  it('is fetched when its notice was quicker, and is said to be missing only after that', () => {
    dispatch(new LoadAllCampaignsSuccess([campaign]));
    vi.spyOn(TestBed.inject(CustomListsFacade), 'loadLatestCampaignsOrAll').mockImplementation(() =>
      dispatch(new LoadLatestCampaigns()),
    );
    vi.spyOn(TestBed.inject(TasksFacade), 'loadLatestTasksOrAll').mockImplementation(() =>
      dispatch(new LoadLatestTasks()),
    );
    const { act, texts } = render(CampaignDetailModalComponent, { customListId: 'new' });
    const after = (action: Action) => {
      act(() => dispatch(action));
      return texts('until-loaded p, until-loaded button, marlo-tab').join();
    };
    const [isLoading, isMissing] = ['Loading…', "This list hasn't loaded yet, or it has been deleted."];
    const list = new Campaign({ ...campaign, id: 'new' });
    const task = reachOut('buyer', { campaign_id: 'new' });
    expect(after(new LoadLatestTasksSuccess([], '1'))).toBe(isLoading);
    expect(after(new LoadLatestCampaignsError({ status: 503 }))).toContain('Try again');
    expect(after(new LoadLatestCampaignsSuccess([], '1'))).toBe(isMissing);
    expect(after(new LoadLatestTasks())).toBe(isLoading);
    expect(after(new LoadLatestCampaignsSuccess([list], '2'))).toBe(isLoading);
    const isEmpty = after(new LoadLatestTasksSuccess([], '2'));
    expect(isEmpty).toContain('Today (0)');
    // no later refresh hides it
    expect(after(new LoadLatestTasks())).toBe(isEmpty);
    expect(after(new LoadLatestTasksError({ status: 503 }))).toBe(isEmpty);
    expect(after(new LoadLatestTasksSuccess([task], '3'))).toBe('Today (1),Later (0),People (1)');
  });

  it('divides its tasks by day, and leaves the completed ones when there are none', () => {
    dispatch(
      new AddManyTasksSuccess([
        reachOut('buyer', { date_assigned: day(5) }),
        reachOut('member', { date_assigned: day(1) }),
      ]),
    );
    const { instance } = render(CampaignDetailModalComponent, { customListId: 'list' });
    expect(instance.futureTasks().map(task => task.id)).toEqual(['member', 'buyer']);
    instance.toggleCompleted();
    expect([whose(instance.todaysTasks()), instance.modalTheme()]).toEqual([['done'], 'COMPLETED']);
    instance.activeTab.set(TabType.LATER);
    expect(instance.modalTheme()).toBe('CUSTOMLISTS');
    dispatch(new AddManyTasksSuccess([reachOut('done')]));
    expect(whose(instance.todaysTasks())).toEqual(['done', 'open']);
  });

  it('picks whom its tab shows, done or still to do', () => {
    dispatch(new LoadAllContactsSuccess(contacts.map(contact => new Contact({ ...contact, phone: '1' }))));
    dispatch(new AddManyTasksSuccess([reachOut('buyer')]));
    const { instance } = render(CampaignDetailModalComponent, { customListId: 'list' });
    const { today } = instance.selectedContacts;
    today.toggleAll();
    expect(today.ids()).toEqual(['open', 'buyer']);
    dispatch(new AddManyTasksSuccess([reachOut('buyer', { completed: true, date_completed: day(0) })]));
    expect(today.ids()).toEqual(['open']);
    instance.toggleCompleted();
    today.toggleAll();
    expect(today.ids()).toEqual(['done', 'buyer']);
  });

  it('sends to its members without those taken off, and picks nobody for the next message', async () => {
    dispatch(new LoadAllContactsSuccess(contacts.map(contact => new Contact({ ...contact, phone: '1' }))));
    const open = vi.fn(async (_load, _inputs, { onShown }) => onShown());
    Object.assign(TestBed.inject(MarloModalService), { open });
    const { instance, fixture, act, tap } = render(CampaignDetailModalComponent, { customListId: 'list' });
    tap('Send content');
    act(() => instance.activeTab.set(TabType.INCLUDED));
    const { today, included } = instance.selectedContacts;
    [today, included].forEach(recipients => recipients.toggleAll());
    const sender = fixture.debugElement.query(By.directive(ContentSenderComponent)).componentInstance;
    act(() => sender.selectedContent.set(new Content({ id: 1 })));
    tap('Send');
    expect(open.mock.lastCall?.[1].selectedContacts).toEqual(['open', 'done']);
    expect([today.ids(), included.ids()]).toEqual([[], []]);
  });

  it.each([
    ['2026-05-12T08:59', 1, false, false],
    ['2026-05-12T09:00', 2, false, false],
    ['2026-05-10T23:59', 0, true, false],
    ['2026-05-09T09:00', 0, true, true],
  ])('that ends %s has %i days left on the morning of 10 May', (date_expired, ...expected) => {
    vi.useFakeTimers({ now: new Date(2026, 4, 10, 9) });
    const end = TestBed.runInInjectionContext(() => campaignEnd(() => new Campaign({ date_expired })));
    expect([end.daysLeft(), end.isExpiring(), end.isExpired()]).toEqual(expected);
  });
});

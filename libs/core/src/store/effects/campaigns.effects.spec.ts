/*
 * Checks how campaigns, their tasks and the firm's templates behave in the store while a fake back
 * end answers, refuses or is slow. Facades or plain actions start a change, the effects send it,
 * and the tests read the store before and after each answer. Many checks rest on when a call goes
 * out: deletions wait for other writes, and `settle` gives them time to move on.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { Campaign } from '../../classes/tasks/campaign';
import { CampaignTemplate } from '../../classes/tasks/campaign-template';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ofAction } from '../actions/action';
import * as templateActions from '../actions/campaign-templates.actions';
import { DeleteCampaign } from '../actions/campaigns.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { CampaignTemplatesFacade } from '../facades/campaign-templates.facade';
import { CustomListsFacade } from '../facades/custom-lists.facade';
import { TasksFacade } from '../facades/tasks.facade';
import { campaignTemplatesReducer } from '../reducers/campaign-templates.reducer';
import { campaignsReducer } from '../reducers/campaigns.reducer';
import { contactsReducer } from '../reducers/contacts.reducer';
import { tasksReducer } from '../reducers/tasks.reducer';
import { userReducer } from '../reducers/user.reducer';
import { selectAllCampaignTemplates } from '../selectors/campaign-templates.selectors';
import { selectAllCampaigns } from '../selectors/campaigns.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';
import { CampaignTemplatesEffects } from './campaign-templates.effects';
import { CampaignsEffect } from './campaigns.effects';
import { TasksEffect } from './tasks.effects';

const API = 'https://api.test/api/v1';
const TEMPLATES = `${API}/aubrel/campaign-template`;
const SERVER_ERROR = { status: 500, statusText: 'Server Error' };
const NOT_FOUND = { status: 404, statusText: 'Not Found' };
/**
 * A timer's callback runs after the promises that are ready, so awaiting this lets chains of
 * promises finish. Without it a deletion that has just become free would not have been sent yet.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));
const REFUSED = { status: 400, statusText: 'Bad Request' };

describe('the campaigns', () => {
  let store: Store;
  let http: HttpTestingController;
  let lists: CustomListsFacade;

  // Reads the store anew at each call, so the result is the state at that moment, also between a
  // change and its answer.
  const campaignNames = () =>
    store
      .selectSignal(selectAllCampaigns)()
      .map(({ name }) => name);
  const taskIds = () =>
    store
      .selectSignal(selectAllTasks)()
      .map(({ id }) => id);

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          campaigns: campaignsReducer,
          campaignTemplates: campaignTemplatesReducer,
          contacts: contactsReducer,
          tasks: tasksReducer,
          user: userReducer,
        }),
        provideEffects(CampaignsEffect, CampaignTemplatesEffects, TasksEffect),
      ],
    });
    loadEnglishTexts();
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    lists = TestBed.inject(CustomListsFacade);
    // The addresses are built from this user: campaigns and tasks lie under the `pk`, 7, and
    // templates under the firm, `aubrel`.
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
  });

  it('come with the tasks that the back end makes for them, and leave after those still open', async () => {
    lists.createCustomListAndTasks(new Campaign({ name: 'Spring' }));
    // A single answer fills two slices, the campaign's and the tasks'.
    http.expectOne(`${API}/7/campaigns-auto-tasks`).flush({
      campaign: { id: 'c', name: 'Spring' },
      tasks: [
        { id: 'open', campaign_id: 'c' },
        { id: 'done', campaign_id: 'c', completed: true },
      ],
    });
    expect([campaignNames(), taskIds()]).toEqual([['Spring'], ['open', 'done']]);
    // The answer is plain JSON, but the selector has to hand out instances of the class.
    expect(store.selectSignal(selectAllTasks)()[0]).toBeInstanceOf(Task);

    store.dispatch(new DeleteCampaign(store.selectSignal(selectAllCampaigns)()[0]));
    // No deletion has been answered yet: the campaign and its open task leave at once, while the
    // completed task stays.
    expect([campaignNames(), taskIds()]).toEqual([[], ['done']]);
    // The campaign's own call is held back until its open task has been deleted.
    http.expectNone(`${API}/7/campaigns/c`);
    // deleted on another phone already
    http.expectOne({ method: 'DELETE', url: `${API}/7/tasks/open` }).flush(null, NOT_FOUND);
    // The 404 for the task counts as deleted, so the campaign's call follows. Its own 404 does not
    // bring the campaign back either.
    await settle();
    http.expectOne(`${API}/7/campaigns/c`).flush(null, NOT_FOUND);
    expect([campaignNames(), taskIds()]).toEqual([[], ['done']]);
  });

  it('show a change at once, and take it back when it is refused', async () => {
    lists.loadLatestCampaignsOrAll();
    http.expectOne(`${API}/7/campaigns`).flush([{ id: 'c', name: 'Spring' }]);
    lists.updateCustomList(new Campaign({ id: 'c', name: 'Summer' }));
    // The PUT is still open here, so the new name comes from the change made ahead; the 500 below
    // restores the old one.
    expect(campaignNames()).toEqual(['Summer']);
    http.expectOne(`${API}/7/campaigns/c`).flush(null, SERVER_ERROR);
    expect(campaignNames()).toEqual(['Spring']);

    // This object has only the id. The name that returns after the refusal must therefore come
    // from what the store held before.
    lists.deleteCustomList(new Campaign({ id: 'c' }));
    expect(campaignNames()).toEqual([]);
    await settle();
    http.expectOne(`${API}/7/campaigns/c`).flush(null, SERVER_ERROR);
    expect(campaignNames()).toEqual(['Spring']);
  });

  it('are deleted only after what was on its way to them', async () => {
    lists.loadLatestCampaignsOrAll();
    http.expectOne(`${API}/7/campaigns`).flush([{ id: 'c' }]);
    // The new task has no id until its POST is answered, so a deletion sent right away could not
    // include it.
    void TestBed.inject(TasksFacade).bulkAddTasks([new Task({ campaign_id: 'c' })]);
    void lists.deleteCustomList(new Campaign({ id: 'c' }));
    await settle();
    http.expectOne({ method: 'POST', url: `${API}/7/tasks` }).flush({ id: 'late', campaign_id: 'c' });
    await settle();
    // Having waited for the POST, the deletion now knows the id `late` and removes that task too.
    // `expectOne` is the check: it throws if the call is not there.
    http.expectOne({ method: 'DELETE', url: `${API}/7/tasks/late` });
  });

  it('have templates of the firm, whose saves go out in their order', () => {
    // Collects the answers in the order in which they arrive, to compare them as one list at the
    // end.
    const outcomes: Action[] = [];
    TestBed.inject(Actions)
      .pipe(
        ofAction(
          templateActions.UpdateCampaignTemplateSuccess,
          templateActions.AddCampaignTemplateError,
          templateActions.DeleteCampaignTemplateSuccess,
        ),
      )
      .subscribe(action => outcomes.push(action));
    TestBed.inject(CampaignTemplatesFacade).loadAllCampaignTemplates();
    http.expectOne(TEMPLATES).flush([{ id: 't', name: 'Launch' }]);

    const [first, second] = ['one', 'two'].map(name => new CampaignTemplate({ id: 't', name }));
    store.dispatch(new templateActions.UpdateCampaignTemplate(first));
    store.dispatch(new templateActions.UpdateCampaignTemplate(second));
    // Both updates have been dispatched, yet `expectOne` accepts only a single match. It passes
    // because the second PUT waits for the answer to the first.
    http.expectOne({ method: 'PUT', url: `${TEMPLATES}/t` }).flush(first);
    http.expectOne({ method: 'PUT', url: `${TEMPLATES}/t` }).flush(second);
    // The refused template must not stay in the list: only `two` is left afterwards.
    store.dispatch(new templateActions.AddCampaignTemplate(new CampaignTemplate({ name: 'refused' })));
    http.expectOne(TEMPLATES).flush(null, REFUSED);
    expect(
      store
        .selectSignal(selectAllCampaignTemplates)()
        .map(({ name }) => name),
    ).toEqual(['two']);

    store.dispatch(new templateActions.DeleteCampaignTemplate(second));
    // The reply has no body, but the last outcome below still names the template that was deleted.
    http.expectOne({ method: 'DELETE', url: `${TEMPLATES}/t` }).flush(null);
    expect(outcomes).toMatchObject([
      { campaignTemplate: { name: 'one' } },
      { campaignTemplate: { name: 'two' } },
      { error: { status: 400 } },
      { campaignTemplate: { name: 'two' } },
    ]);
    expect(store.selectSignal(selectAllCampaignTemplates)()).toEqual([]);
  });
});

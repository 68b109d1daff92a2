import { Component } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import { ofAction } from '../../store/actions/action';
import { LoadAllContactsSuccess } from '../../store/actions/contacts.actions';
import { AddManyTasks, LoadAllTasksSuccess, UpdateTask } from '../../store/actions/tasks.actions';
import { GetUserSuccess } from '../../store/actions/user.actions';
import { UserFacade } from '../../store/facades/user.facade';
import { contactsReducer } from '../../store/reducers/contacts.reducer';
import { onboardingReducer } from '../../store/reducers/onboarding.reducer';
import { partnerReducer } from '../../store/reducers/partner.reducer';
import { tasksReducer } from '../../store/reducers/tasks.reducer';
import { userReducer } from '../../store/reducers/user.reducer';
import { DailyBaseComponent } from './daily.base';

@Component({ template: '' })
class ScreenComponent extends DailyBaseComponent {
  readonly goBack = vi.fn();
}

const HOUR = 60 * 60 * 1000;
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();
const done = { completed: true, date_completed: new Date().toISOString() };

describe('the day', () => {
  let store: Store;
  let fixture: ComponentFixture<ScreenComponent>;
  let screen: ScreenComponent;

  const task = (id: string, task_type: TaskType, values: Values<Task> = {}) =>
    new Task({ id, task_type, contact_id: 'ann', date_assigned: inHours(-48), ...values });
  const groups = () =>
    screen
      .allTasks()
      .map(({ id, tasks, completedTasks }) => `${id}: ${tasks.length} open, ${completedTasks.length} done`);

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          contacts: contactsReducer,
          onboarding: onboardingReducer,
          partner: partnerReducer,
          tasks: tasksReducer,
          user: userReducer,
        }),
        provideEffects(),
      ],
    });
    store = TestBed.inject(Store);
    fixture = TestBed.createComponent(ScreenComponent);
    screen = fixture.componentInstance;
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, daily_type: DailyType.EasyDoesIt })));
  });

  it('has a group for each kind and each campaign, campaigns last', () => {
    const { Reachout, Followup, CampaignReachout, CampaignFollowup, Learning } = TaskType;
    store.dispatch(
      new LoadAllTasksSuccess([
        task('1', CampaignReachout, { campaign_id: 'spring' }),
        task('2', CampaignFollowup, { campaign_id: 'spring' }),
        task('3', CampaignFollowup, { campaign_id: 'spring', date_assigned: inHours(24 * 7), ...done }),
        task('4', CampaignReachout, { campaign_id: 'autumn', ...done }),
        task('5', Followup, { ...done, completed_by_marlo: true }),
        task('6', Followup),
        task('7', Reachout, { contact_id: undefined }),
        task('8', Learning),
      ]),
    );
    expect(groups()).toEqual(['follow_up: 1 open, 0 done', 'autumn: 0 open, 1 done', 'spring: 2 open, 1 done']);
    expect(screen.todayProgress()).toBe(40);
    expect(screen.tasksCompletedToday$().map(({ id }) => id)).toEqual(['autumn', 'spring']);
  });

  it('tells a screen when the group that it shows has gone', () => {
    store.dispatch(new LoadAllTasksSuccess([task('1', TaskType.Followup)]));
    screen.selectedTaskTypeOrCampaignID.set(TaskType.Followup);
    fixture.detectChanges();
    expect(screen.goBack).not.toHaveBeenCalled();
    store.dispatch(new UpdateTask(task('1', TaskType.Followup, { date_assigned: inHours(48) })));
    fixture.detectChanges();
    expect(screen.goBack).toHaveBeenCalledOnce();
  });

  it('is refilled once a new intensity is saved, which can be changed once a second', async () => {
    // the store freezes what it is given, a faked date with its whole clock
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const seen: (string | number | undefined)[] = [];
    TestBed.inject(Actions)
      .pipe(ofAction(AddManyTasks))
      .subscribe(({ tasks }) => seen.push(tasks.length));
    vi.spyOn(TestBed.inject(UserFacade), 'updateUser').mockImplementation(async user => {
      seen.push(user.daily_type);
      return { ok: true, value: user };
    });
    store.dispatch(new LoadAllContactsSuccess(Array.from({ length: 30 }, (_, id) => new Contact({ id: `c${id}` }))));

    screen.changeDailyType(DailyType.CrankItUp);
    await vi.advanceTimersByTimeAsync(500);
    screen.changeDailyType(DailyType.FreightTrain);
    expect(seen).toEqual([DailyType.CrankItUp, 10]);
    await vi.advanceTimersByTimeAsync(500);
    screen.changeDailyType(DailyType.EasyDoesIt);
    expect(seen).toEqual([DailyType.CrankItUp, 10, DailyType.EasyDoesIt]);
    vi.useRealTimers();
  });
});

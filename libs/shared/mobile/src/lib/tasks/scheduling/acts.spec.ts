import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Task } from '@marlo/core/classes/tasks/task';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { AddTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsEffect } from '@marlo/core/store/effects/contacts.effects';
import { TasksEffect } from '@marlo/core/store/effects/tasks.effects';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { getMarloNotification } from '@marlo/core/store/selectors/marlo.selectors';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { answerWrites } from '../../../../../../../src/testing/writes';
import { CampaignActionsModalComponent } from '../../campaigns/campaign-actions-modal/campaign-actions-modal.component';
import { AddContactModalComponent } from '../../contacts/adding/add-contact-modal/add-contact-modal.component';
import { CategoriseContactModalComponent } from '../../contacts/editing/categorise-contact-modal/categorise-contact-modal.component';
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
  const { fixture, instance } = render(component, inputs);
  return { close: () => fixture.destroy(), act: () => void act(instance) };
}

const schedule = () => show(ReachoutSchedulerModalComponent, { contact: mei() }, modal => modal.save());
const addTask = () => show(AddTaskModalComponent, { contact: mei() }, modal => modal.addTaskAction());
const sayHowItWent = () => {
  const task = new Task({ id: 'done', contact_id: 'mei', task_type: TaskType.Reachout, completed: true });
  return show(CompleteTaskModalComponent, { contact: mei(), task }, modal =>
    modal.categorizeProspect(ProspectStatus.HOT),
  );
};
const putOnList = () =>
  show(CampaignActionsModalComponent, { campaign: new Campaign({ id: 'list' }) }, modal =>
    modal.addTaskForContact(mei()),
  );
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

beforeEach(() => {
  open.mockReset();
  const modals = { open, dismissAll: vi.fn() };
  TestBed.configureTestingModule({
    providers: [provideWholeStore([TasksEffect, ContactsEffect]), { provide: MarloModalService, useValue: modals }],
  });
  const store = TestBed.inject(Store);
  store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
  store.dispatch(
    new AddContactSuccess(new Contact({ id: 'mei', first_name: 'Mei', prospect_status: ProspectStatus.NORMAL })),
  );
  store.dispatch(new AddTaskSuccess(new Task({ id: 'done', contact_id: 'mei', completed: true })));
});

describe.each([
  ['scheduling a reach-out', schedule, ['PATCH contacts', 'POST tasks']],
  ['adding a task', addTask, ['PATCH contacts', 'POST tasks']],
  ['saying how it went', sayHowItWent, ['PATCH contacts', 'POST tasks']],
  ['putting somebody on a list', putOnList, ['PATCH contacts', 'POST tasks']],
  ['categorising a contact', categorise, ['PATCH contacts']],
])('%s', (_, start, steps) => {
  const cases = steps.flatMap((step, index) => [
    { step, index, closed: false },
    { step, index, closed: true },
  ]);

  it.each(cases)(
    'sends what is missing after $step was refused; app closed: $closed',
    async ({ step, index, closed }) => {
      const first = start();
      first.act();
      first.act();
      expect((await answerWrites(step)).map(([name]) => name)).toEqual(steps.slice(0, index + 1));
      expect(open).not.toHaveBeenCalled();
      if (closed) {
        first.close();
      }
      (closed ? start() : first).act();
      expect((await answerWrites()).map(([name]) => name)).toEqual(steps.slice(index));
    },
  );
});

it.each([
  [schedule, 'Task added'],
  [addTask, 'Task added'],
  [sayHowItWent, 'Task added'],
  [categorise, 'Changes saved'],
  [addContact, 'Ada is in your contacts.'],
])('case %# leads nobody on who has closed it meanwhile, but says "%s"', async (start, notice) => {
  const { act, close } = start();
  act();
  close();
  await answerWrites();
  expect(open).not.toHaveBeenCalled();
  expect(select(getMarloNotification)?.message).toBe(notice);
});

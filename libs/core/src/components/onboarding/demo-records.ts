import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { DEMO_ID_PREFIX } from '../../constants/onboarding/demo-ids';
import { OrderFrequencyType } from '../../constants/orders/order-frequency-types';
import { TaskType } from '../../constants/task-types';
import { dayjs } from '../../utils/dates';

/** Everybody here is made up. */
const PEOPLE: readonly [first: string, last: string, ContactType, TaskType][] = [
  ['Poppy', 'Larkfield', ContactType.Prospect, TaskType.Reachout],
  ['Idris', 'Fernhollow', ContactType.Prospect, TaskType.Reachout],
  ['Mina', 'Oakhaven', ContactType.Prospect, TaskType.Reachout],
  ['Jonas', 'Willowmere', ContactType.Prospect, TaskType.Reachout],
  ['Alba', 'Thistlebrook', ContactType.Prospect, TaskType.Followup],
  ['Ravi', 'Maplecroft', ContactType.Prospect, TaskType.Followup],
  ['Noor', 'Hazelbank', ContactType.Customer, TaskType.Checkin],
  ['Elsa', 'Brightmoor', ContactType.Customer, TaskType.Checkin],
  ['Kofi', 'Rowanleigh', ContactType.Customer, TaskType.Checkin],
];

/** The one person whom the tutorial's screens are about, with a task, an order and what follows from them. */
export function createDemoStory(today: Date) {
  const inAWeek = dayjs(today).add(7, 'day').toDate();
  const mockContact = new Contact({
    id: `${DEMO_ID_PREFIX}98813bf4e123`,
    first_name: 'Theo',
    last_name: 'Ashgrove',
    picture_url: '/assets/img/mock-contacts/theo.svg',
    phone: '123456789',
    phone_override: '123456789',
    email: '',
    email_override: 'theo@mail.example',
    origin: 'manual',
    contact_type: ContactType.Prospect,
    contact_type_guessed: ContactType.Not_Interested,
    contact_type_guessed_percentage: 0.7520108819007874,
    tags: ['skincare'],
    prospect_status: ProspectStatus.HOT,
    created: '2021-06-01T21:31:06.929199Z',
    modified: '2021-06-24T20:39:02.831255Z',
    account_status: 'unknown',
    level: -1,
    partner_data: {},
    is_demo_data: true,
  });
  const mockTask = new Task({
    id: '4f6c764d-4d2f-4d0d-b617-a22a1a4b6115',
    task_type: TaskType.Followup,
    contact_id: mockContact.id,
    date_assigned: today,
    completed: false,
    skipped: false,
    created: '2021-06-01T21:31:15.158873Z',
    modified: '2021-06-01T21:31:25.866005Z',
    is_demo_data: true,
  });
  return {
    mockContact,
    mockTask,
    mockFollowupTask: new Task({ ...mockTask, id: `${DEMO_ID_PREFIX}follow-up`, date_assigned: inAWeek }),
    mockOrder: new UserOrder({
      id: `${DEMO_ID_PREFIX}zzzz9999999`,
      contact_id: mockContact.id,
      order_date: dayjs(today).format(),
      estimated_next_order: OrderFrequencyType.Weekly,
      created: today.toISOString(),
      modified: today.toISOString(),
    }),
    mockOrderReminder: new Task({
      ...mockTask,
      id: `${DEMO_ID_PREFIX}reminder`,
      task_type: TaskType.UpcomingOrder,
      date_assigned: inAWeek,
    }),
  };
}

/** A small day's work. Everybody has a task, so the app finds nobody to suggest. */
export function createDemoDay(today: Date): { contacts: Contact[]; tasks: Task[] } {
  const { mockContact, mockTask } = createDemoStory(today);
  const contacts = PEOPLE.map(
    ([first_name, last_name, contact_type], index) =>
      new Contact({
        id: `${DEMO_ID_PREFIX}contact-${index}`,
        first_name,
        last_name,
        contact_type,
        origin: 'manual',
        created: '2021-05-01T09:00:00Z',
        is_demo_data: true,
      }),
  );
  const tasks = PEOPLE.map(
    ([, , , task_type], index) =>
      new Task({ ...mockTask, id: `${DEMO_ID_PREFIX}task-${index}`, task_type, contact_id: contacts[index].id }),
  );
  return { contacts: [mockContact, ...contacts], tasks: [mockTask, ...tasks] };
}

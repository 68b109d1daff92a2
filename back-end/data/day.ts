/*
 * Builds sample data for an account from its settings, mostly by walking numbered lists, with
 * random draws for the details. fillAccount adds the contacts first, then partner or user orders,
 * then tasks, because each step reads what the one before has stored. One Random, made from pk,
 * serves both contacts and tasks. Whether the account has a back office decides how customers and
 * team are typed and which kind of order their tasks point to.
 */
import {
  CustomerCareTaskTypes,
  ProspectTaskTypes,
  TeamCareTaskType,
} from '../../libs/core/src/constants/task-types.ts';
import type { Account } from '../accounts.ts';
import type { Fields, Stored } from '../collection.ts';
import { addLearningTasks } from './learning.ts';
import { addPartnerOrders } from './orders.ts';
import { CITIES, FIRST_NAMES, LAST_NAMES, TAGS } from './people.ts';
import { Random, daysFromNow } from './random.ts';
import { addUserOrders, nextOrderDate, userOrdersOf } from './user-orders.ts';

/** Kinds of contacts, as often as a seller has them. */
const CONTACT_TYPES = ['customer', 'customer', 'customer', 'prospect', 'prospect', 'downline', '', ''];
const PROSPECT_STATUSES = ['normal', 'on_the_fence', 'theres_a_chance', 'on_fire', 'potential_consultant'];

/** What a day asks for: the kind, whom it is for, and how many. */
const DAY: readonly { task_type: string; contact_type: string; count: number }[] = [
  { task_type: 'reach_out', contact_type: 'prospect', count: 6 },
  { task_type: 'follow_up', contact_type: 'prospect', count: 4 },
  { task_type: 'upcoming_order', contact_type: 'customer', count: 3 },
  { task_type: 'box_opening', contact_type: 'customer', count: 2 },
  { task_type: 'check_in', contact_type: 'customer', count: 3 },
  { task_type: 'reconnect', contact_type: 'customer', count: 1 },
  { task_type: 'marlo_team_emerging', contact_type: 'downline', count: 2 },
  { task_type: 'team_checkin', contact_type: 'downline', count: 1 },
];

/** In how many days. */
const CHECK_INS_AHEAD = [1, 1, 9, 12, 16, 21];

/**
 * The position in this list matters too: addTasks uses it to choose the contact a kind starts
 * with.
 */
const EVERY_KIND: typeof DAY = [
  ...ProspectTaskTypes.map(task_type => ({ task_type, contact_type: 'prospect', count: 2 })),
  ...CustomerCareTaskTypes.map(task_type => ({ task_type, contact_type: 'customer', count: 1 })),
  ...TeamCareTaskType.map(task_type => ({ task_type, contact_type: 'downline', count: 1 })),
];

/** What has already happened to the first tasks of a kind. */
const BEGUN: Partial<Record<string, readonly Fields[]>> = {
  box_opening: [{ last_communication_method: 'sms', is_pending: true }, { last_communication_method: 'email_mobile' }],
  upcoming_order: [{}, { status: 'messaged', last_communication_method: 'whatsapp' }, { status: 'ordering' }],
};

/** Gives an account the contacts, orders and tasks of a believable day. */
export function fillAccount(account: Account): void {
  const { pk, contacts } = account.settings;
  const random = new Random(pk);
  // The same flag settles both the contact types and the order source. The two must agree, as
  // addPartnerOrders does not recognise the types that keptByHand writes.
  const hasBackOffice = !!account.user['partner_system_username'];
  for (let index = 0; index < contacts; index++) {
    const contact = createContact(random, index);
    account.contacts.add(hasBackOffice ? contact : keptByHand(contact));
  }
  // An account with zero contacts gets no orders or tasks, but can still receive learning tasks
  // and agreements below.
  if (contacts) {
    if (hasBackOffice) {
      addPartnerOrders(account);
    } else {
      addUserOrders(account, contactsOfType(account, 'customer'));
    }
    // Must follow the orders, since orderFields looks them up to link customer tasks to them.
    addTasks(account, random);
  }
  if (account.settings.isLearning) {
    addLearningTasks(account);
  }
  // An account that has not agreed runs through an empty list, so no agreement is stored.
  for (const partner_agreement_id of account.settings.hasAgreed ? [1, 2] : []) {
    account.agreements.add({ partner_agreement_id, version: 1, agreed_at: daysFromNow(-90) });
  }
}

function createContact(random: Random, index: number): Fields {
  const first_name = FIRST_NAMES[index % FIRST_NAMES.length];
  // The second term moves the surname one place further after each full round of first names, so a
  // returning first name does not depend on the step of 7 alone for a different surname.
  const last_name = LAST_NAMES[(index * 7 + Math.floor(index / FIRST_NAMES.length)) % LAST_NAMES.length];
  // Types repeat every eight contacts: 0 to 2 are customers, 3 and 4 prospects, 5 is downline, 6
  // and 7 have no type. Even three contacts therefore include customers but no prospect.
  const contact_type = CONTACT_TYPES[index % CONTACT_TYPES.length];
  const isFromBackOffice = contact_type === 'customer' || contact_type === 'downline';
  // The index at the end tells contacts of the same name apart.
  const handle = `${first_name}${last_name}${index}`.toLowerCase();
  // A condition that fails spreads nothing, so its keys are absent rather than empty. Every
  // contact with a linkedin_id also has the other two handles, as index % 6 === 3 implies index %
  // 3 === 0. Downline contacts sit at 5, 13, 21, 29 and so on; the test for 29 leaves each fourth
  // of them without a user_id.
  return {
    id: random.id(),
    first_name,
    last_name,
    email: `${first_name}.${last_name}@mail.example`.toLowerCase(),
    phone: `+1 512 555 ${String(100 + (index % 900)).padStart(4, '0')}`,
    ...(index % 3 === 0 && { instagram_id: handle, facebook_id: handle }),
    ...(index % 6 === 3 && { linkedin_id: handle }),
    ...random.pick(CITIES),
    country: 'United States',
    contact_type,
    ...(contact_type === 'prospect' && { prospect_status: random.pick(PROSPECT_STATUSES) }),
    ...(!contact_type && {
      contact_type_guessed: 'prospect',
      contact_type_guessed_percentage: Math.round(random.next() * 100) / 100,
    }),
    // most of the team use the app as well
    ...(contact_type === 'downline' && { level: (index % 3) + 1, ...(index % 32 !== 29 && { user_id: 500 + index }) }),
    ...(isFromBackOffice && {
      partner_system_id: `C-${1000 + index}`,
      partner_data: { raw_data: { accountId: `C-${1000 + index}` } },
      account_status: 'active',
      enrollment_date: daysFromNow(-random.between(30, 900)),
    }),
    picture_url: random.chance(0.35) ? `/media/faces/${index % 12}.svg` : '',
    tags: random.chance(0.5) ? [random.pick(TAGS)] : [],
    system_tags: [],
    do_not_contact: false,
    origin: isFromBackOffice ? 'partner' : 'manual',
    created: daysFromNow(-random.between(1, 400)),
  };
}

/** Without a back office, customers and team are those whom the user has called so. */
function keptByHand(contact: Fields): Fields {
  // Taking the four partner fields out by name keeps them from the stored contact altogether.
  const { partner_system_id, partner_data, account_status, enrollment_date, ...own } = contact;
  // Any one of the four marks a customer or team member. Prospects and contacts without a type
  // have none and keep their type and origin.
  const isFromBackOffice = partner_system_id || partner_data || account_status || enrollment_date;
  return isFromBackOffice ? { ...own, contact_type: `non_integrated_${own['contact_type']}`, origin: 'manual' } : own;
}

/**
 * Accepts both spellings of a type, so callers need not know whether keptByHand has renamed it. A
 * contact whose type is only guessed does not match.
 */
function contactsOfType(account: Account, type: string): Stored[] {
  return account.contacts
    .list()
    .filter(({ contact_type }) => contact_type === type || contact_type === `non_integrated_${type}`);
}

/** What ties a customer's task to an order: the next one of a subscription, else the last one. */
function orderFields(account: Account, contact: Stored, isUpcoming: boolean): Fields {
  const isOwn = ({ contact_id }: Stored): boolean => contact_id === contact.id;
  // User orders take precedence; partner orders are searched only if the contact has none. The
  // last match in list order counts, whatever its date.
  const recorded = userOrdersOf(account).list().filter(isOwn).at(-1);
  if (recorded) {
    const fields = { user_order_id: recorded.id, user_order_date: recorded['order_date'] };
    return isUpcoming ? { ...fields, date_expired: nextOrderDate(recorded) } : fields;
  }
  const status = isUpcoming ? 'pending' : 'shipped';
  // The status must match exactly, so a partially shipped order is passed over. Without a match
  // the order keys are still there, with undefined as their value.
  const order = account.partnerOrders.list().find(order => isOwn(order) && order['status'] === status);
  const fields = { partner_order_id: order?.id };
  return isUpcoming
    ? { ...fields, partner_order_date: order?.['order_date'], date_expired: order?.['order_date'] }
    : fields;
}

function addTasks(account: Account, random: Random): void {
  const contacts = account.contacts.list();
  const { hasEveryTaskKind } = account.settings;
  // The index of the entry, kind, shifts the starting contact only when every kind is asked for.
  for (const [kind, { task_type, contact_type, count }] of (hasEveryTaskKind ? EVERY_KIND : DAY).entries()) {
    const ofThisType = contactsOfType(account, contact_type);
    // The length test skips a kind that has no contacts, which would otherwise mean a remainder by
    // zero.
    for (let index = 0; index < count && ofThisType.length; index++) {
      // Wraps round when there are fewer contacts than tasks, so one contact may get several. With
      // every kind asked for, kind 5 and four customers start at (0 + 5) % 4 = 1; without the
      // shift, kinds with a count of 1 would all fall on the first contact.
      const contact = ofThisType[(index + (hasEveryTaskKind ? kind : 0)) % ofThisType.length];
      // BEGUN is spread last so that it wins over the defaults. The second upcoming_order becomes
      // messaged by whatsapp, while the first has an empty entry and stays untouched.
      account.tasks.add({
        id: random.id(),
        task_type,
        contact_id: contact.id,
        date_assigned: daysFromNow(-random.between(0, 2)),
        completed: false,
        skipped: false,
        created_by_marlo: true,
        ...(contact_type === 'customer' && orderFields(account, contact, task_type === 'upcoming_order')),
        ...BEGUN[task_type]?.[index],
      });
    }
  }
  // a few days to come, and some already done
  for (const contact of contacts) {
    account.tasks.add({
      id: random.id(),
      task_type: 'follow_up',
      contact_id: contact.id,
      date_assigned: daysFromNow(random.between(1, 14)),
      completed: false,
      skipped: false,
    });
    // Assigned at least five days ago and completed three or four days ago, so completion comes
    // after assignment.
    account.tasks.add({
      id: random.id(),
      task_type: 'check_in',
      contact_id: contact.id,
      date_assigned: daysFromNow(-random.between(5, 60)),
      completed: true,
      date_completed: daysFromNow(-random.between(3, 4)),
      skipped: false,
    });
  }
  // Pairs the last six customers with the six values in order. With only four customers, slice
  // returns them all and they get 1, 1, 9 and 12 days.
  contactsOfType(account, 'customer')
    .slice(-CHECK_INS_AHEAD.length)
    .forEach((contact, index) =>
      account.tasks.add({
        id: random.id(),
        task_type: 'check_in',
        contact_id: contact.id,
        date_assigned: daysFromNow(CHECK_INS_AHEAD[index]),
        completed: false,
        skipped: false,
      }),
    );
}

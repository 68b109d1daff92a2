import { Action } from '@ngrx/store';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { EventNames } from '../../constants/event-names';
import { AnalyticsClient } from '../../services/platform/analytics-client';
import * as contactImports from '../actions/contact-imports.actions';
import * as contactNotes from '../actions/contact-notes.actions';
import * as contacts from '../actions/contacts.actions';
import * as contents from '../actions/contents.actions';
import * as marlo from '../actions/marlo.actions';
import { OnboardingActionTypes, ProgressStep } from '../actions/onboarding.actions';
import * as partner from '../actions/partner.actions';
import * as partnerOrders from '../actions/partner-orders.actions';
import { ADD_USER_ORDER, DELETE_USER_ORDER } from '../actions/user-orders.actions';
import * as tasks from '../actions/tasks.actions';
import * as user from '../actions/user.actions';

type Properties = Record<string, unknown>;
type Report = (analytics: AnalyticsClient, action: Action) => void;
/** What the analytics service is told of an action, by the action's type. */
type EventsMap = Record<string, Report>;

interface Reportable {
  analyticsData(): Properties;
}

const fieldsOf = (record: Reportable): Properties => record.analyticsData();

function track<A>(eventName: EventNames, getProperties?: (action: A) => Properties): Report {
  return (analytics, action) => {
    const event: [string, Properties?] = getProperties ? [eventName, getProperties(action as A)] : [eventName];
    console.debug('Analytics event', ...event);
    analytics.track(...event);
  };
}

export const contactNoteEventsMap: EventsMap = {
  [contactNotes.ADD_CONTACT_NOTE]: track(
    EventNames.AddContactNote,
    // notes are counted together with tasks
    ({ contactNote }: contactNotes.AddContactNote) => ({ task: fieldsOf(contactNote) }),
  ),
};

export const contactEventsMap: EventsMap = {
  [contacts.ADD_CONTACT]: track(EventNames.AddContact, ({ contact }: contacts.AddContact) => ({
    contact: fieldsOf(contact),
  })),
  [contacts.DELETE_CONTACT]: track(EventNames.DeleteContact, ({ contact }: contacts.DeleteContact) => ({
    contact: fieldsOf(contact),
  })),
  [contacts.DELETE_MANY_CONTACT]: track(EventNames.DeleteManyContact, (action: contacts.DeleteManyContact) => ({
    contacts: action.contacts.map(fieldsOf),
  })),
  [contacts.MERGE_CONTACT]: track(EventNames.MergeContact, (action: contacts.MergeContact) => ({
    contacts: action.contacts.map(fieldsOf),
  })),
  [contactImports.IMPORT_CONTACTS]: track(EventNames.ImportContacts, (action: contactImports.ImportContacts) => ({
    origin: action.origin,
    contacts: action.contacts.map(fieldsOf),
  })),
  [contacts.LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS]: track(
    EventNames.LoadLatestContactsInBackgroundSuccess,
    (action: contacts.LoadLatestContactsInBackgroundSuccess) => ({
      contacts: action.contacts.map(fieldsOf),
      count: action.contacts.length,
    }),
  ),
};

const trackContent = (content_type: string): Report =>
  track(EventNames.AddContent, ({ content }: contents.AddContent) => ({ content: fieldsOf(content), content_type }));

export const contentEventsMap: EventsMap = {
  [contents.ADD_CONTENT]: trackContent('user_content'),
  [contents.ADD_TEAM_CONTENT]: trackContent('team_content'),
  [contents.ADD_PARTNER_CONTENT]: trackContent('partner_content'),
};

export const onboardingEventsMap: EventsMap = {
  [OnboardingActionTypes.PROGRESS]: track(EventNames.OnboardingProgress, ({ payload }: ProgressStep) => ({
    step: payload,
  })),
  [OnboardingActionTypes.CREATE_ACCOUNT]: track(EventNames.OnboardingCreateAccount),
  [OnboardingActionTypes.CREATE_ACCOUNT_SUCCESS]: track(EventNames.OnboardingCreateAccountSuccess),
  [OnboardingActionTypes.SELECT_MLM]: track(EventNames.OnboardingMLMSelected),
};

export const partnerOrderEventsMap: EventsMap = {
  [partnerOrders.LOAD_LATEST_PARTNER_ORDERS_IN_BACKGROUND_SUCCESS]: track(
    EventNames.LoadLatestPartnerOrdersInBackgroundSuccess,
    ({ partnerOrders: orders }: partnerOrders.LoadLatestPartnerOrdersInBackgroundSuccess) => ({
      partnerOrders: orders.map(fieldsOf),
      count: orders.length,
    }),
  ),
};

export const partnerEventsMap: EventsMap = {
  [partner.PARTNER_SYNC]: track(EventNames.PartnerSync),
  [partner.PARTNER_SYNC_SUCCESS]: track(EventNames.PartnerSyncSuccess),
  [partner.PARTNER_SYNC_ERROR]: track(EventNames.PartnerSyncError),
};

export const marloEventsMap: EventsMap = {
  [marlo.GET_LATEST_BACKGROUND_INFORMATION]: track(EventNames.GetLatestBackgroundInformation),
};

export const taskEventsMap: EventsMap = {
  [tasks.ADD_TASK]: track(EventNames.AddTask, ({ task }: tasks.AddTask) => ({ task: fieldsOf(task) })),
  [tasks.ADD_MANY_TASK]: track(EventNames.AddManyTask, (action: tasks.AddManyTasks) => ({
    tasks: action.tasks.map(fieldsOf),
  })),
  [tasks.DELETE_TASK]: track(EventNames.DeleteTask, ({ task }: tasks.DeleteTask) => ({ task: fieldsOf(task) })),
  [tasks.DELETE_MANY_TASK]: track(EventNames.DeleteManyTask, (action: tasks.DeleteManyTask) => ({
    tasks: action.tasks.map(fieldsOf),
  })),
  // some changes come as plain objects
  [tasks.UPDATE_TASK]: track(EventNames.UpdateTask, ({ task }: tasks.UpdateTask) => ({
    task: fieldsOf(new Task(task)),
  })),
  [tasks.LOAD_LATEST_TASKS_IN_BACKGROUND_SUCCESS]: track(
    EventNames.LoadLatestTasksInBackgroundSuccess,
    (action: tasks.LoadLatestTasksInBackgroundSuccess) => ({
      tasks: action.tasks.map(fieldsOf),
      count: action.tasks.length,
    }),
  ),
};

const trackUserOrder = (eventName: EventNames): Report =>
  track(eventName, ({ payload }: { payload: UserOrder }) => ({ userOrder: fieldsOf(payload) }));

export const userOrderEventsMap: EventsMap = {
  [ADD_USER_ORDER]: trackUserOrder(EventNames.AddUserOrder),
  [DELETE_USER_ORDER]: trackUserOrder(EventNames.DeleteUserOrder),
};

export const userEventsMap: EventsMap = {
  [user.LOGIN_ERROR]: track(EventNames.LoginError),
  [user.LOGOUT]: analytics => analytics.reset(),
  [user.IDENTIFY_USER_SUCCESS]: (analytics, action) => {
    const { marloUser, additionAttrs } = action as user.IdentifyUserSuccess;
    analytics.identify(String(marloUser?.pk ?? ''), { ...marloUser?.analyticsData(), ...additionAttrs });
  },
};

export const analyticsEvents: EventsMap = {
  ...contactNoteEventsMap,
  ...contactEventsMap,
  ...contentEventsMap,
  ...onboardingEventsMap,
  ...partnerOrderEventsMap,
  ...partnerEventsMap,
  ...marloEventsMap,
  ...taskEventsMap,
  ...userOrderEventsMap,
  ...userEventsMap,
};

/*
 * Holds single values that screens share, such as tabs, the page title, a notification and the
 * sort of each list. Each action overwrites its own fields and copies the rest, so the last one
 * sent wins. Nothing is loaded or checked here.
 */
import { Contact } from '../../classes/contacts/contact';
import { ListSort } from '../../classes/list-sort';
import { MarloNotification } from '../../classes/user/marlo-notification';
import { MLM } from '../../constants/firms/mlm';
import { TaskType } from '../../constants/task-types';
import * as actions from '../actions/marlo.actions';
import { createSliceReducer, on } from '../slice-reducer';

/** What several screens show or remember together; nothing is set at first. */
export interface MarloState {
  contactTab?: string;
  /**
   * The contact as the action carried it, not an id: no handler here renews it when the contact's
   * record changes elsewhere.
   */
  expandedContact?: Contact;
  taskTab?: TaskType;
  pageTitle?: string;
  /**
   * Written together with `pageTitle`: a title sent without `pageMlm` sets this to undefined, so
   * the last page's value doesn't linger.
   */
  pageMlm?: MLM;
  /**
   * Room for one: a second notification replaces the first, and clearing sets it to undefined.
   */
  marloNotification?: MarloNotification;
  /**
   * Every list has a sort field of its own, so sorting contacts leaves the team members' order
   * alone.
   */
  contactsActiveSort?: ListSort;
  teamMembersActiveSort?: ListSort;
  inviteesActiveSort?: ListSort;
  contentActiveSort?: ListSort;
  customerCareActiveSort?: ListSort;
}

export const marloReducer = createSliceReducer(
  {} as MarloState,
  on(actions.ChangeContactTab, (state: MarloState, { contactTab }) => ({ ...state, contactTab })),
  on(actions.ExpandContact, (state: MarloState, { contact }) => ({ ...state, expandedContact: contact })),
  on(actions.ChangeTaskTab, (state: MarloState, { taskType }) => ({ ...state, taskTab: taskType })),
  on(actions.ChangePageTitle, (state: MarloState, { pageTitle, pageMlm }) => ({ ...state, pageTitle, pageMlm })),
  on(actions.SendMarloNotification, (state: MarloState, { marloNotification }) => ({ ...state, marloNotification })),
  on(actions.ClearMarloNotification, (state: MarloState) => ({ ...state, marloNotification: undefined })),
  on(actions.SetContactsActiveSort, (state: MarloState, { sort }) => ({ ...state, contactsActiveSort: sort })),
  on(actions.SetTeamMembersActiveSort, (state: MarloState, { sort }) => ({ ...state, teamMembersActiveSort: sort })),
  on(actions.SetInviteesActiveSort, (state: MarloState, { sort }) => ({ ...state, inviteesActiveSort: sort })),
  on(actions.SetContentActiveSort, (state: MarloState, { sort }) => ({ ...state, contentActiveSort: sort })),
  on(actions.SetCustomerCareActiveSort, (state: MarloState, { sort }) => ({ ...state, customerCareActiveSort: sort })),
);

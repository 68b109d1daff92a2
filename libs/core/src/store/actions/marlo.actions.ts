import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { MarloNotification } from '../../classes/user/marlo-notification';
import { ListSort } from '../../classes/list-sort';
import { MLM } from '../../constants/firms/mlm';
import { TaskType } from '../../constants/task-types';

/** Marks a load that the phone's background fetch asked for. */
export const BACKGROUND_LOAD_DATA_ORIGIN = 'BACKGROUND';

export const CHANGE_CONTACT_TAB = '[MARLO] CHANGE_CONTACT_TAB';
export const EXPAND_CONTACT = '[MARLO] EXPAND_CONTACT';
export const CHANGE_TASK_TAB = '[MARLO] CHANGE_TASK_TAB';
export const CHANGE_PAGE_TITLE = '[MARLO] CHANGE_PAGE_TITLE';
export const REFRESH_PAGE_TITLE = '[MARLO] REFRESH_PAGE_TITLE';
export const SEND_MARLO_NOTIFICATION = '[MARLO] SEND_MARLO_NOTIFICATION';
export const CLEAR_MARLO_NOTIFICATION = '[MARLO] CLEAR_MARLO_NOTIFICATION';
export const SET_CONTACTS_ACTIVE_SORT = '[MARLO] SET_CONTACTS_ACTIVE_SORT';
export const SET_TEAM_MEMBERS_ACTIVE_SORT = '[MARLO] SET_TEAM_MEMBERS_ACTIVE_SORT';
export const SET_INVITEES_ACTIVE_SORT = '[MARLO] SET_INVITEES_ACTIVE_SORT';
export const SET_CONTENT_ACTIVE_SORT = '[MARLO] SET_CONTENT_ACTIVE_SORT';
export const SET_CUSTOMER_CARE_ACTIVE_SORT = '[MARLO] SET_CUSTOMER_CARE_ACTIVE_SORT';
export const GET_INITIAL_INFORMATION = '[MARLO] GET_INITIAL_INFORMATION';
export const GET_LATEST_INFORMATION = '[MARLO] GET_LATEST_INFORMATION';
export const GET_LATEST_BACKGROUND_INFORMATION = '[MARLO] GET_LATEST_BACKGROUND_INFORMATION';

export class ChangeContactTab implements Action {
  readonly type = CHANGE_CONTACT_TAB;
  constructor(readonly contactTab: string) {}
}

export class ExpandContact implements Action {
  readonly type = EXPAND_CONTACT;
  constructor(readonly contact: Contact) {}
}

export class ChangeTaskTab implements Action {
  readonly type = CHANGE_TASK_TAB;
  constructor(readonly taskType: TaskType) {}
}

export class ChangePageTitle implements Action {
  readonly type = CHANGE_PAGE_TITLE;
  constructor(
    readonly pageTitle: string,
    readonly pageMlm?: MLM,
  ) {}
}

export class RefreshPageTitle implements Action {
  readonly type = REFRESH_PAGE_TITLE;
}

export class SendMarloNotification implements Action {
  readonly type = SEND_MARLO_NOTIFICATION;
  constructor(readonly marloNotification: MarloNotification) {}
}

export class ClearMarloNotification implements Action {
  readonly type = CLEAR_MARLO_NOTIFICATION;
}

export class SetContactsActiveSort implements Action {
  readonly type = SET_CONTACTS_ACTIVE_SORT;
  constructor(readonly sort: ListSort) {}
}

export class SetTeamMembersActiveSort implements Action {
  readonly type = SET_TEAM_MEMBERS_ACTIVE_SORT;
  constructor(readonly sort: ListSort) {}
}

export class SetInviteesActiveSort implements Action {
  readonly type = SET_INVITEES_ACTIVE_SORT;
  constructor(readonly sort: ListSort) {}
}

export class SetContentActiveSort implements Action {
  readonly type = SET_CONTENT_ACTIVE_SORT;
  constructor(readonly sort: ListSort) {}
}

export class SetCustomerCareActiveSort implements Action {
  readonly type = SET_CUSTOMER_CARE_ACTIVE_SORT;
  constructor(readonly sort: ListSort) {}
}

/** The first load of the user's data after a start or a sign-in. */
export class GetInitialInformation implements Action {
  readonly type = GET_INITIAL_INFORMATION;
}

/** The refresh while the app is in front. */
export class GetLatestInformation implements Action {
  readonly type = GET_LATEST_INFORMATION;
}

/** The refresh that the phone's background fetch asks for. */
export class GetLatestBackgroundInformation implements Action {
  readonly type = GET_LATEST_BACKGROUND_INFORMATION;
}

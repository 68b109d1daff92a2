export enum TutorialType {
  Help = 'help',
  Walkthrough = 'walkthrough',
}

/** The guided first-run tours. */
export enum TutorialName {
  DailyNav = 'tutorial_daily_nav',
  CreateContact = 'tutorial_create_a_contact',
  CreateContent = 'tutorial_create_content',
  CreateATask = 'tutorial_create_a_task',
}

export enum PostTutorialAction {
  CreateReachout = 'create-reachout',
}

export enum PostTutorialStepAction {
  RefreshContacts = 'refresh-contacts',
}

/** Events of the window that tell a walkthrough what the user has done. */
export enum TutorialEvent {
  CompleteTask = 'tutorial.onCompleteTask',
  ContactAdded = 'tutorial.onContactAdded',
  FollowupScheduled = 'tutorial.onFollowupScheduled',
  OpenTaskSideBox = 'tutorial.onOpenTaskSideBox',
  ProspectCategorized = 'tutorial.onProspectCategorize',
}

export enum TutorialStepCompleteTargetType {
  DataTour = 'data-tour',
  Event = 'event',
}

/** The items of the help-and-learning checklist; some are also kept in a user's `tutorials_seen`. */
export enum HELP_TUTORIALS {
  WelcomeToMarlo = 'welcome_to_marlo',
  ImportingContacts = 'tutorial_importing_contacts',
  CustomerCare = 'tutorial_explore_the_customer_care_cycle',
  Prospecting = 'tutorial_prospecting',
  FirstTask = 'tutorial_complete_your_first_task',
  ManagingContacts = 'tutorial_managing_your_contacts',
  AddingContent = 'tutorial_adding_content',
  CustomLists = 'tutorial_creating_a_custom_list',
  InviteTeam = 'tutorial_invite_your_team',
  Daily = 'tutorial_crush_your_daily',
  MarloGlossary = 'marlo_glossary',
  TeamCare = 'team_care',
  AddingCustomerAndProducts = 'tutorial_adding_your_first_customer_and_products',
}

/**
 * One-time hints of the phone app.
 * @public No screen shows one at present.
 */
export enum IOS_TUTORIALS {
  Swipers = 'swipers',
  Pushers = 'pushers',
  SyncRefresh = 'sync_refresh',
  SyncRefresh20190903 = 'sync_refresh_20190903',
}

/**
 * One-time hints of the web app.
 * @public No screen shows one at present.
 */
export enum WEB_OVERLAYS {
  TaskActionsUpdate = 'task_actions_update',
  MessageWarningOverlay = 'messageWarningOverlay',
}

/**
 * Ids on the video host.
 * @public For `marlo-video-player`, which no screen places.
 */
export enum TUTORIAL_VIDEOS {
  Orders = 'm4orders7kq',
  Prospects = 'm4prospect2',
  CareCycle = 'm4carecycl9',
  DownloadChrome = 'm4getchrom3',
  OpenChrome = 'm4openchrm5',
  InstallExtension = 'm4extension',
  OrganizeContacts = 'm4organize8',
  CustomerProfile = 'm4custprof6',
  TeamCare = 'm4teamcare',
}

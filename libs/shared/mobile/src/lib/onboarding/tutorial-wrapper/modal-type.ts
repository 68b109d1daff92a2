import { TutorialName } from '@marlo/core/constants/onboarding/tutorials';

/** The screens that the tutorial can show. */
export enum ModalType {
  DAILY = 'daily',
  CONTACT_ADD = 'contact-add',
  CONTACT_INFO = 'contact-info',
  CONTACT_CATEGORIZE = 'contact-categorize',
  CONTACT_ORDER = 'contact-order',
  CONTACT_REACHOUT = 'contact-reachout',
  CONTACT_PRODUCTS = 'contact-products',
  CONTACT_ORDER_NOTE = 'contact-order-note',
  CONTACT_SAVE = 'contact-save',
  CONTENT_ADD_MENU = 'content-add-menu',
  CONTENT_ADD = 'content-add',
  TASK_VIEW = 'task-view',
  TASK_ACTION = 'task-action',
  TASK_COMPLETE = 'task-complete',
  TASK_FOLLOWUP = 'task-followup',
  TASK_NOTE = 'task-note',
}

/** By the step's title, which begins with the tutorial's name. */
const SCREENS: Partial<Record<string, ModalType>> = {
  'create_a_contact-add-a-contact': ModalType.CONTACT_ADD,
  'create_a_contact-add-a-contact-prospect': ModalType.CONTACT_ADD,
  'create_a_contact-contact-info': ModalType.CONTACT_INFO,
  'create_a_contact-categorize-contact': ModalType.CONTACT_CATEGORIZE,
  'create_a_contact-categorize-contact-prospect': ModalType.CONTACT_CATEGORIZE,
  'create_a_contact-contact-order': ModalType.CONTACT_ORDER,
  'create_a_contact-schedule-reachout': ModalType.CONTACT_REACHOUT,
  'create_a_contact-add-product-tag': ModalType.CONTACT_PRODUCTS,
  'create_a_contact-add-order-note': ModalType.CONTACT_ORDER_NOTE,
  'create_a_contact-add-notes-tags': ModalType.CONTACT_ORDER_NOTE,
  'create_a_contact-save-contact': ModalType.CONTACT_SAVE,

  'create_content-add-content': ModalType.CONTENT_ADD_MENU,
  'create_content-content-type': ModalType.CONTENT_ADD,
  'create_content-content-info': ModalType.CONTENT_ADD,
  'create_content-add-language': ModalType.CONTENT_ADD,

  'create_a_task-select-prospect': ModalType.TASK_VIEW,
  'create_a_task-click-complete': ModalType.TASK_ACTION,
  'create_a_task-feedback': ModalType.TASK_COMPLETE,
  'create_a_task-schedule-followup': ModalType.TASK_FOLLOWUP,
  'create_a_task-add-task-note': ModalType.TASK_NOTE,
};

export function selectWrapperComponent(tutorialName: string, stepTitle: string): ModalType | undefined {
  return tutorialName === TutorialName.DailyNav
    ? ModalType.DAILY
    : SCREENS[stepTitle.replace('tutorial.step.title.', '')];
}

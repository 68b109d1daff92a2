import { TutorialName } from '@marlo/core/constants/onboarding/tutorials';
import { TaskType } from '@marlo/core/constants/task-types';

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

/** The screen, and the element of it that the step explains. */
type StepView = [screen: ModalType, target: string];

const NOTE = 'add-note-tags .field';

/** By the step's title, which begins with the tutorial's name. */
const VIEWS: Partial<Record<string, StepView>> = {
  'daily_nav-your-day': [ModalType.DAILY, 'tasks-progress-bar'],
  'daily_nav-reach-outs': [ModalType.DAILY, `[data-tour=${TaskType.Reachout}]`],
  'daily_nav-customers': [ModalType.DAILY, `[data-tour=${TaskType.Checkin}]`],
  'daily_nav-pace': [ModalType.DAILY, '[data-tour=intensity]'],
  'daily_nav-lists': [ModalType.DAILY, '[data-tour=tab-lists]'],
  'daily_nav-more': [ModalType.DAILY, '[data-tour=tab-more]'],

  'create_a_contact-add-a-contact': [ModalType.CONTACT_ADD, '[data-tour=add-contact]'],
  'create_a_contact-add-a-contact-prospect': [ModalType.CONTACT_ADD, '[data-tour=add-prospect]'],
  'create_a_contact-contact-info': [ModalType.CONTACT_INFO, 'input'],
  'create_a_contact-categorize-contact': [ModalType.CONTACT_CATEGORIZE, 'contact-type-selector'],
  'create_a_contact-categorize-contact-prospect': [
    ModalType.CONTACT_CATEGORIZE,
    '[data-tour=add_contact_contacttype_prospect]',
  ],
  'create_a_contact-contact-order': [ModalType.CONTACT_ORDER, 'add-order-form'],
  'create_a_contact-schedule-reachout': [ModalType.CONTACT_REACHOUT, 'followup-scheduler'],
  'create_a_contact-add-product-tag': [ModalType.CONTACT_PRODUCTS, 'products-editor input'],
  'create_a_contact-add-order-note': [ModalType.CONTACT_ORDER_NOTE, NOTE],
  'create_a_contact-add-notes-tags': [ModalType.CONTACT_ORDER_NOTE, NOTE],
  'create_a_contact-save-contact': [ModalType.CONTACT_SAVE, '[data-tour-anchor=customer-task-item]'],

  'create_content-add-content': [ModalType.CONTENT_ADD_MENU, '[data-tour=add-content]'],
  'create_content-content-type': [ModalType.CONTENT_ADD, '.component__kinds'],
  'create_content-content-info': [ModalType.CONTENT_ADD, '[data-tour=input_content_title]'],
  'create_content-add-language': [ModalType.CONTENT_ADD, '[data-tour=content-language]'],

  'create_a_task-select-prospect': [ModalType.TASK_VIEW, 'task-list-scroll task'],
  'create_a_task-click-complete': [ModalType.TASK_ACTION, '.actions primary-button'],
  'create_a_task-feedback': [ModalType.TASK_COMPLETE, 'status-selector'],
  'create_a_task-schedule-followup': [ModalType.TASK_FOLLOWUP, 'followup-scheduler'],
  'create_a_task-add-task-note': [ModalType.TASK_NOTE, NOTE],
};

const viewOf = (stepTitle: string): StepView | undefined => VIEWS[stepTitle.replace('tutorial.step.title.', '')];

export function selectWrapperComponent(tutorialName: string, stepTitle: string): ModalType | undefined {
  return tutorialName === TutorialName.DailyNav ? ModalType.DAILY : viewOf(stepTitle)?.[0];
}

/** A CSS selector within the screen. */
export function selectTarget(stepTitle: string): string | undefined {
  return viewOf(stepTitle)?.[1];
}

/*
 * Turns a fixed table of named steps into learning tasks, dated by their day counted from the
 * call. The steps belong to no contact, so fillAccount can add them to an account that has none.
 */
import type { Account } from '../accounts.ts';
import type { Fields } from '../collection.ts';
import { daysFromNow } from './random.ts';

/** The firm's programme for new sellers: each task's name, its day, and what it offers. */
const PROGRAMME: readonly [name: string, day: number, fields: Fields][] = [
  [
    'welcome',
    0,
    {
      icon_override: 'icon-reachout',
      image_url: '/assets/img/daily-bigday.svg',
      video_url: '/embed/medias/m4prospect2|en|/embed/medias/m4organize8|es',
      video_title: 'play_video',
      pdf_url: '/media/agreements/terms.html',
      pdf_title: 'learning.open_document',
      external_url: 'https://help.marlo.example/en/articles/3500002-your-first-week',
      external_url_title: 'view_article',
    },
  ],
  [
    'contacts',
    0,
    { icon_override: 'icon-contacts-outline', learning_actions: ['import_contacts'], learning_milestone_task: true },
  ],
  [
    'launch',
    0,
    { icon_override: 'icon-calendar-outline', learning_actions: ['set_ble_date'], date_expired: daysFromNow(1) },
  ],
  ['hello', 0, { icon_override: 'icon-sms', learning_actions: ['daily'], learning_milestone_task: true }],
  ['library', 1, { icon_override: 'icon-content-outline', learning_actions: ['create_a_script', 'solution_tool'] }],
  ['guests', 2, { icon_override: 'icon-custom-lists', learning_actions: ['create_a_custom_list'] }],
  [
    'goal',
    3,
    { icon_override: 'icon-trophy', learning_actions: ['programs', 'team_care'], learning_milestone_task: true },
  ],
];

/**
 * The name completes the keys for title and description, so renaming a step changes both. The rank
 * is the position in the table and tells apart tasks of one day: welcome, contacts, launch and
 * hello all fall on day 0 with ranks 0 to 3. An entry's fields are spread last, so they add to the
 * common ones and would win over a default of the same name.
 */
export function addLearningTasks({ tasks }: Account): void {
  PROGRAMME.forEach(([name, day, fields], rank) =>
    tasks.add({
      task_type: 'learning',
      title: `learning.task.${name}`,
      description: `learning.task-description.${name}`,
      date_assigned: daysFromNow(day),
      completed: false,
      rank,
      ...fields,
    }),
  );
}

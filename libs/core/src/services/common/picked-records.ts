import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { dayStart, timeOf } from '../../utils/calendar-day';

/** Whether a record is still what the user meant when picking it for an act on many. */
export type IsStillMeant<T> = (picked: T, now: T) => boolean;

/** Still on the list, as done or as open as it was, and on the same day. */
export const isTaskStillMeant: IsStillMeant<Task> = (picked, now) =>
  !now.skipped &&
  !now.removed_completed &&
  !!picked.completed === !!now.completed &&
  Object.is(dayStart(0, timeOf(picked.dateAssigned)), dayStart(0, timeOf(now.dateAssigned)));

/** What is done already can be picked too, and stays as it is. */
export const isOpenTaskStillMeant: IsStillMeant<Task> = (picked, now) =>
  !picked.completed && isTaskStillMeant(picked, now);

/** Still of the same type: who has become a customer meanwhile was not meant to be deleted with the others. */
export const isContactStillMeant: IsStillMeant<Contact> = (picked, now) =>
  (picked.contact_type || '') === (now.contact_type || '');

/** Of the picked records those that are still there and still meant, as they are stored now. */
export function stillMeant<T extends { id: string }>(
  picked: readonly T[],
  stored: Readonly<Record<string, T | undefined>>,
  isStillMeant: IsStillMeant<T>,
): T[] {
  return picked.flatMap(record => {
    const now = stored[record.id];
    return now && isStillMeant(record, now) ? now : [];
  });
}

import { TranslocoService } from '@jsverse/transloco';
import { dayjs } from '../../utils/dates';
import { escapeParams } from '../../utils/texts';

/** Tells, as markup, in how many days a follow-up is due. An overdue one is for today. */
export function followupMessage(transloco: TranslocoService, name: string, due: Date | number): string {
  const now = dayjs();
  if (!now.isBefore(due, 'day')) {
    return transloco.translate('a_followup_has_been_scheduled_with_name_today', escapeParams({ name }));
  }
  const count = dayjs(due).startOf('day').diff(now.startOf('day'), 'day');
  return transloco.translate('a_followup_has_been_scheduled_with_name_in_num_days', escapeParams({ name, count }));
}

import { TranslocoService } from '@jsverse/transloco';
import { dayjs } from '../../utils/dates';
import { escapeParams } from '../../utils/texts';

/** Tells, as markup, in how many days a follow-up is due. One that was just planned has lost a moment of its last day. */
export function followupMessage(transloco: TranslocoService, name: string, due: Date | number): string {
  const count = dayjs(due).diff(dayjs(), 'day') + 1;
  return transloco.translate('a_followup_has_been_scheduled_with_name_in_num_days', escapeParams({ name, count }));
}

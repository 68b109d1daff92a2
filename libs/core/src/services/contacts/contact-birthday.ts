import { Contact } from '../../classes/contacts/contact';
import { formatDay } from '../../utils/dates';

const WHOLE_DATE = 'MMM DD, YYYY';
const LEAP_YEAR = 2000;

/** The birthday as text, without the year where nobody knows it; none where the day or the month is missing. */
export function getBirthdateDisplay(contact: Contact): string | undefined {
  const { birth_date, birthdate_day: day, birthdate_month: month, birthdate_year: year } = contact;
  if (birth_date) {
    // a birthday is the same day everywhere
    return formatDay(birth_date.slice(0, 10), WHOLE_DATE);
  }
  if (!day || !month) {
    return undefined;
  }
  return formatDay(new Date(year || LEAP_YEAR, month - 1, day), year ? WHOLE_DATE : 'MMM, Do');
}

import { dayjs } from '../../utils/dates';
import { setDateLanguage } from './date-languages';

it.each([
  ['ro', 'peste 5 zile', 'acum 21 de zile'],
  ['vi', '5 ngày nữa', '21 ngày trước'],
  ['zh', '5 天後', '21 天前'],
  ['en', 'in 5 days', '21 days ago'],
])('%s says "%s" and "%s"', async (lang, future, past) => {
  await setDateLanguage(lang);
  const day = dayjs('2026-03-09');
  expect([5, -21].map(days => day.add(days, 'day').from(day))).toEqual([future, past]);
});

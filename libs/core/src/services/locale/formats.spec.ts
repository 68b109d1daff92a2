import { TestBed } from '@angular/core/testing';
import { TranslocoLocaleService } from '@jsverse/transloco-locale';
import { CustomCurrencyPipe } from '../../pipes/custom-currency.pipe';
import { UserFacade } from '../../store/facades/user.facade';
import { UtilsFacade } from '../../store/facades/utils.facade';
import { inSentence } from '../../utils/app-locale';
import { asTitle, withCapitals } from '../../utils/capitalize';
import { dayjs, formatDay } from '../../utils/dates';
import { formatNumber, formatFigure } from '../../utils/numbers';
import { localCountryName } from './country-translation';
import { LanguageService } from './language.service';

const DAY = new Date(2026, 2, 9, 15, 5);

const money = (amount: number | string, code?: string) => TestBed.inject(CustomCurrencyPipe).transform(amount, code);
const byDatePipe = () => TestBed.inject(TranslocoLocaleService).localizeDate(DAY, undefined, { dateStyle: 'medium' });
const byDecimalPipe = () => TestBed.inject(TranslocoLocaleService).localizeNumber('1234.5', 'decimal');

describe("a language's own forms", () => {
  it.each<[string, string, () => string | null]>([
    ['en', 'Mar 9th', () => formatDay(DAY, 'MMM Do')],
    ['de', '9. März 2026', () => formatDay(DAY, 'MMMM D, YYYY')],
    ['de', 'Montag, 9. März 2026', () => formatDay(DAY, 'dddd, LL')],
    ['de', '21:00', () => formatDay(dayjs('2026-03-09T12:00:00Z').tz('Asia/Tokyo'), 'h:mm a')],
    ['de', '', () => formatDay('soon')],
    ['ja', '3月9日 15:05', () => formatDay(DAY, 'MMM D, h:mm A')],
    ['th', '9 มี.ค. 2026', () => formatDay(DAY)],
    ['th', '9 มี.ค. 2026', byDatePipe],
    ['ma', '9 Mac 2026', byDatePipe],
    ['in', '1.234,5', byDecimalPipe],
    ['fi', '1 234,5', () => formatNumber(1234.5)],
    ['de', '-1.234,50', () => formatFigure('-1234.50')],
    ['en', '1,116', () => formatFigure(1116)],
    ['en', 'LI EC', () => formatFigure('LI EC')],
    ['en', 'CA$1,234.50', () => money(1234.5, 'CAD')],
    ['de', '-1.234,50 €', () => money('-1234.5', 'EUR')],
    ['de', '1.235 ¥', () => money(1234.5, 'JPY')],
    ['de', '12,00 RWD', () => money(12, 'XYZ')],
    ['de', '12,00 NZ$', () => money(12, 'NZ$')],
    ['en', 'USA', () => localCountryName('USA')],
    ['zh', '美國', () => localCountryName('USA')],
    ['de', 'Nachfassen', () => inSentence('Nachfassen')],
    ['en', 'downline IBOs', () => inSentence('Downline IBOs')],
    ['en', 'Team member of the Rising Star', () => asTitle('team member of the Rising Star')],
    ['de', 'Downline IBO, Quiz-Ergebnis', () => withCapitals('downline IBO, Quiz-Ergebnis')],
    ['fr', 'Prise de contact', () => withCapitals('prise de contact')],
  ])('%s writes "%s"', (lang, expected, write) => {
    TestBed.configureTestingModule({
      providers: [
        { provide: UserFacade, useValue: {} },
        { provide: UtilsFacade, useValue: { refreshPageTitle() {} } },
      ],
    });
    TestBed.inject(LanguageService).switchLanguage(lang);
    expect(write()?.replace(/\s/g, ' ')).toBe(expected);
  });
});

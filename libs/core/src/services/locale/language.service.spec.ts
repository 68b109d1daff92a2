import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { TranslocoLocaleService } from '@jsverse/transloco-locale';
import { Values } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { MLM } from '../../constants/firms/mlm';
import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { UserFacade } from '../../store/facades/user.facade';
import { UtilsFacade } from '../../store/facades/utils.facade';
import { dayjs } from '../../utils/dates';
import { LanguageService } from './language.service';

describe('LanguageService', () => {
  const updateUserLocale = vi.fn();
  let service: LanguageService;

  beforeEach(() => {
    updateUserLocale.mockClear();
    TestBed.configureTestingModule({
      providers: [
        { provide: UserFacade, useValue: { updateUserLocale } },
        { provide: UtilsFacade, useValue: { refreshPageTitle() {} } },
      ],
    });
    service = TestBed.inject(LanguageService);
  });

  const activeLanguage = () => TestBed.inject(TranslocoService).getActiveLang();

  function userOf(values: Values<MarloUser>, supportedLanguages?: string[]): MarloUser {
    const user = new MarloUser(values);
    return Object.assign(user, { getPartnerMLM: () => ({ id: 'firm', supportedLanguages }) as MLM });
  }

  it.each([
    ['pt-PT', 'en-US', undefined, 'pt', undefined],
    ['', 'pt-PT', undefined, 'pt', 'pt-BR'],
    ['', 'id-ID', undefined, 'in', 'in-ID'],
    ['', 'nb-NO', undefined, 'no', 'no-NO'],
    ['', 'pl-PL', undefined, 'en', undefined],
    ['', 'fr-FR', ['en', 'de'], 'en', undefined],
    ['fr-FR', 'de-DE', ['en', 'de'], 'en', undefined],
  ])('for the locale "%s" on a phone in %s', (locale, phone, supported, language, stored) => {
    vi.spyOn(navigator, 'language', 'get').mockReturnValue(phone);
    const user = userOf({ pk: 1, locale }, supported);
    service.getLanguageFromUser(user);
    // a record that the back end refused to change comes again
    service.getLanguageFromUser(user);
    expect(activeLanguage()).toBe(language);
    expect(updateUserLocale.mock.calls).toEqual(stored ? [[stored]] : []);
  });

  it('switches texts, numbers and dates together', async () => {
    service.switchLanguage('zh');
    expect(TestBed.inject(TranslocoLocaleService).getLocale()).toBe('zh-TW');
    await vi.waitFor(() => expect(dayjs.locale()).toBe('zh-tw'));
    service.switchLanguage('in');
    await vi.waitFor(() => expect(dayjs.locale()).toBe('id'));
    service.switchLanguage('en');
    await vi.waitFor(() => expect(dayjs.locale()).toBe('en'));
  });

  it('offers the languages that have texts, as far as the firm takes them', () => {
    expect(service.getActiveLanguages({} as MLM)).toHaveLength(19);
    expect(service.getActiveLanguages({ supportedLanguages: ['ru', 'en', 'in'] } as unknown as MLM)).toMatchObject([
      { code: 'in' },
      { code: 'en' },
    ]);
  });

  it.each([
    ['ru-RU', 'ru', 'Русский язык'],
    ['FR', 'FR', 'English'],
    ['en-GBX', 'en', 'English'],
    [undefined, 'en', 'English'],
    ['de', 'de', 'Deutsche'],
  ])('reads the locale %s', (locale, code, name) => {
    expect(service.getLanguageCodeFromLocale(locale)).toBe(code);
    expect(service.getLanguageFromLocale(locale)).toBe(name);
  });

  it.each([
    ['a|EN|b|es', 'es-ES', 'b'],
    ['a|EN|b|es', 'de-DE', 'a'],
    ['a|fr|b|es', 'de-DE', 'a'],
    ['https://help.test', 'de-DE', 'https://help.test'],
  ])('chooses from %s for %s', (urls, locale, url) => {
    expect(service.selectURLByLanguageCode(urls, userOf({ locale }))).toBe(url);
  });

  it('writes countries in the active language, and as the firm does', () => {
    const [user, sorvaneUser] = [new MarloUser(), new MarloUser({ partner_mlm: SORVANE_WHITELABEL.id })];
    const translate = (name: string, language = 'en', whose = user) =>
      service.translateCountryName(name, language, whose);
    expect([translate('United States'), translate('United States', 'en', sorvaneUser)]).toEqual([
      'United States',
      'USA',
    ]);
    TestBed.inject(TranslocoService).setActiveLang('de');
    expect([translate('Japan'), translate('Schweden', 'de'), translate('Atlantis')]).toEqual([
      'Japan',
      'Schweden',
      'Atlantis',
    ]);
    expect(translate('United States', 'en', sorvaneUser)).toBe('Vereinigte Staaten');
  });
});

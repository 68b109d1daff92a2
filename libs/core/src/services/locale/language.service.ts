import { Injectable, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { TranslocoLocaleService } from '@jsverse/transloco-locale';
import { lastValueFrom } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { CountryNameOverrides, countryNameProperties } from '../../constants/locale/country-name-overrides';
import { MLM } from '../../constants/firms/mlm';
import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import {
  DefaultLangCode,
  Language,
  fromStandardLanguage,
  langToLocale,
  languages,
  toStandardLanguage,
  toStandardLocale,
} from '../../constants/locale/languages';
import { UserFacade } from '../../store/facades/user.facade';
import { UtilsFacade } from '../../store/facades/utils.facade';
import { findCountryCode, getCountryName } from './country-translation';
import { setDateLanguage } from './date-languages';
import { appLocale } from '../../utils/app-locale';
import { languageArrivals } from './message-transpiler';
import { LANGUAGE_KEY } from './stored-language';

/** Where a language's texts take longer, the start goes on without them. */
const TEXTS_PATIENCE_MS = 3000;

/** Decides which language the app speaks. */
@Injectable({ providedIn: 'root' })
export class LanguageService {
  private readonly transloco = inject(TranslocoService);
  private readonly localeService = inject(TranslocoLocaleService);
  private readonly utilsFacade = inject(UtilsFacade);
  private readonly userFacade = inject(UserFacade);

  readonly languages = languages;

  private dateWords = Promise.resolve();
  private arrival = Promise.resolve();
  /** The user's record comes anew with each refusal too, which must not bring the next request. */
  private localeStoredFor?: MarloUser['pk'];

  constructor() {
    // where a language's texts can't be loaded, the library goes back to English by itself
    this.transloco.langChanges$.pipe(takeUntilDestroyed()).subscribe(lang => {
      const locale = toStandardLocale(langToLocale[lang as keyof typeof langToLocale]);
      untracked(() => appLocale.set(locale));
      this.dateWords = setDateLanguage(lang);
      // screen readers pick their voice by it, and fonts the shapes of Chinese and Japanese signs
      document.documentElement.lang = lang === 'zh' ? locale : toStandardLanguage(lang);
    });
  }

  /** At the start: fetches the texts, in the language of the user who was here last. */
  resumeLanguage(): void {
    const lang = localStorage.getItem(LANGUAGE_KEY) ?? undefined;
    this.speak(this.checkSupportedLanguage(lang) ? lang! : DefaultLangCode);
  }

  /** Ends once the active language's texts are there, or have taken too long. */
  untilLoaded(): Promise<void> {
    return this.arrival;
  }

  /** What the firm's users can choose from. */
  getActiveLanguages({ supportedLanguages }: MLM): Language[] {
    return languages.filter(({ code, active }) => active && (supportedLanguages?.includes(code) ?? true));
  }

  /** Speaks the user's language; a user without one keeps the phone's, where the firm offers it. */
  getLanguageFromUser(user: MarloUser): void {
    const mlm = user.getPartnerMLM();
    const lang = user.locale ? user.locale.slice(0, 2) : this.getDeviceLanguage();
    const isSupported = this.checkSupportedLanguage(lang, mlm);
    if (isSupported && !user.locale && this.localeStoredFor !== user.pk) {
      this.localeStoredFor = user.pk;
      this.userFacade.updateUserLocale(langToLocale[lang as keyof typeof langToLocale]);
    }
    const spoken = isSupported ? lang : DefaultLangCode;
    this.switchLanguage(spoken);
    localStorage.setItem(LANGUAGE_KEY, spoken);
  }

  checkSupportedLanguage(lang: string | undefined, mlm?: MLM | null): boolean {
    const available = this.transloco.getAvailableLangs() as string[];
    return !!lang && available.includes(lang) && (mlm?.supportedLanguages?.includes(lang) ?? true);
  }

  switchLanguage(lang: string): void {
    this.utilsFacade.refreshPageTitle();
    if (this.transloco.getActiveLang() !== lang) {
      // every template writes its texts anew
      this.speak(lang);
    }
    this.localeService.setLocale(langToLocale[lang as keyof typeof langToLocale]);
  }

  /** The language's name; English for what is no locale. */
  getLanguageFromLocale(locale?: string | null): string {
    const nameOf = (wanted: string) => languages.find(({ code }) => code === wanted)?.name;
    return nameOf(this.getLanguageCodeFromLocale(locale)) ?? nameOf(DefaultLangCode) ?? '';
  }

  /** Takes locales such as "pt-BR", and mere languages. */
  getLanguageCodeFromLocale(locale?: string | null): string {
    return locale?.length === 5 || locale?.length === 2 ? locale.slice(0, 2) : DefaultLangCode;
  }

  /** One link out of "link|language|link|language"; English, or else the first, where the user's has none. */
  selectURLByLanguageCode(urlStr: string, user: MarloUser): string {
    const parts = urlStr.split('|');
    const links = new Map<string, string>();
    for (let index = 1; index < parts.length; index += 2) {
      links.set(parts[index].toLowerCase(), parts[index - 1]);
    }
    const code = this.getLanguageCodeFromLocale(user.locale).toLowerCase();
    return links.get(code) || links.get(DefaultLangCode) || parts[0];
  }

  /** The name in the active language of a country that is named in another; unknown names stay as they are. */
  translateCountryName(country: string, language: string, user: MarloUser): string {
    const code = findCountryCode(country, language);
    if (!code) {
      return country;
    }
    const activeLanguage = this.transloco.getActiveLang();
    const { VQCountryNames, MarloCountryNames } = CountryNameOverrides;
    const overrides = user.getPartnerMLM().id === SORVANE_WHITELABEL.id ? VQCountryNames : MarloCountryNames;
    return (
      countryNameProperties[overrides][activeLanguage]?.[code.toLowerCase()] || getCountryName(code, activeLanguage)
    );
  }

  getDeviceLanguage(): string {
    return fromStandardLanguage(navigator.language.split('-')[0].toLowerCase());
  }

  private speak(lang: string): void {
    this.transloco.setActiveLang(lang);
    const texts = lastValueFrom(this.transloco.load(lang), { defaultValue: undefined });
    const arrived = Promise.allSettled([texts, this.dateWords]).then(() => languageArrivals.update(count => count + 1));
    this.arrival = Promise.race([arrived, new Promise<void>(resolve => setTimeout(resolve, TEXTS_PATIENCE_MS))]);
  }
}

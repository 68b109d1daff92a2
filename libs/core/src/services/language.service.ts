import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { TranslocoLocaleService } from '@jsverse/transloco-locale';
import { MarloUser } from '../classes/marlo-user';
import { MLM } from '../constants/firms/mlm';
import { DefaultLangCode, fromStandardLanguage, langToLocale } from '../constants/languages';
import { UserFacade } from '../store/facades/user.facade';
import { UtilsFacade } from '../store/facades/utils.facade';
import { setDateLanguage } from './date-languages';

/** Decides which language the app speaks. */
@Injectable({ providedIn: 'root' })
export class LanguageService {
  private readonly transloco = inject(TranslocoService);
  private readonly localeService = inject(TranslocoLocaleService);
  private readonly utilsFacade = inject(UtilsFacade);
  private readonly userFacade = inject(UserFacade);

  /** Speaks the user's language; a user without one keeps the phone's, where the firm offers it. */
  getLanguageFromUser(user: MarloUser): void {
    const mlm = user.getPartnerMLM();
    const lang = user.locale ? user.locale.slice(0, 2) : this.getDeviceLanguage();
    const isSupported = this.checkSupportedLanguage(lang, mlm);
    if (isSupported && !user.locale) {
      this.userFacade.updateUserLocale(langToLocale[lang as keyof typeof langToLocale]);
    }
    this.switchLanguage(isSupported ? lang : DefaultLangCode);
  }

  checkSupportedLanguage(lang: string | undefined, mlm?: MLM | null): boolean {
    const available = this.transloco.getAvailableLangs() as string[];
    return !!lang && available.includes(lang) && (mlm?.supportedLanguages?.includes(lang) ?? true);
  }

  switchLanguage(lang: string): void {
    this.utilsFacade.refreshPageTitle();
    this.transloco.setActiveLang(lang);
    this.localeService.setLocale(langToLocale[lang as keyof typeof langToLocale]);
    setDateLanguage(lang);
  }

  private getDeviceLanguage(): string {
    return fromStandardLanguage(navigator.language.split('-')[0].toLowerCase());
  }
}

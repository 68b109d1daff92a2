/*
 * Sets up Transloco for the app: where texts come from, how messages are built and how dates and
 * numbers are written. `provideTranslations` registers the loader and the app's own transpiler and
 * transformers, while the NgModule only hands the pipes to templates. The loader remembers whether
 * any texts have arrived, and this decides if a failed request is repeated or passed on.
 */
import { HttpClient, HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { EnvironmentProviders, Injectable, NgModule, inject } from '@angular/core';
import {
  Translation,
  TranslocoLoader,
  TranslocoPipe,
  provideTransloco,
  provideTranslocoTranspiler,
} from '@jsverse/transloco';
import {
  provideTranslocoDateTransformer,
  provideTranslocoDefaultCurrency,
  provideTranslocoDefaultLocale,
  provideTranslocoLocaleConfig,
  provideTranslocoLocaleCurrencyMapping,
  provideTranslocoLocaleLangMapping,
  provideTranslocoNumberTransformer,
} from '@jsverse/transloco-locale';
import { Observable, defer, tap } from 'rxjs';
import { DefaultLangCode, langToLocale } from '../constants/locale/languages';
import { EscapeHtmlPipe, TranslocoHtmlPipe } from '../pipes/markup.pipes';
import { DateTransformer, NumberTransformer } from '../services/locale/locale-transformers';
import { MessageTranspiler } from '../services/locale/message-transpiler';
import { askAgainUnless } from '../services/rest/ask-again';

/** Fetches a language's texts; the changing address keeps old copies out. */
@Injectable({ providedIn: 'root' })
export class TranslationHttpLoader implements TranslocoLoader {
  private readonly http = inject(HttpClient);
  /**
   * One flag for all languages, as the loader is a single instance: once German is in, a failure
   * of French is no longer repeated.
   */
  private hasTexts = false;

  /** Without any texts the app is of no use, so the first ones are asked for until they come. */
  getTranslation(lang: string): Observable<Translation> {
    // Read at the moment of the error, not when the request starts, so texts that arrive meanwhile
    // end the repeats of another language too.
    const isFinal = (error: unknown) =>
      this.hasTexts || (error as HttpErrorResponse).status === HttpStatusCode.NotFound;
    // `defer` builds the request anew on each subscription, so a repeat carries a fresh `v`. The
    // `tap` sits before the repeat and sees successes only; a failure leaves the flag as it was.
    return defer(() => this.http.get<Translation>(`i18n/${lang}.json`, { params: { v: Date.now() } })).pipe(
      tap(() => (this.hasTexts = true)),
      askAgainUnless(isFinal),
    );
  }
}

/**
 * Order matters: of two providers for one token Angular takes the later, so the transpiler has to
 * follow `provideTransloco`, which brings a default one. The languages on offer are the keys of
 * `langToLocale`, and a key without a text in the current language is looked up in the default
 * one.
 */
export function provideTranslations(isProduction: boolean): (EnvironmentProviders | EnvironmentProviders[])[] {
  return [
    provideTransloco({
      config: {
        availableLangs: Object.keys(langToLocale),
        defaultLang: DefaultLangCode,
        fallbackLang: DefaultLangCode,
        reRenderOnLangChange: true,
        prodMode: isProduction,
        // the files are flat already
        flatten: { aot: true },
        missingHandler: { useFallbackTranslation: true, logMissingKey: false },
      },
      loader: TranslationHttpLoader,
    }),
    provideTranslocoTranspiler(MessageTranspiler),
    // all that `provideTranslocoLocale` gives but its long table of currencies: ours are the firms'
    provideTranslocoLocaleConfig({ global: {}, localeBased: {} }),
    provideTranslocoDefaultLocale(langToLocale[DefaultLangCode]),
    provideTranslocoLocaleLangMapping(langToLocale),
    provideTranslocoDefaultCurrency('USD'),
    provideTranslocoLocaleCurrencyMapping({}),
    provideTranslocoDateTransformer(DateTransformer),
    provideTranslocoNumberTransformer(NumberTransformer),
  ] as EnvironmentProviders[];
}

/** Gives templates the translation pipes. */
@NgModule({
  imports: [TranslocoPipe, TranslocoHtmlPipe, EscapeHtmlPipe],
  exports: [TranslocoPipe, TranslocoHtmlPipe, EscapeHtmlPipe],
})
export class TranslationRootModule {}

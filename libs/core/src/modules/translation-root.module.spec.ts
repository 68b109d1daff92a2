/*
 * Follows one loader through three languages, because what it does with a failure depends on
 * whether any language has arrived before.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslationHttpLoader } from './translation-root.module';

describe('the texts of a language', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('are asked for until the first ones are in; after that a failure is left to the library', () => {
    const loader = TestBed.inject(TranslationHttpLoader);
    const http = TestBed.inject(HttpTestingController);
    const heard = vi.fn();
    const ask = (lang: string) =>
      loader.getTranslation(lang).subscribe({ next: heard, error: ({ status }) => heard(status) });
    // `expectOne` throws unless exactly one request is open for the language, so it also proves
    // that a repeat was sent.
    const next = (lang: string) => http.expectOne(({ url }) => url === `i18n/${lang}.json`);

    // A missing file is final even before the first texts: asking again wouldn't bring it.
    ask('xx');
    next('xx').flush('', { status: 404, statusText: 'Not found' });
    expect(heard).toHaveBeenLastCalledWith(404);

    ask('de');
    next('de').flush('', { status: 500, statusText: 'Down' });
    vi.advanceTimersByTime(5000);
    next('de').flush({ daily: 'Mein Tag' });
    expect(heard).toHaveBeenLastCalledWith({ daily: 'Mein Tag' });

    // The German texts are in by now, so the same status 500 reaches the caller at once.
    ask('fr');
    next('fr').flush('', { status: 500, statusText: 'Down' });
    expect(heard).toHaveBeenLastCalledWith(500);
  });
});

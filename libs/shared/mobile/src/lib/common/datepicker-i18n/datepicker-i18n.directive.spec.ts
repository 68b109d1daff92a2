/*
 * Checks that the directive writes names and button texts in the app's language onto its host. A
 * plain div is enough as the host, since the test reads nothing but attributes.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { appLocale } from '@marlo/core/utils/app-locale';
import { render } from '../../../../../../../src/testing/render';
import { DatepickerI18nDirective } from './datepicker-i18n.directive';

@Component({ imports: [DatepickerI18nDirective], template: '<div i18nDatetime></div>' })
class FormComponent {}

describe("a date picker's texts", () => {
  afterEach(() => {
    // The locale outlives a test, so French would leak into the next one.
    appLocale.set('en-US');
    vi.useRealTimers();
  });

  it('are in the language that the app has when it appears, also those that come a moment later', () => {
    vi.useFakeTimers();
    appLocale.set('fr-FR');
    const { all, act } = render(FormComponent);
    // Comes after the first render, so the directive's first read misses it; its second read waits
    // for the timer that the next line sets off.
    TestBed.inject(TranslocoService).setTranslation({ cancel: 'Annuler' }, 'en');
    act(() => vi.advanceTimersByTime(1));
    const [picker] = all('div');
    expect(picker.getAttribute('day-names')).toBe('dimanche,lundi,mardi,mercredi,jeudi,vendredi,samedi');
    expect(picker.getAttribute('month-names')).toMatch(/^janvier,.*,décembre$/);
    expect(picker.getAttribute('cancel-text')).toBe('Annuler');
  });
});

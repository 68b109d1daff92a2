import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import texts from '../i18n/en.json';

/** Lets a test read what users read. */
export function loadEnglishTexts(): void {
  TestBed.inject(TranslocoService).setTranslation(texts, 'en');
}

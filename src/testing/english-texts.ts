import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import texts from '../i18n/en.json';

/** Lets a test read what users read. */
export function loadEnglishTexts(): void {
  const transloco = TestBed.inject(TranslocoService);
  transloco.setTranslation(texts, 'en');
  // the pipe waits for the file, also when the texts are there
  transloco.load = () => of(texts);
}

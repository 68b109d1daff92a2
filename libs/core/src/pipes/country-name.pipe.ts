import { Pipe, PipeTransform } from '@angular/core';
import { localCountryName } from '../services/locale/country-translation';

/** A country that records name in English, in the user's language. */
@Pipe({ name: 'countryName', pure: false })
export class CountryNamePipe implements PipeTransform {
  readonly transform = localCountryName;
}

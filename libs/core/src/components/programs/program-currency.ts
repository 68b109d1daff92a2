import { Signal, computed, inject } from '@angular/core';
import { Program } from '../../classes/programs/program';
import { CountryFacade } from '../../store/facades/countries.facade';
import { follow } from '../../utils/follow';

/** The currency of a programme's market; US dollars only while the country is not known. Call it where `inject` works. */
export function currencyOf(program: () => Program | undefined): Signal<string> {
  const countryFacade = inject(CountryFacade);
  const country = follow(
    () => program()?.country_code,
    code => countryFacade.getCountryByCode$(code),
  );
  return computed(() => country()?.currency_code || 'USD');
}

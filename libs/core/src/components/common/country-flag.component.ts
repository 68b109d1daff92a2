/*
 * Looks a country up by its name and shows the matching flag picture, or nothing while no country
 * code is known.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { CountryNamePipe } from '../../pipes/country-name.pipe';
import { CountryQuery } from '../../store/queries/countries.query';

const FLAG_SRC_BASE = '/assets/img/flags/';

/** The flag of a country that the back end knows; its size is up to the host. */
@Component({
  selector: 'country-flag',
  imports: [CountryNamePipe],
  template: `
    @if (countrySrc(); as src) {
      <img loading="lazy" [src]="src" [alt]="countryName() | countryName" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CountryFlag {
  private readonly countryQuery = inject(CountryQuery);

  readonly countryName = input<string | null>();

  /**
   * A new name drops the lookup of the old one, so a late answer cannot bring back the old flag.
   * Undefined until the first answer.
   */
  private readonly country = toSignal(
    toObservable(this.countryName).pipe(switchMap(name => this.countryQuery.getCountryByName(name))),
  );

  protected readonly countrySrc = computed(() => {
    // The code "SE" gives "/assets/img/flags/se.svg". Without a code the empty string is falsy,
    // and the template leaves the image out.
    const code = this.country()?.country_code;
    return code ? `${FLAG_SRC_BASE}${code.toLowerCase()}.svg` : '';
  });
}

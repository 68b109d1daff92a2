import { Directive, OnInit, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, debounceTime, distinctUntilChanged, map } from 'rxjs';
import { AbstractControlValueAccessor } from '../../../abstracts/control-value-accessor';
import { selectAllCountries } from '../../../store/selectors/countries.selectors';
import { localCountryName } from '../../../services/locale/country-translation';
import { searchText } from '../../../utils/texts';

/** Stands for every country, until one is chosen. */
export const ALL_COUNTRIES = 'All';

const TYPING_PAUSE_MS = 200;
const MAX_SUGGESTIONS = 10;

const isSame = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();
/** A country can be typed in English and in the user's language. */
const namesOf = (country: string): string[] => [country, localCountryName(country)];

/** Chooses countries by their names, or only shows some. */
@Directive()
export abstract class CountriesSelectorBreakoutBaseComponent
  extends AbstractControlValueAccessor<string[]>
  implements OnInit
{
  private readonly allCountries = inject(Store).selectSignal(selectAllCountries);

  readonly label = input<string>();
  readonly placeholder = input('');
  readonly preselectedItems = input<readonly string[]>([]);
  readonly isDisplayOnly = input(false);
  readonly disabled = input(false);

  readonly onUpdated = output<string[]>();

  readonly countries = computed(() => this.allCountries().map(({ name }) => name));
  readonly selectedItems = linkedSignal(this.preselectedItems);
  readonly searchPiece = signal('');

  readonly search = (text$: Observable<string>): Observable<string[]> =>
    text$.pipe(
      debounceTime(TYPING_PAUSE_MS),
      distinctUntilChanged(),
      map(searchText),
      map(text => this.countries().filter(name => text && namesOf(name).some(one => searchText(one).includes(text)))),
      map(names => names.slice(0, MAX_SUGGESTIONS)),
    );

  ngOnInit(): void {
    this.updateSelectedItems(this.selectedItems());
  }

  searchTermAdded({ item }: { item: string }): void {
    const kept = this.selectedItems().filter(name => isSame(item, ALL_COUNTRIES) || !isSame(name, ALL_COUNTRIES));
    this.updateSelectedItems([...kept, item]);
    this.searchPiece.set('');
  }

  addCountry(text: string): void {
    const item = this.countries().find(name => namesOf(name).some(one => isSame(one, text)));
    if (item && !this.isCountrySelected(item)) {
      this.searchTermAdded({ item });
    }
  }

  isCountrySelected(country: string): boolean {
    return this.selectedItems().some(name => isSame(name, country));
  }

  removeSearchTerm(country: string): void {
    const place = this.selectedItems().indexOf(country);
    this.updateSelectedItems(this.selectedItems().filter((_, index) => index !== place));
  }

  updateSelectedItems(names: readonly string[]): void {
    if (!this.isDisplayOnly()) {
      this.selectedItems.set(names);
      this.value = [...names];
      this.onUpdated.emit([...names]);
    }
  }
}

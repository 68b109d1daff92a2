/*
 * Connects a filter form owned by the host with the choices it offers and the outputs that report
 * them. Values put into the form's controls travel out through the outputs; in the other
 * direction, an input that turns to "all" empties its control. The lists of regions and countries
 * follow the user's firm, and the list of content types follows the chosen library. Shortly after
 * creation a single timer may choose the user's own country and then marks the form as
 * initialized.
 */
import { Directive, computed, effect, inject, input, linkedSignal, output, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { translate } from '@jsverse/transloco';
import { filter, timer } from 'rxjs';
import { LanguageService } from '../../../services/locale/language.service';
import { CountryFacade } from '../../../store/facades/countries.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { follow } from '../../../utils/follow';
import { ALL, CONTENT_KINDS, ContentLibrary } from './content-chips';
import { FilterOption } from './filter-option';

/**
 * The wait gives the user and their country time to arrive, as preselectCountry looks just once.
 */
const PRESELECT_AFTER_MS = 250;

/**
 * Each control is non-nullable with '' as its initial value, so reset() brings back '' rather than
 * null. The reports below count on that to tell an emptied control from a choice.
 */
export function contentFilterForm() {
  const control = () => new FormControl('', { nonNullable: true });
  return new FormGroup({ location: control(), language: control(), contentType: control(), contentLibrary: control() });
}

export type ContentFilterForm = ReturnType<typeof contentFilterForm>;

/**
 * Maps each value to its text key. The options keep the order in which the keys are written.
 */
const optionsOf = (keys: Record<string, string>): FilterOption[] =>
  Object.entries(keys).map(([value, key]) => ({ value, label: translate(key) }));

/** Offers the choices of the library's filters, and reports what is put into the host's form. */
@Directive()
export abstract class ContentFilterBaseComponent {
  private readonly countryFacade = inject(CountryFacade);
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$.pipe(filter(user => !!user)));
  private readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());

  readonly form = input.required<ContentFilterForm>();
  /** Chooses the user's country by itself. */
  readonly defaultCountry = input(false);
  // "all" in one of these four empties its control
  readonly location = input<string>();
  readonly language = input<string>();
  readonly type = input<string>();
  readonly library = input<string>();

  readonly onLocationUpdate = output<string>();
  readonly onLanguageUpdate = output<string>();
  readonly onContentTypeUpdate = output<FilterOption>();
  readonly onContentLibraryUpdate = output<string>();

  readonly defaultContentTypes = optionsOf(Object.fromEntries(CONTENT_KINDS.map(({ type, key }) => [type, key])));
  readonly myContentTypes = optionsOf({ user_text: 'scripts', user_url: 'links', user_image: 'images' });
  readonly teamContentTypes = optionsOf({ team_text: 'scripts', team_url: 'links', team_image: 'images' });
  /**
   * Deliberately an entry of its own in the map below: an empty array is not nullish, so the
   * company library shows no content types instead of falling back to another list.
   */
  readonly companyContentTypes: FilterOption[] = [];
  readonly contentLibraries = optionsOf({
    [ContentLibrary.Mine]: 'my_content',
    [ContentLibrary.Company]: 'corporate_content',
    my_favourites: 'my_favourites',
  });
  private readonly contentTypesOf = new Map<string | undefined, FilterOption[]>([
    [ALL, this.defaultContentTypes],
    [ContentLibrary.Mine, this.myContentTypes],
    [ContentLibrary.Company, this.companyContentTypes],
    [ContentLibrary.Team, this.teamContentTypes],
  ]);
  readonly selectedContentLibraryContentTypes = linkedSignal<string | undefined, FilterOption[]>({
    source: this.library,
    // A library without an entry keeps the list shown before, and the default list serves when
    // there is none yet. Going from 'library_team' to 'my_favourites', which has no entry, leaves
    // the team's types in place.
    computation: (library, previous) => this.contentTypesOf.get(library) ?? previous?.value ?? this.defaultContentTypes,
  });

  readonly availableLanguages = inject(LanguageService).languages;
  readonly availableRegions = follow(this.mlm, mlm => this.countryFacade.getRegionsForPartner$(mlm));
  private readonly countries = follow(this.mlm, mlm => this.countryFacade.getCountriesForPartner$(mlm));
  readonly availableCountries = computed(() => this.countries()?.map(({ name }) => name) ?? []);
  readonly marloUserCountry = computed(() => this.marloUser()?.country);
  private readonly ownCountry = follow(this.marloUserCountry, name => this.countryFacade.getCountryByName$(name));
  readonly formInitialized = signal(false);

  constructor() {
    // Has to run in the constructor, because effect() needs an injection context.
    this.setupFormSubscriptions();
    const inputs = { location: this.location, language: this.language, contentType: this.type };
    // The keys must equal the names of the form's controls, since they are used to look the
    // controls up.
    for (const [control, value] of Object.entries({ ...inputs, contentLibrary: this.library })) {
      // Only the input is tracked; the form is read untracked, so that exchanging it does not
      // trigger a reset. Resetting changes the control to '', which the reports skip, so clearing
      // a filter from outside is not sent back to the host as a choice.
      effect(() => value() === ALL && untracked(this.form).get(control)!.reset());
    }
    timer(PRESELECT_AFTER_MS)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.preselectCountry());
  }

  /**
   * Looks through the default types alone. A value from outside them is returned with itself as
   * its label.
   */
  getContentTypeItem(value: string): FilterOption {
    return this.defaultContentTypes.find(option => option.value === value) ?? { value, label: value };
  }

  private setupFormSubscriptions(): void {
    // Reads form() inside the effect, so a new form from the host is subscribed to and the old one
    // is let go. valueChanges does not replay, so a value already in the form at that moment is
    // not reported.
    const report = (name: keyof ContentFilterForm['controls'], emit: (value: string) => void) =>
      effect(onCleanup => {
        // Drops '' and thereby every reset. The value 'all' is a non-empty string and does get
        // through.
        const changes = this.form().controls[name].valueChanges.pipe(filter(Boolean)).subscribe(emit);
        onCleanup(() => changes.unsubscribe());
      });
    report('location', value => this.onLocationUpdate.emit(value));
    report('language', value => this.onLanguageUpdate.emit(value));
    report('contentType', value => this.onContentTypeUpdate.emit(this.getContentTypeItem(value)));
    report('contentLibrary', value => this.onContentLibraryUpdate.emit(value));
  }

  private preselectCountry(): void {
    // False when the host has not asked for a default, undefined while the own country is still
    // unknown. In both cases the location stays as it is, and no later attempt follows.
    const country = this.defaultCountry() && this.ownCountry();
    if (country) {
      // Set through the control, not emitted directly, so the host learns of it in the same way as
      // of a choice made by hand.
      this.form().controls.location.setValue(country.name);
    }
    // Set whether or not a country was chosen: it says that the attempt is over, not that it
    // succeeded.
    this.formInitialized.set(true);
  }
}

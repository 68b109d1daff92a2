import { Directive, computed, effect, inject, input, output, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EMPTY, Observable, Subject, debounceTime, distinctUntilChanged, map, mergeWith } from 'rxjs';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Contact } from '../../classes/contacts/contact';
import { AutoCompleteItemType as Type } from '../../constants/auto-complete-item-type';
import { ContactMethods } from '../../constants/contacts/contact-methods';
import { ContactType } from '../../constants/contacts/contact-types';
import { ContactService } from '../../services/contacts/contact.service';
import { languageArrivals } from '../../services/locale/message-transpiler';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { follow } from '../../utils/follow';
import { searchText } from '../../utils/texts';
import { contactMatches, filterByChips } from './chip-matching';
import { ChipSearchBase, MAX_TYPEAHEAD_SUGGESTIONS, TYPEAHEAD_PAUSE_MS } from './chip-search.base';
import * as items from './contact-items';
import { ContactSearchMode } from './contact-search-mode';

type Value = AutoCompleteItem['value'];

const CONTACT_TYPE_KINDS = [Type.CONTACT_TYPE, Type.ACCOUNT_STATUS, Type.CONTACT_TYPE_GUESSED, Type.NOTEMPTY];

/** Narrows contacts by chips. It follows its source, so that it finds who was just added, and nobody who has gone. */
@Directive()
export abstract class ContactsSearchBaseComponent extends ChipSearchBase {
  private readonly contactService = inject(ContactService);
  private readonly contactsFacade = inject(ContactsFacade);

  /** The source of the standard mode. */
  readonly contacts$ = input<Observable<readonly Contact[]>>(EMPTY);
  readonly mode = input(ContactSearchMode.Standard);
  readonly emptySearchReturnsAll = input(true);

  readonly onFiltered = output<Contact[]>();
  readonly onSingleContactsSearched = output<Contact>();
  readonly onSearchUpdated = output<Value[]>();
  readonly onSearchTagsLoaded = output<void>();
  readonly onPopularSearchesChanged = output<AutoCompleteItem[]>();

  private readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  private readonly source = follow(
    () => this.sourceOf(this.mode()),
    contacts$ => contacts$,
  );
  readonly currentContacts = computed(() => this.source() ?? []);

  /** Offered before anything is typed. */
  readonly popularSearches = computed<AutoCompleteItem[]>(() => {
    languageArrivals();
    const mlm = this.mlm();
    switch (this.mode()) {
      case ContactSearchMode.TeamCare:
        return items.levelItems(this.currentContacts());
      case ContactSearchMode.CustomerCare:
      case ContactSearchMode.Prospecting:
        return [];
      default:
        return [
          ...items.popularTypeItems(mlm),
          ...items.tagItems(mlm?.contactsSystemTagsQuickLinks ?? []),
          ...items.prospectStatusItems(mlm),
        ];
    }
  });

  protected override readonly slowParts = {
    people: computed(() => {
      languageArrivals();
      return this.currentContacts().flatMap(contact =>
        items.itemsOfContact(contact, this.contactService.nameInText(contact)),
      );
    }),
    places: computed(() => items.placeItems(this.currentContacts())),
    tags: computed(() => this.contactService.getContactsTags(this.currentContacts())),
  };

  /** Built when a search begins, not when the list opens. */
  readonly autoCompleteItems = computed<AutoCompleteItem[]>(() => {
    const mode = this.mode();
    return [
      ...this.slowParts.people(),
      ...this.slowParts.places(),
      ...this.popularSearches(),
      ...(mode === ContactSearchMode.Standard ? this.furtherStandardItems() : []),
      // the toggles of these two lists choose among them
      ...(mode === ContactSearchMode.Standard || mode === ContactSearchMode.TeamCare ? ContactMethods : []),
    ];
  });

  /** Texts for which a typeahead input gets its suggestions without a pause. */
  readonly focus$ = new Subject<string>();
  /** For a typeahead input. */
  readonly search = (text$: Observable<string>): Observable<AutoCompleteItem[]> =>
    text$.pipe(
      debounceTime(TYPEAHEAD_PAUSE_MS),
      distinctUntilChanged(),
      mergeWith(this.focus$),
      map(text => (text ? this.suggestTagsFirst(text) : this.popularSearches())),
    );
  readonly formatter = (item: AutoCompleteItem): string => item.display;

  constructor() {
    super();
    effect(() => {
      if (this.source() && this.mlm() !== undefined) {
        untracked(() => this.setupSearch());
      }
    });
  }

  /** Reports anew, with the chips that are set. */
  setupSearch(): void {
    this.onTagsUpdated();
    this.onSearchTagsLoaded.emit();
  }

  onTagsUpdated(): void {
    this.onFiltered.emit(this.filterContacts());
    this.onSearchUpdated.emit(this.getCurrentSearchStrings());
    this.onPopularSearchesChanged.emit(this.popularSearches());
  }

  filterContacts(): Contact[] {
    const chips = this.getSearchPieces();
    return chips.length || this.emptySearchReturnsAll()
      ? filterByChips(this.currentContacts(), chips, contactMatches)
      : [];
  }

  getSearchPieces(): readonly AutoCompleteItem[] {
    return this.searchPieces();
  }

  filterMenuClick(value: Value): void {
    this.addTagToSearch(value);
  }

  removeContactTypes(): void {
    this.removeSearchTerms(chip => CONTACT_TYPE_KINDS.includes(chip.type));
  }

  removeProspectStatuses(): void {
    this.removeSearchTerms(chip => chip.type === Type.CONTACT_FLAG);
  }

  /** A level is no text: it is found among the popular searches alone. */
  protected override suggest(text: string, limit?: number): AutoCompleteItem[] {
    return super.suggest(text, limit).filter(item => item.type !== Type.LEVEL);
  }

  protected override searchTextOf(item: AutoCompleteItem): string {
    const shown = super.searchTextOf(item);
    return item.value === item.display ? shown : `${shown}\n${searchText(String(item.value))}`;
  }

  /** A tag or a name may read like a type; the type is what a link means. */
  protected override itemWith(value: Value): AutoCompleteItem | undefined {
    const found = this.autoCompleteItems().filter(item => item.value === value);
    return found.findLast(item => item.type === Type.CONTACT_TYPE) ?? found[0];
  }

  private sourceOf(mode: ContactSearchMode): Observable<readonly Contact[]> {
    switch (mode) {
      case ContactSearchMode.TeamCare:
        return this.contactsFacade.allTeamCareContacts$;
      case ContactSearchMode.CustomerCare:
        return this.contactsFacade.getContactsByContactType$(ContactType.Customer);
      case ContactSearchMode.Prospecting:
        return this.contactsFacade.getContactsByContactType$(ContactType.Prospect);
      default:
        return this.contacts$();
    }
  }

  private furtherStandardItems(): AutoCompleteItem[] {
    const quickLinks = this.mlm()?.contactsSystemTagsQuickLinks ?? [];
    return [
      ...items.tagItems(this.slowParts.tags().filter(tag => !quickLinks.includes(tag))),
      ...items.furtherStateItems(this.mlm()),
    ];
  }

  private suggestTagsFirst(text: string): AutoCompleteItem[] {
    return this.suggest(text, Infinity)
      .sort((a, b) => Number(b.type === Type.TAG) - Number(a.type === Type.TAG))
      .slice(0, MAX_TYPEAHEAD_SUGGESTIONS);
  }
}

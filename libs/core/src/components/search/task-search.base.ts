/*
 * Turns chips into a filtered list of tasks and supplies the suggestions from which chips are
 * chosen. The suggestions are computed from contacts, firm, search type and flags, while the chips
 * themselves sit in the inherited `searchPieces`. Effects on the contacts and the tasks end in
 * `onTagsUpdated`, which filters afresh and emits both the tasks and the current search strings.
 * New contacts pass through `setupSearch` first, so that chips of contacts who have gone don't
 * take part in the filtering.
 */
import { DestroyRef, Directive, computed, effect, inject, input, output, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Observable, debounceTime, map } from 'rxjs';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TaskLabel } from '../../classes/tasks/task-label';
import { AutoCompleteItemType as Type } from '../../constants/auto-complete-item-type';
import { ContactMethods } from '../../constants/contacts/contact-methods';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { TaskType, TeamCareTaskType } from '../../constants/task-types';
import { ContactService } from '../../services/contacts/contact.service';
import { languageArrivals } from '../../services/locale/message-transpiler';
import { PlatformService } from '../../services/platform/platform.service';
import { getTaskTypesNotInGroupedTaskTypes } from '../../services/tasks/task-days';
import { FeatureFlagsFacade } from '../../store/facades/feature-flags.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { ChipSearchBase, MAX_TYPEAHEAD_SUGGESTIONS, TYPEAHEAD_PAUSE_MS } from './chip-search.base';
import * as ofContacts from './contact-items';
import * as ofTasks from './task-items';

export type TaskSearchType = 'orders' | 'prospects' | 'teamcare';

/** Narrows a screen's tasks by chips. It follows the tasks and contacts, so its result holds the newest records. */
@Directive()
export abstract class TaskSearchBaseComponent extends ChipSearchBase {
  private readonly contactService = inject(ContactService);
  private readonly destroyRef = inject(DestroyRef);

  readonly tasks = input.required<readonly Task[]>();
  readonly contacts = input<readonly Contact[]>([]);
  readonly searchType = input<TaskSearchType>();
  readonly emitEmptyTasksWhenSearchSearchPiecesAreEmpty = input(false);

  readonly onFiltered = output<Task[]>();
  readonly onSearchUpdated = output<AutoCompleteItem['value'][]>();
  readonly onSearchTagsLoaded = output<void>();
  readonly onSingleContactsSearched = output<Contact>();
  readonly onSingleContactsSearchedRemoved = output<Contact>();

  private readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  /**
   * Follows the firm: until that has arrived, the types for firms without integration are used.
   */
  private readonly customerCareTaskTypes = computed(() => ofTasks.customerCareTaskTypesOf(this.mlm()));
  /** Null until the flags are in. */
  private readonly isSentASample = toSignal(
    inject(FeatureFlagsFacade).getFeatureFlag$(
      inject(PlatformService).isNative ? FeatureFlagType.isSentASample_mobile : FeatureFlagType.isSentASample_web,
    ),
  );

  /**
   * Each part is a computed of its own, so a change of firm, search type or flag rebuilds the list
   * below from their kept results. Only new contacts, or a language in the case of people, make
   * them run again.
   */
  protected override readonly slowParts = {
    people: computed(() => {
      // Called for the dependency alone: its result is dropped, but names and texts are built
      // again when a language arrives.
      languageArrivals();
      return this.contacts().flatMap(contact =>
        ofContacts.itemsOfContact(contact, this.contactService.nameInText(contact)),
      );
    }),
    places: computed(() => ofContacts.placeItems(this.contacts())),
    tags: computed(() => this.contactService.getContactsTags(this.contacts())),
  };

  /**
   * The order here is the order of the full list: contacts and what derives from them, then the
   * types of task, then the pending flag and the contact methods.
   */
  readonly autoCompleteItems = computed<AutoCompleteItem[]>(() => {
    languageArrivals();
    return [
      ...this.slowParts.people(),
      ...this.slowParts.places(),
      ...ofContacts.tagItems(this.slowParts.tags()),
      ...ofContacts.contactTypeItems(this.mlm()),
      ...this.itemsOfSearchType(this.customerCareTaskTypes()),
      ...(this.searchType() === 'prospects' ? this.furtherProspectItems() : []),
      ofTasks.pendingItem(),
      ...ContactMethods,
    ];
  });

  /** Offered before anything is typed; a group stands for its types of task. */
  readonly popularSearches = computed(() => {
    languageArrivals();
    const groups = this.mlm()?.groupedOrdersTaskTypes;
    // Types that belong to a group are left out of the single ones. With types A, B and C and a
    // group of B and C, the 'orders' search offers A and the group. Other search types ignore the
    // list passed here and offer their own.
    return [
      ...this.itemsOfSearchType(getTaskTypesNotInGroupedTaskTypes(this.customerCareTaskTypes(), groups)),
      ofTasks.pendingItem(),
    ];
  });

  /** The contact whose chip was chosen last. */
  readonly searchedContact = computed(() => this.searchPieces().findLast(chip => chip.type === Type.CONTACT)?.contact);

  /** For a typeahead input. */
  readonly search = (text$: Observable<string>): Observable<AutoCompleteItem[]> =>
    text$.pipe(
      debounceTime(TYPEAHEAD_PAUSE_MS),
      map(text => (text ? this.suggest(text, MAX_TYPEAHEAD_SUGGESTIONS) : [])),
      takeUntilDestroyed(this.destroyRef),
    );
  readonly formatter = (item: AutoCompleteItem): string => item.display;

  constructor() {
    super();
    // Only the contacts may start this effect. `setupSearch` reads and writes the chips and reads
    // the tasks; tracked, these would set it off as well, and each new chip would announce the
    // tags as loaded again.
    effect(() => {
      this.contacts();
      untracked(() => this.setupSearch());
    });
    // Both effects run once at the start, so listeners get a first result without any change, and
    // get it more than once. Untracked again, or a change of chips or contacts would also report
    // from here.
    effect(() => {
      this.tasks();
      untracked(() => this.onTagsUpdated());
    });
  }

  /** Drops the chips of contacts who have gone, and reports anew. */
  setupSearch(): void {
    // Contacts are compared by id, since a newer record of the same person is another object. A
    // chip without a contact is never gone.
    const isGone = ({ contact }: AutoCompleteItem) => !!contact && !this.contacts().some(({ id }) => id === contact.id);
    // If nobody has gone, the same array is returned, and the signal doesn't notify its readers.
    // The chips are dropped directly, not through `removeSearchTerm`, so no removal of a single
    // contact is emitted for them.
    this.searchPieces.update(chips => (chips.some(isGone) ? chips.filter(chip => !isGone(chip)) : chips));
    this.onSearchTagsLoaded.emit();
    this.onTagsUpdated();
  }

  onTagsUpdated(): void {
    const chips = this.searchPieces();
    // Having no chips gives an empty list only if the screen asks for that; otherwise the tasks
    // still go through `filterTasks`, which leaves out skipped and removed ones and sorts the
    // rest.
    const isEmpty = !chips.length && this.emitEmptyTasksWhenSearchSearchPiecesAreEmpty();
    this.onFiltered.emit(isEmpty ? [] : ofTasks.filterTasks(this.tasks(), this.contacts(), chips));
    this.onSearchUpdated.emit(this.getCurrentSearchStrings());
  }

  override searchTermAdded(item: AutoCompleteItem): void {
    // Emitted before the chip is added, so a listener that reads `searchPieces` at once doesn't
    // find it there yet.
    if (item.type === Type.CONTACT && item.contact) {
      this.onSingleContactsSearched.emit(item.contact);
    }
    super.searchTermAdded(item);
  }

  override removeSearchTerm(item: AutoCompleteItem): void {
    // Here too the event goes out first, while the chip is still among the others.
    if (item.contact) {
      this.onSingleContactsSearchedRemoved.emit(item.contact);
    }
    super.removeSearchTerm(item);
  }

  /** What a screen offers. Clearing the field leaves its last suggestions, which then follow the popular ones. */
  withPopularSearches(suggestions: readonly AutoCompleteItem[]): readonly AutoCompleteItem[] {
    return this.searchPiece() ? suggestions : [...this.popularSearches(), ...suggestions];
  }

  /** Makes a type of task, as an address names it, the only chip. */
  searchTaskType(taskType: string | null): void {
    if (taskType) {
      // A type without a title is shown by its own name, so the chip is never blank. With null,
      // the existing chips stay as they are.
      const display = TaskLabel.getTaskActivityTitle(taskType, this.mlm()?.id) || taskType;
      this.clearSearch();
      this.searchTermAdded({ type: Type.TASK_TYPE, filterType: 'task', value: taskType, display, filterMenu: true });
    }
  }

  /** Switches a quick filter on; `removeTagFromSearch` switches it off. */
  selectFilter(value: string): void {
    this.addTagToSearch(value);
  }

  removeTaskTypes(): void {
    // The chip for what expires tomorrow has this type too and goes along; chips of groups have
    // another type and stay.
    this.removeSearchTerms(chip => chip.type === Type.TASK_TYPE);
  }

  removeFilterMenuSearchTerms(): void {
    // `filterMenu` marks what can be chosen in the menu. The chip for what expires tomorrow
    // doesn't carry it and therefore stays.
    this.removeSearchTerms(chip => !!chip.filterMenu && chip.type !== Type.CONTACT_METHOD);
  }

  private itemsOfSearchType(orderTaskTypes: readonly TaskType[]): AutoCompleteItem[] {
    const mlm = this.mlm();
    // The default covers a firm that has no such list, or no firm yet: the result is then empty.
    const itemsOf = (types: readonly TaskType[] = []) => types.map(type => ofTasks.taskTypeItem(type, mlm));
    switch (this.searchType()) {
      case 'orders':
        return [
          ...itemsOf(orderTaskTypes),
          ...(mlm?.groupedOrdersTaskTypes ?? []).map(group => ofTasks.taskGroupItem(group, mlm)),
          ofTasks.expiringItem(),
        ];
      case 'prospects':
        return [...itemsOf(mlm?.prospectingTaskTypes), ...ofContacts.prospectStatusItems(mlm)];
      case 'teamcare':
        // The general list stands in only where the firm has none at all. An empty list of the
        // firm's own is kept and offers nothing.
        return itemsOf(mlm?.teamCareTaskTypes ?? TeamCareTaskType);
      default:
        return [];
    }
  }

  private furtherProspectItems(): AutoCompleteItem[] {
    // where samples are recorded as sent, a tag takes the place of the mark
    const isFlagOff = this.isSentASample() !== null && !this.isSentASample();
    // Null is not taken for "off", so the mark doesn't show up while the flags are still null and
    // vanish again later. Once the flag is false, it also takes a firm with product samples.
    const marksSamples = isFlagOff && this.mlm()?.hasProductSamples;
    return [...ofContacts.companyItems(this.contacts()), ...(marksSamples ? [ofContacts.givenSampleItem()] : [])];
  }
}

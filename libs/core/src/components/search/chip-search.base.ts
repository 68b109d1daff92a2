import { Directive, Signal, computed, effect, output, signal, untracked } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Steps, inTurns } from '../../utils/in-turns';
import { searchText } from '../../utils/texts';
import { isSameChip, isShownByKey } from './chip-matching';

type Value = AutoCompleteItem['value'];

export const MAX_SUGGESTIONS = 10;
export const MAX_TYPEAHEAD_SUGGESTIONS = 15;
export const TYPEAHEAD_PAUSE_MS = 200;

/** What all searches with chips share: the typed text, its suggestions, and the chips. What they select is the subclass's. */
@Directive()
export abstract class ChipSearchBase {
  readonly searchResults = output<AutoCompleteItem[]>();
  readonly startSearching = output<void>();
  readonly stopSearching = output<void>();

  /** All that can be suggested, in the order of the suggestions. */
  abstract readonly autoCompleteItems: Signal<readonly AutoCompleteItem[]>;
  /** What `autoCompleteItems` is made of and takes long, so that each is prepared in a turn of its own. */
  protected readonly slowParts: Record<string, Signal<unknown>> = {};
  /** The chips, in the order in which they were chosen. */
  readonly searchPieces = signal<readonly AutoCompleteItem[]>([]);
  /** The typed text. */
  readonly searchPiece = signal('');
  /** From the field's focus until the search ends; losing the focus doesn't end it. */
  readonly hasFocus = signal(false);

  private readonly searchTexts = computed(() => this.autoCompleteItems().map(item => this.searchTextOf(item)));
  private readonly hasText = computed(() => !!this.searchPiece());
  /** Where the shown suggestions were found. */
  private searched?: readonly string[];

  constructor() {
    // what arrives under a typed text is found too
    effect(() => {
      if (this.hasText() && this.searchTexts() !== this.searched) {
        untracked(() => this.showSuggestions());
      }
    });
  }

  /** Reports what the chips select. */
  abstract onTagsUpdated(): void;

  // Typing

  focusStart(): void {
    this.hasFocus.set(true);
    this.startSearching.emit();
    // thousands of suggestions are prepared while the keyboard comes up, not at the first key
    setTimeout(() => void inTurns(this.prepareSuggestions()));
  }

  searchMobile(event: Event): AutoCompleteItem[] {
    this.searchPiece.set((event.target as HTMLInputElement).value);
    return this.showSuggestions();
  }

  /** Enter takes the first suggestion; backspace in the empty field takes the last chip away. */
  onKeyPress({ key, isComposing, repeat }: KeyboardEvent): void {
    const text = this.searchPiece();
    const last = this.searchPieces().at(-1);
    if (key === 'Enter' && text.trim() && !isComposing) {
      this.suggest(text, 1).forEach(item => this.searchTermAdded(item));
    } else if (key === 'Backspace' && !text && last && !repeat) {
      this.removeSearchTerm(last);
    }
  }

  searchHasEnded(): void {
    this.hasFocus.set(false);
    this.stopSearching.emit();
    this.searchPiece.set('');
    this.searchResults.emit([]);
  }

  cancelSearch(): void {
    this.searchHasEnded();
  }

  // Chips

  searchTermAdded(item: AutoCompleteItem): void {
    this.addAutocompleteItemToSearch(item);
    this.searchHasEnded();
    this.onTagsUpdated();
  }

  removeSearchTerm(item: AutoCompleteItem): void {
    this.removeAutoCompleteItemFromSearchPieces(item);
    this.onTagsUpdated();
  }

  /** Takes all chips and the typed text away. */
  clearSearch(): void {
    this.searchHasEnded();
    this.removeSearchTerms(() => true);
  }

  addTagToSearch(tag: Value): void {
    const item = this.itemWith(tag);
    if (item && !this.chipWith(tag)) {
      this.addAutocompleteItemToSearch(item);
      this.onTagsUpdated();
    }
  }

  removeTagFromSearch(tag: Value): void {
    if (this.chipWith(tag)) {
      this.removeSearchTerms(chip => chip.value === tag);
    }
  }

  hasTag(tag: Value): boolean {
    return !!this.chipWith(tag) && !!this.itemWith(tag);
  }

  getCurrentSearchStrings(): Value[] {
    return this.searchPieces().map(chip => chip.value);
  }

  /** Reports nothing, as its counterpart. */
  addAutocompleteItemToSearch(item: AutoCompleteItem): void {
    this.searchPieces.update(chips => (chips.some(chip => isSameChip(chip, item)) ? chips : [...chips, item]));
  }

  removeAutoCompleteItemFromSearchPieces(item: AutoCompleteItem): void {
    this.searchPieces.update(chips => chips.filter(chip => !isSameChip(chip, item)));
  }

  protected removeSearchTerms(isToGo: (chip: AutoCompleteItem) => boolean): void {
    this.searchPieces()
      .filter(isToGo)
      .forEach(chip => this.removeSearchTerm(chip));
    this.onTagsUpdated();
  }

  /** The first items that hold the text. */
  protected suggest(text: string, limit = MAX_SUGGESTIONS): AutoCompleteItem[] {
    const wanted = searchText(text);
    const texts = this.searchTexts();
    const found: AutoCompleteItem[] = [];
    for (let index = 0; index < texts.length && found.length < limit; index++) {
      if (texts[index].includes(wanted)) {
        found.push(this.autoCompleteItems()[index]);
      }
    }
    return found;
  }

  /** What typed text is looked for in. */
  protected searchTextOf(item: AutoCompleteItem): string {
    return searchText(isShownByKey(item) ? `${item.display}\n${translate(item.display)}` : item.display);
  }

  protected itemWith(value: Value): AutoCompleteItem | undefined {
    return this.autoCompleteItems().find(item => item.value === value);
  }

  private showSuggestions(): AutoCompleteItem[] {
    const results = this.suggest(this.searchPiece());
    this.searched = this.searchTexts();
    this.searchResults.emit(results);
    return results;
  }

  private *prepareSuggestions(): Steps {
    for (const part of [...Object.values(this.slowParts), this.autoCompleteItems, this.searchTexts]) {
      part();
      yield;
    }
  }

  private chipWith(value: Value): AutoCompleteItem | undefined {
    return this.searchPieces().find(chip => chip.value === value);
  }
}

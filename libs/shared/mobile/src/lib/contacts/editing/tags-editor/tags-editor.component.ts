import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  booleanAttribute,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ArrowKeysDirective } from '@marlo/core/directives/arrow-keys.directive';
import { ShortTextDirective } from '@marlo/core/directives/short-text.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { tagLabel } from '@marlo/core/services/contacts/tag-label';
import { searchText } from '@marlo/core/utils/texts';
import { UseSuggestedTag } from '@marlo/core/store/actions/user.actions';
import { getMarloUser } from '@marlo/core/store/selectors/user.selectors';
import { Store } from '@ngrx/store';
import { measureSlide } from '@marlo/core/utils/slide';

/** Adds tags to a list and takes them off. Saving is up to the host. */
@Component({
  selector: 'tags-editor',
  imports: [ArrowKeysDirective, FormsModule, ShortTextDirective, TranslationRootModule],
  templateUrl: './tags-editor.component.html',
  styleUrl: './tags-editor.component.scss',
  host: { '[class.fixed-colours]': 'ignoreLightDarkMode()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TagsEditorComponent {
  private readonly store = inject(Store);
  private readonly injector = inject(Injector);

  readonly tags = input<readonly string[]>([]);
  /** Shown behind the others; they can't be taken off. */
  readonly readonlytags = input<readonly string[]>([]);
  /** What is offered while the user types. */
  readonly contactTags = input<readonly string[]>([]);
  /** For a ground that is dark in both appearances. */
  readonly ignoreLightDarkMode = input(false, { transform: booleanAttribute });
  readonly showSuggestedTags = input(false, { transform: booleanAttribute });
  readonly onUpdatedTags = output<string[]>();

  /** The same tags in a new list, as a refresh brings them, leave the user's edits alone. */
  private readonly givenTags = computed(() => this.tags(), {
    equal: (a, b) => a.length === b.length && a.every((tag, index) => tag === b[index]),
  });
  protected readonly editedTags = linkedSignal(() => this.givenTags());
  protected readonly model = signal('');
  protected readonly canAdd = computed(() => this.isNew(this.model()));
  /** Taken once: suggestions that moved at every tap would be hard to hit. */
  protected readonly suggestedTags = this.store.selectSignal(getMarloUser)()?.recent_tags ?? [];
  protected readonly tagLabel = tagLabel;

  private readonly isSearching = signal(false);
  protected readonly searchedTags = computed(() => {
    const start = this.isSearching() && searchText(this.model());
    return start ? this.contactTags().filter(tag => searchText(tag).startsWith(start) && this.isNew(tag)) : [];
  });

  private readonly tagsRef = viewChild.required<ElementRef<HTMLElement>>('tagsRef');
  private readonly inputRef = viewChild.required<ElementRef<HTMLInputElement>>('inputRef');

  protected search(text: string): void {
    this.model.set(text);
    this.isSearching.set(true);
  }

  addTag(tag = this.model()): void {
    if (this.isNew(tag)) {
      this.updateTag(tag);
      this.resetEditor();
    }
  }

  protected addSuggestedTag(tag: string): void {
    this.addTag(tag);
  }

  protected removeTag(position: number): void {
    this.change(this.editedTags().toSpliced(position, 1));
  }

  /** On a phone, a tap on a match moves the focus nowhere: the matches must stay for it. */
  protected focusOut({ relatedTarget }: FocusEvent): void {
    if (relatedTarget instanceof Element && !relatedTarget.classList.contains('component__search')) {
      this.isSearching.set(false);
    }
  }

  protected isNew(tag: string): boolean {
    return !!tag && !this.editedTags().includes(tag);
  }

  private updateTag(tag: string): void {
    this.store.dispatch(new UseSuggestedTag(tag));
    this.change([...this.editedTags(), tag].sort());
  }

  private resetEditor(): void {
    this.model.set('');
    this.isSearching.set(false);
  }

  private change(tags: string[]): void {
    const animate = measureSlide(this.tagsRef().nativeElement, this.inputRef().nativeElement);
    afterNextRender(animate, { injector: this.injector });
    this.editedTags.set(tags);
    this.onUpdatedTags.emit([...tags]);
  }
}

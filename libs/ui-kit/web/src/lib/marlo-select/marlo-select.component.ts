/*
 * Opens and closes a list of options and steers it by keyboard, with the open signal as its state.
 * It doesn't set the value itself: Enter or Space on an option becomes a click, the option reports
 * it, and the value that the screen hands back closes the list through ngOnChanges.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  OnChanges,
  afterNextRender,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { uniqueId } from '@marlo/ui-kit-web/abstracts/unique-id';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';
import { moveFocus } from '../abstracts/move-focus';

const CHOSEN = '[aria-selected=true]';

/** A drop-down with the slots `current`, `action` and `options`. The screen hears the options and hands back the `value`. */
@Component({
  selector: 'marlo-select',
  imports: [MarloIconComponent],
  templateUrl: './marlo-select.component.html',
  styleUrl: './marlo-select.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(keydown)': 'keydown($event)', '(focusout)': 'closeUnlessInside($event.relatedTarget)' },
})
export class MarloSelectComponent implements OnChanges {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  readonly value = input<unknown>();
  readonly disabled = input(false);
  /** Not shown; it names the drop-down for those who can't see what stands around it. */
  readonly placeholder = input<string>();
  readonly tiny = input(false);

  readonly open = signal(false);

  protected readonly listId = uniqueId('options');
  private readonly current = viewChild.required<ElementRef<HTMLElement>>('current');

  constructor() {
    // on its way down, since some members keep their clicks to themselves
    const closeOnOutside = ({ target }: Event) => this.closeUnlessInside(target);
    document.addEventListener('click', closeOnOutside, true);
    // Removal needs the same function and the same capture flag, or the listener would outlive the
    // component.
    inject(DestroyRef).onDestroy(() => document.removeEventListener('click', closeOnOutside, true));
  }

  /**
   * Runs for a change of any input, so a new placeholder closes the list too.
   */
  ngOnChanges(): void {
    this.close();
  }

  protected toggle(): void {
    // While it is disabled, an open list can still be closed, but a closed one can't be opened.
    this.open.set(!this.open() && !this.disabled());
  }

  /**
   * A null target, as when the focus leaves for no other element, changes nothing.
   */
  protected closeUnlessInside(target: EventTarget | null): void {
    if (target && !this.host.contains(target as Node)) {
      this.open.set(false);
    }
  }

  protected keydown(event: KeyboardEvent): void {
    const target = event.target as HTMLElement;
    const isPress = event.key === 'Enter' || event.key === ' ';
    if (!this.open()) {
      if (isPress || event.key === 'ArrowDown' || event.key === 'ArrowUp') {
        event.preventDefault();
        this.openOnChosen();
      }
    } else if (event.key === 'Escape') {
      // a modal around it stays
      event.stopPropagation();
      this.close();
    } else if (isPress && target.matches('[role=option], [role=combobox]')) {
      // Keeps Space from scrolling the page, and a native button from clicking twice.
      event.preventDefault();
      target.click();
      // choosing the same again changes no input
      if (target.matches(CHOSEN)) {
        this.close();
      }
    } else if (!target.matches('input, textarea') || event.key === 'ArrowDown') {
      // In a text field only ArrowDown gets here; the other keys stay with the text.
      moveFocus(event, this.options(), 'ArrowUp', 'ArrowDown');
    }
  }

  private openOnChosen(): void {
    this.toggle();
    // A key handler runs outside an injection context, hence the explicit injector.
    afterNextRender(
      () => {
        const options = this.options();
        (options.find(option => option.matches(CHOSEN)) ?? options.at(0))?.focus();
      },
      { injector: this.injector },
    );
  }

  private close(): void {
    // Checked before the list closes, to give the focus back only if it was inside. On the first
    // ngOnChanges open is false, so the required `current` isn't read before the view exists.
    if (this.open() && this.host.contains(document.activeElement)) {
      this.current().nativeElement.focus();
    }
    this.open.set(false);
  }

  private options(): HTMLElement[] {
    return [...this.host.querySelectorAll<HTMLElement>('[role=option]:not(.hidden, .disabled)')];
  }
}

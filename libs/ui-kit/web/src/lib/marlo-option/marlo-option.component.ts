import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { MarloSelectComponent } from '../marlo-select/marlo-select.component';

/** One entry of a drop-down. It reports every click, also while it is marked as disabled. */
@Component({
  selector: 'marlo-option',
  template: `
    @if (label()) {
      <span [innerHTML]="label()"></span>
    } @else {
      <ng-content />
    }
  `,
  styleUrl: './marlo-option.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[class.hidden]': 'hidden()',
    '[class.disabled]': 'disabled()',
    '[attr.role]': 'isListed() ? "option" : null',
    '[attr.tabindex]': 'isListed() ? -1 : null',
    '[attr.aria-selected]': 'isListed() ? isChosen() : null',
    '[attr.aria-disabled]': 'disabled() || null',
    '(click)': 'report()',
  },
})
export class MarloOptionComponent<T> {
  private readonly select = inject(MarloSelectComponent, { optional: true });

  readonly value = input<T>();
  /** Markup; without it, the option shows its content. */
  readonly label = input<string>();
  readonly hidden = input(false);
  readonly disabled = input(false);

  readonly onSelect = output<T>();

  /** In the drop-down's first row, it only shows what is chosen. */
  protected readonly isListed = signal(false);
  protected readonly isChosen = computed(() => this.select?.value() === this.value());

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => this.isListed.set(!!host.closest('[role=listbox]')));
  }

  protected report(): void {
    this.onSelect.emit(this.value() as T);
  }
}

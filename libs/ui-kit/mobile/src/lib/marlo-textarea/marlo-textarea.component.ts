/*
 * Keeps the latest text of a box and announces it with a delay. Each change, the first text
 * included, stores the text and sends a bare signal; when the signal comes through 300 ms later,
 * whatever text is stored by then goes out.
 */
import { ChangeDetectionStrategy, Component, OnInit, computed, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { Subject, delay } from 'rxjs';

export const STANDARD_TEXTBOX_HEIGHT = '115px';
export const EXPANDED_TEXTBOX_HEIGHT = '230px';
const TEXT_CHANGE_DELAY_MS = 300;

/** A box for longer texts; it tells its text a moment after each change, and once after it has taken the first one. */
@Component({
  selector: 'marlo-textarea',
  imports: [MarloIconComponent],
  templateUrl: './marlo-textarea.component.html',
  styleUrl: './marlo-textarea.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloTextAreaComponent implements OnInit {
  /** Taken once, at the start. */
  readonly text = input<string>();
  readonly expandable = input(false);
  /** Names the box. */
  readonly ariaLabel = input<string>();

  readonly textChange = output<string>();

  readonly isExpanded = signal(false);
  protected readonly height = computed(() => (this.isExpanded() ? EXPANDED_TEXTBOX_HEIGHT : STANDARD_TEXTBOX_HEIGHT));
  protected initialText = '';

  private currentText = '';
  private readonly changes$ = new Subject<void>();

  /**
   * The end on destroy needs the injection context, which the constructor has. It stands after the
   * delay so that waiting signals are dropped too; before it, they would still come through.
   */
  constructor() {
    this.changes$
      .pipe(delay(TEXT_CHANGE_DELAY_MS), takeUntilDestroyed())
      .subscribe(() => this.textChange.emit(this.currentText));
  }

  /**
   * Inputs have no value yet in the constructor, so the first text is read here.
   */
  ngOnInit(): void {
    this.initialText = this.text() ?? '';
    this.change(this.initialText);
  }

  /**
   * Works both ways: a second call makes the box small again.
   */
  expand(): void {
    this.isExpanded.update(isExpanded => !isExpanded);
  }

  protected change(text: string): void {
    this.currentText = text;
    this.changes$.next();
  }
}

import { ChangeDetectionStrategy, Component, OnInit, booleanAttribute, inject, input, output } from '@angular/core';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';

const TYPES = ['PRIMARY', 'SECONDARY', 'DANGER', 'CIRCULAR'];

/** A screen's large call to action. Inside a form, it submits the form. */
@Component({
  selector: 'primary-button',
  template: `
    <button
      type="submit"
      [class]="look"
      [class.busy]="busy()"
      [disabled]="disabled() || busy()"
      (click)="press($event)"
    >
      {{ text() }}
    </button>
  `,
  styleUrl: './primary-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PrimaryButtonComponent implements OnInit {
  /** It would never hear of a tap, which stays within the button. */
  private readonly tracker = inject(TrackEventDirective, { self: true, optional: true });

  readonly text = input<string | null>();
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Its action is under way: it shows a spinner and takes no tap. */
  readonly busy = input(false);
  /** Changes nothing: every button fills its host. */
  readonly fluid = input(false, { transform: booleanAttribute });
  /** One of `TYPES`; taken once, at the start. */
  readonly type = input<string>();

  readonly onClick = output<void>();

  protected look = '';

  ngOnInit(): void {
    this.look = TYPES.find(type => type === this.type())?.toLowerCase() ?? 'primary';
  }

  protected press(event: Event): void {
    this.tracker?.track();
    this.onClick.emit();
    event.stopPropagation();
  }
}

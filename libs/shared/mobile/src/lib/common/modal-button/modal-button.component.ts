/*
 * Renders a modal option with an optional icon and second line, and can play a short press
 * animation on its button. The animation is decoration only: the click goes on bubbling to the
 * host tag whether or not it plays.
 */
import { ChangeDetectionStrategy, Component, OnInit, booleanAttribute, input } from '@angular/core';
import { TapticClickDirective } from '@marlo/core/directives/taptic-click.directive';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';

/**
 * Covers the whole movement, down and back up.
 */
const PRESS_MS = 300;
/**
 * Both states name the same two properties, so that each of them has a value to move to and from.
 */
const RAISED = { boxShadow: 'var(--box-shadow-primary)', transform: 'none' };
const PRESSED = { boxShadow: 'none', transform: 'translate(2px, 2px)' };

/** A full-width option of an action modal. Screens listen to the native `click` of its tag. */
@Component({
  selector: 'modal-button',
  imports: [TapticClickDirective],
  template: `
    <button
      #button
      tapticClick
      type="button"
      class="component"
      [class.component--secondary]="secondary()"
      [class.component--centered]="centerText()"
      [disabled]="disabled()"
      (click)="animatePress(button)"
    >
      @if (icon()) {
        <i class="component__icon" aria-hidden="true" [class]="icon()"></i>
      }
      <span class="component__texts">
        <span>{{ text() }}</span>
        @if (subtext()) {
          <span class="component__subtext">{{ subtext() }}</span>
        }
      </span>
    </button>
  `,
  styleUrl: './modal-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalButtonComponent implements OnInit {
  readonly text = input<string | null>();
  readonly subtext = input<string | null>();
  /** A class of the icon font, such as "icon-tick". */
  readonly icon = input<string | null>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly secondary = input(false, { transform: booleanAttribute });
  readonly centerText = input(false, { transform: booleanAttribute });
  /** Gives way under each tap; taken once, at the start. */
  readonly clickyButton = input(false, { transform: booleanAttribute });

  private isClicky = false;

  ngOnInit(): void {
    // Inputs have no bound value yet while fields are initialised, so the copy is made here.
    this.isClicky = this.clickyButton();
  }

  protected animatePress(button: HTMLElement): void {
    // The motion preference is asked for at each tap rather than stored with `isClicky`.
    if (this.isClicky && !prefersReducedMotion()) {
      // Without offsets the three keyframes are spread evenly: pressed at half of the eased
      // progress, raised again at the end, so no style has to be reset.
      button.animate([RAISED, PRESSED, RAISED], { duration: PRESS_MS, easing: 'ease' });
    }
  }
}

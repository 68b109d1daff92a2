/*
 * Asks a question in an action sheet and hands the answer back as a boolean. The inputs decide the
 * wording, the look and the order of the two buttons. A tap on either button and the sheet's own
 * cancel all end in the same method, which dismisses the modal with the result.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { OwnModal } from '../../services/own-modal';
import { ActionSheetModule } from '../action-sheet/action-sheet.module';

/** The yes/no sheet; screens open it by `MarloModalService.confirm`. */
@Component({
  selector: 'confirmation-modal',
  imports: [ActionSheetModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close(false)">
      <action-sheet-block [text]="heading() || modalText()">
        @if (heading()) {
          <p>{{ modalText() }}</p>
        }
        @for (isYes of answers(); track isYes) {
          <action-sheet-button
            [class.component__confirm]="isYes"
            [class.component__confirm--danger]="isYes && danger()"
            [text]="isYes ? confirmationText() : cancelText()"
            (click)="close(isYes); $event.stopPropagation()"
          />
        }
      </action-sheet-block>
    </action-sheet>
  `,
  styles: `
    p {
      grid-column: 1 / -1;
      margin-bottom: var(--space-3);
      color: var(--text-secondary);
    }

    action-sheet-button {
      --button-padding-end: 0.875rem;

      text-align: center;
    }

    .component__confirm {
      --button-fill: var(--brand-secondary);
      --button-text: var(--item-light);

      &--danger {
        --button-fill: var(--danger-fill);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ConfirmationModalComponent {
  /**
   * Provided by the component itself, so each sheet has its own instance.
   */
  readonly ownModal = inject<OwnModal<boolean>>(OwnModal);

  /**
   * Without a heading, `modalText` becomes the text of the block; with one, it moves into a
   * paragraph inside the block.
   */
  readonly heading = input<string>();
  readonly modalText = input<string>();
  readonly confirmationText = input<string>();
  readonly cancelText = input<string>();
  /**
   * Changes the fill of the yes button only.
   */
  readonly danger = input(false);

  /** A question with a heading is an alert, and has its cancel button first. */
  protected readonly answers = computed(() => (this.heading() ? [false, true] : [true, false]));

  /**
   * Cancelling the sheet gives `false`, just like the no button, so the result doesn't tell the
   * two apart.
   */
  close(confirmed: boolean): void {
    this.ownModal.dismiss(confirmed);
  }
}

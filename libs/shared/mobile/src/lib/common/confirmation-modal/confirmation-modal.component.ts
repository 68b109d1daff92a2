import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { OwnModal } from '../../services/own-modal';
import { ActionSheetModule } from '../action-sheet/action-sheet.module';

/** The yes/no sheet; screens open it by `MarloModalService.confirm`. Closing it is no answer. */
@Component({
  selector: 'confirmation-modal',
  imports: [ActionSheetModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="ownModal.dismiss()">
      <action-sheet-block [text]="heading() || modalText()">
        @if (heading()) {
          <p>{{ modalText() }}</p>
        }
        <action-sheet-button
          class="component__confirm"
          [class.component__confirm--danger]="danger()"
          [text]="confirmationText()"
          (click)="close(true); $event.stopPropagation()"
        />
        <action-sheet-button [text]="cancelText()" (click)="close(false); $event.stopPropagation()" />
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
  readonly ownModal = inject<OwnModal<boolean>>(OwnModal);

  readonly heading = input<string>();
  readonly modalText = input<string>();
  readonly confirmationText = input<string>();
  readonly cancelText = input<string>();
  readonly danger = input(false);

  close(confirmed: boolean): void {
    this.ownModal.dismiss(confirmed);
  }
}

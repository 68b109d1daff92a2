/*
 * Asks a question in a sheet and closes with 'yes', or opens a list of reach-outs in its place.
 * Both ways out go through the sheet's own modal handle, and only the first passes an answer.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TaskType } from '@marlo/core/constants/task-types';
import { ModalLayoutComponent } from '@marlo/shared/common/modal-layout/modal-layout.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { OwnModal } from '@marlo/shared/services/own-modal';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

/** A sheet that answers its opener, or gives its place to another modal. */
@Component({
  selector: 'kit-question',
  imports: [ModalLayoutComponent, UiKitMobileModule],
  providers: [OwnModal],
  template: `
    <modal-layout text="Yes" [title]="question()" (callback)="ownModal.dismiss('yes')">
      <marlo-button type="STANDARD" text="See the reach-outs instead" (onClick)="handOver()" />
    </modal-layout>
  `,
  styles: `
    marlo-button {
      display: block;
      margin: var(--space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitQuestionComponent {
  private readonly modalService = inject(MarloModalService);
  readonly ownModal = inject<OwnModal<'yes'>>(OwnModal);

  /**
   * Required, so the opener has to pass it with the other properties; reading it unset throws.
   */
  readonly question = input.required<string>();

  /**
   * Passes the closing of this sheet along as a callback, so the service can run it as part of
   * opening the next modal. Dismissing without a value keeps the handover from being taken for a
   * 'yes'.
   */
  protected handOver(): void {
    void this.modalService.open(
      () =>
        import('@marlo/shared/tasks/list/task-list-modal/task-list-modal.component').then(
          m => m.TaskListModalComponent,
        ),
      { taskType: TaskType.Reachout },
      { closeFirst: () => this.ownModal.dismiss() },
    );
  }
}

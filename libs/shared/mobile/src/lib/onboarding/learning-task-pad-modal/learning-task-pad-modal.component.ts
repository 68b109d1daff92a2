import { ChangeDetectionStrategy, Component, EventEmitter, computed, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';
import { LearningTaskPadBaseComponent } from '@marlo/core/components/onboarding/learning-task-pad.base';
import { EventNames } from '@marlo/core/constants/event-names';
import { LearningActions } from '@marlo/core/constants/onboarding/learning-actions';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ModalButtonComponent } from '../../common/modal-button/modal-button.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { openContentModal } from '../../content/library/open-library';
import { openPrograms } from '../../programs/programs-list-modal/open-programs';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { Support } from '../../settings/support';

/** What a learning task teaches, the ways to try it, and the button that completes it. */
@Component({
  selector: 'learning-task-pad-modal',
  imports: [ModalButtonComponent, ModalLayoutComponent, TrackEventDirective, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './learning-task-pad-modal.component.html',
  styleUrl: './learning-task-pad-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningTaskPadModalComponent extends LearningTaskPadBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly router = inject(Router);
  private readonly support = inject(Support);

  readonly goToDaily = input<EventEmitter<void>>();

  protected readonly eventNames = EventNames;
  /** "Undo" does not flash up on the way out. */
  protected readonly isClosing = signal(false);
  protected readonly tracked = computed(() => {
    const { id, title, task_type } = this.currentTask();
    return { task_id: id, label: this.getTrackingEventLabel(title), task_type };
  });
  private readonly closeFirst = () => this.modalService.dismissAll();

  openLearningAction(learningActionName: string): void {
    const { mobile_url, mobile_modal } = LearningActions[learningActionName] ?? {};
    if (mobile_url) {
      this.modalService.dismissAll();
      void this.router.navigateByUrl(mobile_url);
    }
    switch (mobile_modal) {
      case 'ble':
        return this.openBLE();
      case 'daily':
        return this.goToDaily()?.emit();
      case 'programs':
        return this.openPrograms();
      case 'content':
        return this.openContent();
    }
  }

  openBLE(): void {
    void this.modalService.open(
      () => import('../set-ble-date-modal/set-ble-date-modal.component').then(m => m.SetBleDateModalComponent),
      { marloUser: this.marloUser() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  openPrograms(): void {
    void openPrograms(this.modalService, { closeFirst: this.closeFirst });
  }

  openContent(): void {
    void openContentModal(this.modalService, undefined, { closeFirst: this.closeFirst });
  }

  protected showHelpArticle(id: string): void {
    void this.support.show(chat => chat.displayArticle(id));
  }

  protected close(): void {
    this.isClosing.set(true);
    this.ownModal.dismiss();
  }
}

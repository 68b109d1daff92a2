import { ChangeDetectionStrategy, Component, computed, input, linkedSignal } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { Tutorial, TutorialStep } from '@marlo/core/classes/onboarding/tutorial';
import { AddContentStep } from '@marlo/core/components/content/editing/add-content-steps';
import { createDemoStory } from '@marlo/core/components/onboarding/demo-records';
import { AddContactModalComponent } from '../../contacts/adding/add-contact-modal/add-contact-modal.component';
import { CategoriseContactModalComponent } from '../../contacts/editing/categorise-contact-modal/categorise-contact-modal.component';
import { AddContentModalComponent } from '../../content/editing/add-content-modal/add-content-modal.component';
import { CustomerTaskListModalComponent } from '../../daily/customer-task-list-modal/customer-task-list-modal.component';
import { AddOrderModalComponent } from '../../orders/marlo-add-order-modal/marlo-add-order-modal.component';
import { ProductsEditorModalComponent } from '../../orders/marlo-products-editor-modal/marlo-products-editor-modal.component';
import { ProspectsModalComponent } from '../../prospects/prospects-modal/prospects-modal.component';
import { AddNoteTagsModalComponent } from '../../tasks/doing/add-notes-tags-modal/add-notes-tags-modal.component';
import { FollowupReschedulerModalComponent } from '../../tasks/scheduling/followup-rescheduler-modal/followup-rescheduler-modal.component';
import { CompleteTaskModalComponent } from '../../tasks/doing/marlo-complete-task-modal/marlo-complete-task-modal.component';
import { ReachoutSchedulerModalComponent } from '../../tasks/scheduling/reachout-scheduler-modal/reachout-scheduler-modal.component';
import { TaskActionsModalComponent } from '../../tasks/doing/task-actions-modal/task-actions-modal.component';
import { TutorialAddMenuComponent } from '../tutorial-add-menu/tutorial-add-menu.component';
import { TutorialDailyContainerComponent } from '../tutorial-daily-container/tutorial-daily-container.component';
import { ModalType, selectWrapperComponent } from './modal-type';

/** The app's own screen for a step of the tutorial, to be looked at only: a tap in it would save or open something. */
@Component({
  selector: 'tutorial-wrapper',
  imports: [
    AddContactModalComponent,
    AddContentModalComponent,
    AddNoteTagsModalComponent,
    AddOrderModalComponent,
    CategoriseContactModalComponent,
    CompleteTaskModalComponent,
    CustomerTaskListModalComponent,
    FollowupReschedulerModalComponent,
    ProductsEditorModalComponent,
    ProspectsModalComponent,
    ReachoutSchedulerModalComponent,
    TaskActionsModalComponent,
    TutorialAddMenuComponent,
    TutorialDailyContainerComponent,
  ],
  templateUrl: './tutorial-wrapper.component.html',
  styles: `
    :host > * {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      isolation: isolate;
    }

    // its pairs of buttons need the width that the frame takes
    task-actions-modal {
      --space-4: var(--space-3);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TutorialWrapperComponent {
  readonly currentTutorial = input.required<Tutorial>();
  readonly currentTutorialStep = input.required<TutorialStep>();

  protected readonly types = ModalType;
  protected readonly demo = createDemoStory(new Date());
  protected readonly completedTask = new Task({ ...this.demo.mockTask, id: '', completed: true });
  protected readonly reminders = [this.demo.mockOrderReminder];

  /** A step without a screen of its own keeps the one before. */
  readonly currentModalType = linkedSignal<ModalType | undefined, ModalType | undefined>({
    source: () => selectWrapperComponent(this.currentTutorial().name, this.currentTutorialStep().title),
    computation: (type, before) => type ?? before?.value,
  });

  protected readonly contentStep = computed(() =>
    ['content-info', 'content-language'].includes(this.currentTutorialStep().ui_data?.modal_type ?? '')
      ? AddContentStep.DETAILS
      : AddContentStep.TYPE,
  );
}

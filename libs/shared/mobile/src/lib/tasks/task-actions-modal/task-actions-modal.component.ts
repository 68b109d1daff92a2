/*
 * Shows one task with its contact, lets the user complete or reopen it, and moves the card in from
 * the tapped row. The task input mainly supplies ids: the task and contact shown are looked up in
 * the store, so they follow changes made while the modal is open. A toggle goes through the lock,
 * then the service prepares the changed task and the facade saves it. The entry animation runs
 * once, after the first render, because it has to measure the card.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { Store } from '@ngrx/store';
import { Task } from '@marlo/core/classes/task';
import { TaskTypeLabelComponent } from '@marlo/core/components/common/task-type-label.component';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { TasksService } from '@marlo/core/services/tasks/tasks.service';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { getPendingTasks, selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { Saving } from '@marlo/core/utils/saving';
import { MarloButtonNewComponent } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../services/own-modal';

/**
 * A rectangle in viewport coordinates, as `getBoundingClientRect` gives them; `left` and `top` are
 * compared with the card's own.
 */
interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** What can be done with one task. */
@Component({
  selector: 'task-actions-modal',
  imports: [
    AvatarComponent,
    MarloButtonNewComponent,
    ModalLayoutComponent,
    TaskTypeLabelComponent,
    TrackEventDirective,
    TranslationRootModule,
    TranslocoDatePipe,
  ],
  providers: [OwnModal],
  templateUrl: './task-actions-modal.component.html',
  styleUrl: './task-actions-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskActionsModalComponent {
  private readonly contactService = inject(ContactService);
  private readonly tasksService = inject(TasksService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly ownModal = inject(OwnModal);
  private readonly store = inject(Store);
  /**
   * Can be read only once the view exists; an earlier read throws.
   */
  private readonly card = viewChild.required<ElementRef<HTMLElement>>('card');

  readonly task = input.required<Task>();
  /** The row that was tapped; the card flies in from there. */
  readonly first = input<Box>();
  readonly noTransition = input(false);

  private readonly contacts = this.store.selectSignal(selectEntitiesContact);
  private readonly tasks = this.store.selectSignal(selectEntitiesTask);
  private readonly pendingTasks = this.store.selectSignal(getPendingTasks);
  /**
   * Both directions of the toggle share this one, so a save in progress in either direction locks
   * the other.
   */
  private readonly saving = new Saving();

  /** The task as the store holds it now. */
  protected readonly currentTask = computed(() => this.tasks()[this.task().id] ?? this.task());
  protected readonly contact = computed(() => this.contacts()[this.task().contact_id ?? '']);
  protected readonly name = computed(() => this.contactService.displayFullName(this.contact()));
  /** The second tap of a double tap must not take back what the first one did. */
  protected readonly isLocked = computed(() => this.saving.busy() || this.task().id in this.pendingTasks());
  protected readonly EventNames = EventNames;
  protected readonly modalTheme = ModalColourTheme.Task;

  constructor() {
    // The constructor is too early, as neither the required inputs nor the card are available
    // there.
    afterNextRender(() => this.enterTransition());
  }

  /**
   * Completing closes the modal at once without waiting for the answer, whereas reopening leaves
   * it on screen with the task.
   */
  toggleTaskComplete(): void {
    if (this.isLocked()) {
      return;
    }
    // Takes the store's version, so the direction depends on what the task is now and not on what
    // it was when the modal opened.
    const task = this.currentTask();
    if (task.completed) {
      this.saving.run(() => this.tasksFacade.updateTask(this.tasksService.unCompleteTask(task)));
    } else {
      this.saving.once(() => this.tasksFacade.updateTask(this.tasksService.completeTask(task)));
      this.ownModal.dismiss();
    }
  }

  /**
   * The card is already in its final place when this runs. It is shifted back to the row for the
   * first frame and then glides home, so the layout itself doesn't change.
   */
  private enterTransition(): void {
    const first = this.first();
    const card = this.card().nativeElement;
    // Without a row to start from, with transitions switched off, or when the user's system asks
    // for less motion, the card simply appears.
    if (!first || this.noTransition() || matchMedia('(prefers-reduced-motion: reduce)').matches) {
      return;
    }
    const { left, top } = card.getBoundingClientRect();
    // With the row at left 16, top 300 and the card at left 16, top 80, the start is
    // `translate(0px, 220px)`. No fill mode is set, so after 350 ms no transform remains on the
    // card.
    card.animate([{ transform: `translate(${first.left - left}px, ${first.top - top}px)` }, { transform: 'none' }], {
      duration: 350,
      easing: 'ease',
    });
  }
}

import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { timeOf } from '@marlo/core/utils/calendar-day';
import { Store } from '@ngrx/store';
import { TranslocoService } from '@jsverse/transloco';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskTypeLabelComponent } from '@marlo/core/components/common/task-type-label.component';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { TodayService } from '@marlo/core/services/common/today.service';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { getSelectedTaskIdSet } from '@marlo/core/store/selectors/tasks.selectors';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { modalEnterAnimation } from '../../../common/modal-layout/modal-enter-animation';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskMarksComponent } from '../task-marks/task-marks.component';
import { taskDay, taskDayFormat } from './task-day';

/** One task in a list; a tap opens what can be done with it. */
@Component({
  selector: 'task',
  imports: [AvatarComponent, TaskMarksComponent, TaskTypeLabelComponent, TranslationRootModule, TranslocoDatePipe],
  templateUrl: './task.component.html',
  styleUrl: './task.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly store = inject(Store);
  private readonly contactService = inject(ContactService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly modalService = inject(MarloModalService);

  readonly task = input.required<Task>();
  /** Whether the row's own checkbox is checked. */
  readonly isSelected = input(false);
  /** The row shows its checkbox. */
  readonly selectable = input(false);
  /** The checkbox takes no tap. */
  readonly selectionDisabled = input(false);
  /** A tap selects the task instead of opening it. */
  readonly multiSelect = input(false);
  readonly disableActions = input(false);
  /** The state of the checkbox before the tap. */
  readonly checkedCallback = output<boolean>();

  private readonly contacts = this.store.selectSignal(selectEntitiesContact);
  private readonly selectedIds = this.store.selectSignal(getSelectedTaskIdSet);
  private readonly today = inject(TodayService).today;
  private readonly language = toSignal(inject(TranslocoService).langChanges$);

  protected readonly contact = computed(() => this.contacts()[this.task().contact_id ?? '']);
  protected readonly name = computed(() => {
    this.language();
    return this.contactService.nameInText(this.contact());
  });
  protected readonly date = computed(() => taskDay(this.task()));
  /** Not while the day on show, that of the order, is still to come. */
  protected readonly isOverdue = computed(
    () => !this.task().completed && Math.max(timeOf(this.task().dateAssigned), timeOf(this.date())) < this.today(),
  );
  protected readonly dateFormat = computed(() => taskDayFormat(this.date()));
  protected readonly isPickable = computed(() => this.multiSelect() && !this.disableActions());
  protected readonly isPicked = computed(() => this.isPickable() && this.selectedIds().has(this.task().id));

  openActionsModal(): void {
    if (this.disableActions()) {
      return;
    }
    if (this.multiSelect()) {
      this.selectTask();
      return;
    }
    const { left, top, width, height } = this.element.getBoundingClientRect();
    void this.modalService.open(
      () =>
        import('../../doing/task-actions-modal/task-actions-modal.component').then(m => m.TaskActionsModalComponent),
      { task: this.task(), first: { left, top, width, height } },
      {
        cssClass: 'task-actions-modal',
        enterAnimation: modalEnterAnimation,
        showBackdrop: false,
        contactId: this.contact()?.id,
      },
    );
  }

  selectTask(): void {
    this.tasksFacade.toggleSelectedTask(this.task().id);
  }

  toggleSelected(event: Event): void {
    event.stopPropagation();
    this.checkedCallback.emit(this.isSelected());
    // the list decides what the box shows
    (event.target as HTMLInputElement).checked = this.isSelected();
  }
}

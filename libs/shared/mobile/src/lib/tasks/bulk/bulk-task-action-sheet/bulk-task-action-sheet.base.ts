import { Directive, OnInit, computed, inject, model } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { EventNames } from '@marlo/core/constants/event-names';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { getSelectedTasks } from '@marlo/core/store/selectors/tasks.selectors';
import { Store } from '@ngrx/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';

export interface BulkAction {
  /** A text's key. */
  text: string;
  icon: string;
  /** Its name in the analytics. */
  action: string;
  open(): void;
}

/** What can be done with the selected tasks. The sheets share one template, and differ in one action. */
@Directive()
export abstract class BulkTaskActionSheetBase implements OnInit {
  private readonly store = inject(Store);
  private readonly ownModal = inject(OwnModal);
  protected readonly modalService = inject(MarloModalService);

  private readonly storedContacts = this.store.selectSignal(selectEntitiesContact);

  /** What was selected when the sheet opened. */
  readonly tasks = model<readonly Task[]>([]);
  /** One for each task whose contact is known. */
  readonly contacts = computed(() => this.tasks().flatMap(task => this.storedContacts()[task.contact_id ?? ''] ?? []));

  protected abstract readonly ownAction: BulkAction;
  protected readonly EventNames = EventNames;
  protected readonly handOver = { closeFirst: () => this.close() };

  ngOnInit(): void {
    this.tasks.set(this.store.selectSignal(getSelectedTasks)());
  }

  close(): void {
    this.ownModal.dismiss();
  }

  openBulkCompleteTasksModal(): void {
    void this.modalService.open(
      () =>
        import('../bulk-complete-tasks-modal/bulk-complete-tasks-modal.component').then(
          m => m.BulkCompleteTasksModalComponent,
        ),
      { tasks: this.tasks(), contacts: this.contacts() },
      this.handOver,
    );
  }

  openBulkRemoveTasksModal(): void {
    void this.modalService.open(
      () =>
        import('../bulk-remove-tasks-modal/bulk-remove-tasks-modal.component').then(
          m => m.BulkRemoveTasksModalComponent,
        ),
      { tasks: this.tasks(), contacts: this.contacts() },
      { ...this.handOver, cssClass: 'mini-pad-modal' },
    );
  }
}

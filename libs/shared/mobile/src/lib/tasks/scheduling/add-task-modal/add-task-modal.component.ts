import { ChangeDetectionStrategy, Component, OnInit, inject, viewChild } from '@angular/core';
import { Router } from '@angular/router';
import { take } from 'rxjs';
import { AddTaskModalBaseComponent } from '@marlo/core/components/tasks/add-task-modal.base';
import { ScheduledType } from '@marlo/core/components/tasks/scheduled-type';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastButton, ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { FollowupSchedulerComponent } from '../followup-scheduler/followup-scheduler.component';

@Component({
  selector: 'add-task-modal',
  imports: [
    AvatarTextComponent,
    EmptyStateComponent,
    FollowupSchedulerComponent,
    ModalLayoutComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './add-task-modal.component.html',
  styles: `
    @use 'list-row';
    @use 'question';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddTaskModalComponent extends AddTaskModalBaseComponent implements OnInit {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);
  private readonly router = inject(Router);
  private readonly scheduler = viewChild(FollowupSchedulerComponent);
  protected readonly scheduledType = ScheduledType;

  /** Over a page about one contact, the task is for that contact. */
  ngOnInit(): void {
    let route = this.router.routerState.snapshot.root;
    while (route.firstChild) {
      route = route.firstChild;
    }
    this.tasksFacade
      .getContactById$(route.paramMap.get('id') ?? undefined)
      .pipe(take(1))
      .subscribe(contact => this.contact.update(given => given ?? contact));
  }

  async presentContactSelectModal(): Promise<void> {
    const chosen = await this.modalService.open(
      () =>
        import('../../../contacts/list/contact-select/contact-select.component').then(m => m.ContactSelectComponent),
      {},
      { answersEarly: true },
    );
    if (chosen) {
      this.contact.set(chosen.contact);
    }
  }

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  resetScheduler(): void {
    this.scheduler()?.reset();
  }

  async goToAddNotesTags(): Promise<void> {
    this.toastTaskSuccess(this.transloco.translate('this_task_has_been_added'));
    await this.modalService.open(
      () =>
        import('../../doing/add-notes-tags-modal/add-notes-tags-modal.component').then(
          m => m.AddNoteTagsModalComponent,
        ),
      { contact: this.contact()!, task: this.task(), followupTask: this.nextTask() },
      { closeFirst: () => this.dismissModal() },
    );
    // the task is saved, so this also closes where the next step can't be loaded
    this.dismissModal();
  }

  toastTaskSuccess(message: string, buttons: readonly ToastButton[] = []): void {
    this.toastService.show(message, buttons);
  }
}

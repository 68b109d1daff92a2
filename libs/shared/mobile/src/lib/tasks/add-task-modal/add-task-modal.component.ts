import { ChangeDetectionStrategy, Component, OnInit, inject, viewChild } from '@angular/core';
import { Router } from '@angular/router';
import { take } from 'rxjs';
import { AddTaskModalBaseComponent } from '@marlo/core/components/tasks/add-task-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AvatarTextComponent } from '../../common/avatar-text/avatar-text.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastButton, ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { FollowupSchedulerComponent } from '../followup-scheduler/followup-scheduler.component';

@Component({
  selector: 'add-task-modal',
  imports: [AvatarTextComponent, FollowupSchedulerComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './add-task-modal.component.html',
  styles: `
    @use 'list-row';
    @use 'question';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddTaskModalComponent extends AddTaskModalBaseComponent implements OnInit {
  protected readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);
  private readonly router = inject(Router);
  private readonly scheduler = viewChild(FollowupSchedulerComponent);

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

  presentContactSelectModal(): void {
    // TODO(ContactSelectComponent)
  }

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  resetScheduler(): void {
    this.scheduler()?.reset();
  }

  goToAddNotesTags(): void {
    this.toastTaskSuccess(this.transloco.translate('this_task_has_been_added'));
    // TODO(AddNoteTagsModalComponent)
    this.dismissModal();
  }

  toastTaskSuccess(message: string, buttons: readonly ToastButton[] = []): void {
    this.toastService.show(message, buttons);
  }
}

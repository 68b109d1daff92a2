import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CustomerTaskListModalBaseComponent } from '@marlo/core/components/daily/customer-task-list-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../services/own-modal';
import { CustomerTaskListComponent } from '../customer-task-list/customer-task-list.component';

/** Shows which tasks an order has brought. */
@Component({
  selector: 'marlo-customer-task-list-modal',
  imports: [CustomerTaskListComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    @let appName = mlm()?.appName ?? '' | transloco;
    <modal-layout [text]="'looks_good!' | transloco" (callback)="dismissModal()">
      <div class="screen">
        <h1 [innerHTML]="'bold_customer_tasks' | translocoHtml"></h1>
        <customer-task-list
          [contact]="contact()"
          [tasks]="shownTasks()"
          [message]="'add-customer-success.message.headline' | translocoHtml: { name: name(), appName }"
          [subHeadline]="'add-customer-success.message.subheadline' | translocoHtml: { name: name(), appName }"
        />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'mixins';
    @use 'screen';

    h1 {
      @include mixins.modal-heading;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerTaskListModalComponent extends CustomerTaskListModalBaseComponent {
  private readonly ownModal = inject(OwnModal);
  private readonly contactService = inject(ContactService);

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}

import { ChangeDetectionStrategy, Component, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { DoNotContactExceptions } from '@marlo/core/constants/firms/do-not-contact-exceptions';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { getContactsStatus, selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { Store } from '@ngrx/store';
import { timer } from 'rxjs';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../../services/own-modal';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { ContactNameListComponent } from '../contact-name-list/contact-name-list.component';

/** The keyboard comes up once the modal stands still. */
const FOCUS_DELAY_MS = 1000;

/** Picks one of the user's contacts by a part of the name. */
@Component({
  selector: 'contact-select',
  imports: [
    ContactNameListComponent,
    EmptyStateComponent,
    ModalLayoutComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  providers: [OwnModal],
  template: `
    <modal-layout [text]="'choose_a_contact' | transloco">
      <contact-name-list [contacts]="allContacts()" [isDoNotContact]="isDoNotContact" (picked)="selectContact($event)">
        @if (!allContacts().length) {
          <until-loaded [status]="status()" [failure]="'contacts_not_here_yet' | transloco">
            <empty-state icon="contacts-outline" [text]="'no_contacts_to_choose_from' | transloco" />
          </until-loaded>
        }
      </contact-name-list>
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactSelectComponent {
  readonly ownModal = inject<OwnModal<{ contact: Contact }>>(OwnModal);
  private readonly store = inject(Store);
  private readonly tasksQuery = inject(TasksQuery);

  private readonly list = viewChild.required(ContactNameListComponent);
  private readonly doNotContactExceptions = DoNotContactExceptions;

  protected readonly status = this.store.selectSignal(getContactsStatus);
  protected readonly allContacts = this.store.selectSignal(selectAllContacts);
  protected readonly isDoNotContact = (contact: Contact): boolean =>
    this.tasksQuery.isContactDoNotContact(contact, this.doNotContactExceptions);

  constructor() {
    timer(FOCUS_DELAY_MS)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.list().focus());
  }

  protected selectContact(contact: Contact): void {
    this.ownModal.dismiss({ contact });
  }
}

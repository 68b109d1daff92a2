import { ChangeDetectionStrategy, Component, DestroyRef, ElementRef, inject, input, viewChild } from '@angular/core';
import { IonSpinner } from '@ionic/angular/standalone';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactProfileBaseComponent, Tab } from '@marlo/core/components/contacts/profile/contact-profile.base';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { ProfileTabs } from '@marlo/core/constants/contacts/profile-tabs';
import { CoreModule } from '@marlo/core/modules/core.module';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { openShareContent } from '../../../content/sharing/open-sharing';
import { closeWithRecord } from '../../../services/close-with-record';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ContactDetailsComponent } from '../contact-details/contact-details.component';
import { openEditContact } from '../../editing/edit-contact/open-edit-contact';
import { RecentHistoryComponent } from '../../history/recent-history/recent-history.component';
import { TagsEditorComponent } from '../../editing/tags-editor/tags-editor.component';
import { addOrderTitle, openAddOrder } from '../../../orders/marlo-add-order-modal/open-add-order';
import { askForNote } from '../../../common/text-modal/ask-for-note';
import { HeaderCoords, flyIn } from './fly-in';

const TAB_TITLES = { [ProfileTabs.DETAILS]: 'details', [ProfileTabs.ACTIVITY]: 'activity', [ProfileTabs.TAGS]: 'tags' };

/** Who a contact is, what has happened with them, and their tags. Screens open it by `openContactProfile`. */
@Component({
  selector: 'contact-profile',
  imports: [
    AvatarComponent,
    ContactDetailsComponent,
    CoreModule,
    EmptyStateComponent,
    IonSpinner,
    ModalLayoutComponent,
    RecentHistoryComponent,
    TagsEditorComponent,
    UiKitMobileModule,
  ],
  templateUrl: './contact-profile.component.html',
  styleUrl: './contact-profile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactProfileComponent extends ContactProfileBaseComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(MarloModalService);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  readonly headerCoords = input<HeaderCoords>();

  protected readonly ProfileTabs = ProfileTabs;
  protected readonly TAB_TITLES = TAB_TITLES;
  protected readonly sampleFlag = FeatureFlagType.isSentASample_mobile;

  private readonly background = viewChild.required<ElementRef<HTMLElement>>('background');
  private readonly avatar = viewChild('avatar', { read: ElementRef<HTMLElement> });
  private readonly layout = viewChild(ModalLayoutComponent);
  private readonly heading = viewChild<ElementRef<HTMLElement>>('heading');

  constructor() {
    super();
    closeWithRecord(selectEntitiesContact, this.contact, () =>
      this.modalService.dismissAllForContactId(this.contact()!.id),
    );
    if ('animate' in this.host && !prefersReducedMotion()) {
      // a modal's content has a size only from the frame in which it first shows
      const observer = new ResizeObserver(([{ contentRect }]) => {
        if (contentRect.width) {
          observer.disconnect();
          this.enter();
        }
      });
      observer.observe(this.host);
      inject(DestroyRef).onDestroy(() => observer.disconnect());
    }
  }

  override changeTab(tab: Tab): void {
    super.changeTab(tab);
    this.layout()?.scrollToTop();
  }

  protected openContactModal(contact: Contact): void {
    void this.modalService.open(
      () => import('../contact-modal/contact-modal.component').then(m => m.ContactModalComponent),
      { contact, trackContact: this.trackContact() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  protected openShareContentModal({ id }: Contact): void {
    void openShareContent(this.modalService, { contactID: id });
  }

  protected openEditProfileModal(contact: Contact): void {
    openEditContact(this.modalService, contact);
  }

  protected openContactDeleteModal(contact: Contact): void {
    void this.modalService.open(
      () =>
        import('../../editing/delete-contact-modal/delete-contact-modal.component').then(
          m => m.DeleteContactModalComponent,
        ),
      { contact },
      { cssClass: 'mini-pad-modal', contactId: contact.id },
    );
  }

  protected openMergeContactModal(contact: Contact): void {
    void this.modalService.open(
      () => import('../../editing/merge-contact/merge-contact.component').then(m => m.MergeContactComponent),
      { contact },
      { contactId: contact.id },
    );
  }

  protected openAddOrderModal(contact: Contact): void {
    void openAddOrder(this.modalService, { contact, title: addOrderTitle(this.nameInText()) });
  }

  protected openAddTaskModal(contact: Contact): void {
    void this.modalService.open(
      () =>
        import('../../../tasks/scheduling/add-task-modal/add-task-modal.component').then(m => m.AddTaskModalComponent),
      { contact },
    );
  }

  protected openSentSampleModal(contact: Contact): void {
    void this.modalService.open(
      () => import('../../history/sent-sample-modal/sent-sample-modal.component').then(m => m.SentSampleModalComponent),
      { contact },
    );
  }

  protected async openTextModal(): Promise<void> {
    const offered = this.refusedNote();
    const note = await askForNote(this.modalService, offered);
    if (note !== undefined) {
      await this.addNote(note, offered);
    }
  }

  protected notifyOfNote(): void {
    this.toastService.show(this.transloco.translate('the_note_has_been_added'));
  }

  private enter(): void {
    const parts = {
      background: this.background().nativeElement,
      avatar: this.avatar()?.nativeElement,
      name: this.heading()?.nativeElement,
      rest: [...this.host.querySelectorAll('.fades, footer')],
    };
    flyIn(this.host, parts, this.headerCoords());
  }
}

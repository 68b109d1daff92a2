import { ChangeDetectionStrategy, Component, OnInit, computed, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactCommunicateBaseComponent } from '@marlo/core/components/contacts/contact-communicate.base';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { follow } from '@marlo/core/utils/follow';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { openEditContact } from '../../editing/edit-contact/open-edit-contact';

interface Channel {
  /** Translation key; also the channel's name in analytics. */
  label: string;
  /** Translation key of the offer to add what it needs. */
  addLabel?: string;
  icon: string;
  /** What the contact must have for it. */
  address(contact: Contact): string | null | undefined;
  launch(task?: Task): void;
}

/** The ways in which one contact can be reached. */
@Component({
  selector: 'contact-modal',
  imports: [AvatarComponent, ModalButtonComponent, ModalLayoutComponent, TrackEventDirective, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './contact-modal.component.html',
  styleUrl: './contact-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactModalComponent extends ContactCommunicateBaseComponent implements OnInit {
  private readonly contactService = inject(ContactService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  /** The task on whose behalf the user reaches out. */
  readonly task = input<Task>();
  /** In place of `contact`, which is loaded then. */
  readonly contactId = input<string>();

  private readonly storedContact = follow(
    () => this.contact()?.id ?? this.contactId(),
    id => this.tasksQuery.getContact(id),
  );
  private readonly storedTask = follow(this.task, task => this.tasksQuery.getTask(task?.id));
  private readonly allChannels: Channel[] = [
    {
      label: 'sms',
      addLabel: 'add_sms',
      icon: 'icon-messaged',
      address: c => c.getPhone(),
      launch: task => this.sendSMS(task),
    },
    {
      label: 'instagram',
      addLabel: 'add_instagram',
      icon: 'icon-instagram',
      address: c => c.instagram_id,
      launch: task => this.openInstagram(task),
    },
    {
      label: 'messenger',
      addLabel: 'add_messenger',
      icon: 'icon-messenger',
      address: c => c.facebookID,
      launch: task => this.sendMessenger(task),
    },
    {
      label: 'linkedin',
      addLabel: 'add_linkedin',
      icon: 'icon-linkedin',
      address: c => c.linkedin_id,
      launch: task => this.openLinkedin(task),
    },
    {
      label: 'email',
      addLabel: 'add_email',
      icon: 'icon-email',
      address: c => c.getEmail(),
      launch: task => this.sendEmail(task),
    },
    {
      label: 'phone',
      addLabel: 'add_phone',
      icon: 'icon-phone',
      address: c => c.getPhone(),
      launch: () => this.sendPhone(),
    },
    { label: 'WhatsApp', icon: 'icon-whatsapp', address: c => c.getPhone(), launch: task => this.openWhatsApp(task) },
  ];
  private isClosed = false;

  protected override readonly currentContact = computed(() => this.storedContact() ?? this.contact());
  protected readonly firstName = computed(() => this.contactService.firstNameInText(this.currentContact()));
  protected readonly channels = computed(() => {
    const contact = this.currentContact();
    return this.allChannels.filter(channel => contact && (channel.address(contact) || channel.addLabel));
  });
  protected readonly eventName = computed(() => (this.task() ? EventNames.Task : EventNames.ContactButton));

  ngOnInit(): void {
    const contactId = this.contactId();
    if (contactId && !this.contact()) {
      void this.contactsFacade.getContactById(contactId);
    }
  }

  presentEditContactModal(): void {
    openEditContact(this.modalService, this.currentContact());
  }

  close(): void {
    this.isClosed = true;
    this.ownModal.dismiss();
  }

  /** The sheet still takes taps on its way out. */
  protected choose(channel: Channel): void {
    if (!this.isClosed) {
      channel.launch(this.storedTask() ?? this.task());
      this.close();
    }
  }
}

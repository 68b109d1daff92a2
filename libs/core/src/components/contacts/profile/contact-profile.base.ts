import { Location } from '@angular/common';
import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Directive, OnInit, computed, inject, input, model, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Observable, filter } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { ContactType } from '../../../constants/contacts/contact-types';
import { DoNotContactExceptions } from '../../../constants/firms/do-not-contact-exceptions';
import { ProfileTabs } from '../../../constants/contacts/profile-tabs';
import { ContactService } from '../../../services/contacts/contact.service';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { MarloUserQuery } from '../../../store/queries/marlo-user.query';
import { TasksQuery } from '../../../store/queries/tasks.query';
import { follow } from '../../../utils/follow';
import { Saving } from '../../../utils/saving';
import { RefusedNotes } from '../refused-notes';
import { mayUseSamples } from '../samples/may-use-samples';

export type Tab = `${ProfileTabs}`;

const TEAM_CARE_PATH = '/app/team-care';

/** One contact as a whole, as the store holds them now. */
@Directive()
export abstract class ContactProfileBaseComponent implements OnInit {
  private readonly contactService = inject(ContactService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly location = inject(Location);
  private readonly refusedNotes = inject(RefusedNotes);
  private readonly tasksQuery = inject(TasksQuery);

  readonly contactID = input<string>();
  /** Wins over `contactID`. */
  readonly contact$ = input<Observable<Contact | null | undefined>>();
  /** Tells the app whenever the contact is reached from here. */
  readonly trackContact = input(false);
  readonly activeTab = model<Tab>(ProfileTabs.DETAILS);
  /** Wins over every other rule for the first tab. */
  readonly defaultTab = input<Tab>();
  /** These tabs get no control. */
  readonly disabledTabs = input<readonly Tab[]>([]);

  /** The last record stays: a deleted contact doesn't go blank while the profile closes. */
  protected readonly contact = follow(
    () => this.contact$() ?? this.tasksQuery.getContact(this.contactID()),
    contact$ => contact$.pipe(filter(contact => !!contact)),
  );
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  private readonly allContacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });
  private readonly isTeamMember = follow(
    () => this.contact()?.user_id,
    id => this.contactsFacade.isTeamCareTeamMember$(id),
  );

  protected readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  protected readonly disclaimerLink = toSignal(inject(MarloUserQuery).getProspectingDisclaimerLink());
  protected readonly name = computed(() => this.contactService.displayFullName(this.contact()));
  protected readonly nameInText = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly contactTags = computed(() => this.contactService.getContactsUserTags(this.allContacts()));
  protected readonly customLabelKey = computed(() => {
    const [contact, mlm] = [this.contact(), this.mlm()];
    return contact && mlm && this.contactService.getCustomContactLabel(contact, mlm);
  });
  protected readonly tabs = computed(() =>
    Object.values(ProfileTabs).filter(tab => !this.disabledTabs().includes(tab)),
  );
  protected readonly userIsNotJP = computed(() => mayUseSamples(this.marloUser()));
  protected readonly showSampleControls = computed(
    () => !!this.mlm()?.hasProductSamples && this.tabs().includes(ProfileTabs.DETAILS) && this.userIsNotJP(),
  );
  protected readonly showTaskIcon = computed(() => {
    const contact = this.contact();
    return !(
      contact?.contact_type === ContactType.Prospect &&
      this.tasksQuery.isContactDoNotContact(contact, DoNotContactExceptions)
    );
  });

  protected readonly asking = new Saving();
  /** The server could not say whether there is such a contact. */
  protected readonly hasLoadFailed = signal(false);

  /** Notes on their way to the server, which the timeline doesn't have yet. */
  protected readonly pendingNotes = signal<readonly ContactNote[]>([]);
  protected readonly refusedNote = () => this.refusedNotes.of(this.noteOwner());

  ngOnInit(): void {
    this.askForContact();
    if (this.location.path() === TEAM_CARE_PATH && this.isTeamMember()) {
      this.changeTab(ProfileTabs.ACTIVITY);
    }
    this.changeTab(this.defaultTab() ?? this.activeTab());
  }

  /** A notification or a link may be quicker than the next refresh. */
  askForContact(): void {
    const id = this.contactID();
    if (id && !this.contact()) {
      this.asking.run(
        () => this.contactsFacade.getContactById(id),
        undefined,
        error => this.hasLoadFailed.set((error as HttpErrorResponse).status !== HttpStatusCode.NotFound),
      );
    }
  }

  changeTab(tab: Tab): void {
    this.activeTab.set(tab);
  }

  /** `offered` is the refused note that the editor was opened with. A blank one takes its place and adds nothing. */
  async addNote(notes: string, offered = ''): Promise<void> {
    const contact = this.contact();
    if (!contact || !notes.trim()) {
      await this.refusedNotes.until(this.noteOwner(), notes, undefined, offered);
      return;
    }
    const note = new ContactNote({ contact_id: contact.id, contact, notes });
    this.pendingNotes.update(pending => [note, ...pending]);
    const saving = this.contactsFacade.addContactNote(note);
    const ok = await this.refusedNotes.until(this.noteOwner(), notes, saving, offered);
    this.pendingNotes.update(pending => pending.filter(other => other !== note));
    if (ok) {
      this.notifyOfNote();
    }
  }

  toggleOnSample(): void {
    this.save(contact =>
      contact.given_sample
        ? this.contactService.unSetContactGivenSample(contact)
        : this.contactService.setContactGivenSample(contact),
    );
  }

  updateContactTags(tags: string[]): void {
    this.save(contact => new Contact({ ...contact, tags }));
  }

  protected abstract notifyOfNote(): void;

  private noteOwner(): string {
    return `new of ${this.contact()?.id}`;
  }

  private save(change: (contact: Contact) => Contact): void {
    const contact = this.contact();
    if (contact) {
      void this.contactsFacade.updateContact(change(contact));
    }
  }
}

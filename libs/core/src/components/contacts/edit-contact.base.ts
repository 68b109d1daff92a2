import { Directive, OnInit, computed, effect, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, Validators } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactTypeLabel, prospectStatusLabel } from '../../classes/contacts/contact-type-label';
import { Values, changedValues, sending } from '../../classes/record';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { confirmedRecord } from '../../store/changes/record-changes';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { getContactsState, selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { Saving } from '../../utils/saving';
import { newestRecord } from '../common/newest-record';
import { ContactFields, allowedContactTypesOf, fieldsOf, editedContact } from './contact-edit';
import { textControl, validDay, validEmail, validYear, wholeName } from './contact-validators';

const STATUSES = [ProspectStatus.NORMAL, ProspectStatus.FENCE, ProspectStatus.CHANCE, ProspectStatus.HOT];
const CHANNELS = ['email_override', 'phone_override', 'facebook_id_override', 'instagram_id', 'linkedin_id'] as const;

/**
 * Changes a contact's details. It closes at once, and the wait for the back end outlives it; with a new picture, which
 * would be lost with it, it stays until both are in.
 */
@Directive()
export abstract class EditContactBaseComponent implements OnInit {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly tasksQuery = inject(TasksQuery);
  protected readonly transloco = inject(TranslocoService);

  readonly contact = input.required<Contact>();

  readonly form = new FormGroup({
    first_name: textControl(Validators.required, wholeName),
    last_name: textControl(wholeName),
    contact_type: textControl(),
    prospect_status: textControl(),
    email_override: textControl(validEmail),
    phone_override: textControl(),
    instagram_id: textControl(),
    linkedin_id: textControl(),
    facebook_id_override: textControl(),
    address1: textControl(),
    address2: textControl(),
    address3: textControl(),
    company_name: textControl(),
    company_position: textControl(),
    city: textControl(),
    region: textControl(),
    postal: textControl(),
    birthdate_month: textControl(),
    birthdate_day: textControl(),
    birthdate_year: textControl(validYear),
  });
  imageBlob?: Blob | null;

  private readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  private readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  protected readonly saving = new Saving();
  private readonly contacts = inject(Store).selectSignal(getContactsState);
  /** The contact as the back end had it when the form was opened, as the form was filled, and as each failed try left it. */
  private before: Contact[] = [];

  /** The type that the form holds. */
  readonly contactType = signal<ContactType | undefined>(undefined);
  readonly allowedContactTypes = computed(() => allowedContactTypesOf(this.mlm()));
  readonly canChangeContactType = computed(() => {
    const type = this.currentContact().contact_type;
    return !this.mlm()?.integration || !type || this.allowedContactTypes().includes(type);
  });
  readonly contactTypeLabel = computed(() =>
    ContactTypeLabel.getContactTypeLabel(this.currentContact().contact_type, this.mlm()),
  );
  readonly prospectStatusDisabled = computed(() => this.contactType() !== ContactType.Prospect);
  readonly prospectStatuses = computed(() => {
    const consultantLabel = this.transloco.translate(this.mlm()?.consultantName || 'consultant');
    return [
      ...STATUSES.map(value => ({
        value,
        label: this.transloco.translate(this.contact().getProspectStatusText(value)),
      })),
      {
        value: ProspectStatus.POTENTIAL_CONSULTANT,
        label: prospectStatusLabel('potential_consultant', consultantLabel),
      },
    ];
  });
  readonly hasDisabledContactInfoEditing = computed(
    () => !!this.mlm()?.doNotContactEditingDisabled && this.tasksQuery.isContactDoNotContact(this.currentContact()),
  );

  constructor() {
    const { controls } = this.form;
    controls.contact_type.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(type => this.contactTypeSet(type as ContactType));
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.checkBirthday());
    effect(() => {
      const switchTo = this.hasDisabledContactInfoEditing() ? 'disable' : 'enable';
      CHANNELS.forEach(name => controls[name][switchTo]({ emitEvent: false }));
    });
  }

  /** Once: a refresh of the store leaves the fields alone. */
  ngOnInit(): void {
    const shown = this.currentContact();
    this.before = [confirmedRecord(this.contacts(), shown.id) ?? shown, shown];
    this.form.setValue(fieldsOf(shown), { emitEvent: false });
    this.contactTypeSet(shown.contact_type);
  }

  protected abstract dismissModal(): void;
  protected abstract showFirstError(): void;
  protected abstract announceSaved(): void;

  contactTypeSet(contactType: ContactType | undefined): void {
    this.contactType.set(contactType);
  }

  checkForContactImage(imageBlob?: Blob | null): void {
    this.imageBlob = imageBlob ?? null;
  }

  saveContact(): void {
    this.form.markAllAsTouched();
    if (this.form.invalid) {
      return this.showFirstError();
    }
    const changes = this.before.map(before => changedValues(this.editedSince(before), before));
    const contact = sending(this.before[1], Object.assign({}, ...changes) as Values<Contact>);
    const { imageBlob } = this;
    this.saving.once(
      () =>
        imageBlob
          ? this.contactsFacade.updateContactWithImage(contact, imageBlob)
          : this.contactsFacade.updateContact(contact),
      () => {
        this.announceSaved();
        this.dismissModal();
      },
      () => this.before.push(contact),
    );
    if (!imageBlob) {
      this.dismissModal();
    }
  }

  private editedSince(before: Contact): Contact {
    const fields = fieldsOf(before);
    const changes = Object.entries(this.form.value).filter(
      ([name, text]) => text !== fields[name as keyof ContactFields],
    );
    return editedContact(before, Object.fromEntries(changes));
  }

  /** Day and month go together; the year may be unknown. */
  private checkBirthday(): void {
    const { birthdate_day: day, birthdate_month: month, birthdate_year: year } = this.form.controls;
    const required = day.value || month.value ? [Validators.required] : [];
    month.setValidators(required);
    day.setValidators([...required, validDay(month.value, year.valid ? year.value : '')]);
    // the form itself would report another change
    [month, day].forEach(control => control.updateValueAndValidity({ onlySelf: true }));
    this.form.updateValueAndValidity({ emitEvent: false });
  }
}

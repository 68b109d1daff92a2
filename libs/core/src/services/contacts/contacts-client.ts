/*
 * Reads and writes a user's contacts through the back end's HTTP addresses and turns the plain
 * values of the answers into Contact objects. Loads ask for one list, for a single page, or for
 * all pages, which are fetched several at a time and joined. Writes go out for one contact or for
 * a group; updates and deletions in groups are first cut into one request per group, then handed
 * to a shared runner that limits how many are under way. Creation also hands over a way to load
 * recent contacts, so the load by date serves the creating methods too.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, concatMap, from, map } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactContent } from '../../classes/contacts/contact-content';
import { ContactNote } from '../../classes/contacts/contact-note';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { Values, recordsFrom } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { writeEach } from '../rest/bulk-write';
import { BackOfficeClient } from '../session/back-office-client';
import { Page, loadEveryPage, pageOf } from '../rest/paged-list';
import { splitArrays } from '../../utils/split-arrays';

/** Pages that a paged load fetches at the same time. */
export const NUM_CONTACTS_IN_LOAD_PAGINATED_GROUP = 6;
/** Contacts in one bulk request. */
export const NUM_CONTACTS_IN_BULK_GROUP = 100;
/** Bulk requests that an import has under way at the same time. */
export const NUM_CONTACTS_IN_IMPORT_CONTACTS_GROUP = 4;
/** The back end refuses longer picture addresses. */
export const MAX_CONTACT_PICTURE_URL_LENGTH = 2000;

/** What became of two records of one person: the one that stayed, and everything that changed with it. */
export interface ContactMerge {
  /**
   * These names are the keys of the back end's reply, which mergeContacts copies one by one; a
   * renamed field has to be mapped there.
   */
  main_contact: Contact;
  deleted_contacts: Contact[];
  updated_tasks: Task[];
  updated_partner_orders: PartnerOrder[];
  updated_contact_note_items: ContactNote[];
  updated_contact_content_items: ContactContent[];
  updated_user_orders: UserOrder[];
}

/** All prospects as a table: CSV text in UTF-8, in base64. */
export interface ProspectsExport {
  file: string;
}

/** The calls by which the user's contacts are read and written. */
@Injectable()
export abstract class ContactsClient extends BackOfficeClient {
  /**
   * The names in braces are filled from the values that a method passes to url(). The paginated
   * addresses have no query of their own, because page() adds it as request parameters.
   */
  readonly endPoints = {
    contacts: '/api/v1/{user_pk}/contacts',
    contactsByType: '/api/v1/{user_pk}/contacts?contact_type={contact_type}',
    contactsSinceDate: '/api/v1/{user_pk}/contacts?since_date_timestamp={since_date_timestamp}',
    contactsByPartnerSystemID: '/api/v1/{user_pk}/contacts?partner_system_id={partner_system_id}',
    contactsPaginated: '/api/v1/{user_pk}/contacts-paginated',
    contactsWithTasksPaginated: '/api/v1/{user_pk}/contacts-with-tasks-paginated',
    contactByID: '/api/v1/{user_pk}/contacts/{contact_id}',
    contactImage: '/api/v1/{user_pk}/contacts/{contact_id}/image',
    bulk: '/api/v1/{user_pk}/contacts/bulk/',
    bulkFinish: '/api/v1/{user_pk}/contacts/finish/',
    merge: '/api/v1/{user_pk}/contacts/merge/',
    exportProspects: '/api/v1/export-prospects',
  };

  /**
   * The word 'all' is no type of contact: it picks the address without a filter, which has no
   * place for contact_type.
   */
  listContacts(user: MarloUser, contactType: string): Observable<Contact[]> {
    const path = contactType === 'all' ? this.endPoints.contacts : this.endPoints.contactsByType;
    return this.list(Contact, this.url(path, { user_pk: user.pk, contact_type: contactType }));
  }

  listContactsSinceDate(user: MarloUser, sinceDate: string): Observable<Contact[]> {
    return this.list(
      Contact,
      this.url(this.endPoints.contactsSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate }),
    );
  }

  /**
   * Yields the raw values of one page, not Contact objects; everyPage does the conversion. Without
   * pageNum the request carries no page parameter.
   */
  listContactsByPage(user: MarloUser, pageNum?: number): Observable<Page<Values<Contact>>> {
    return this.page(this.endPoints.contactsPaginated, user, { page: pageNum });
  }

  listContactsWithTasksByPage(user: MarloUser, pageNum?: number): Observable<Page<Values<Contact>>> {
    return this.page(this.endPoints.contactsWithTasksPaginated, user, { page: pageNum });
  }

  /**
   * Asks the same address as listContactsByPage; only the added date parameter narrows the result.
   */
  listContactsSinceDateByPage(user: MarloUser, sinceDate: string, pageNum?: number): Observable<Page<Values<Contact>>> {
    return this.page(this.endPoints.contactsPaginated, user, { since_date_timestamp: sinceDate, page: pageNum });
  }

  loadContactsPaginated(user: MarloUser): Observable<Contact[]> {
    return this.everyPage(page => this.listContactsByPage(user, page));
  }

  loadContactsWithTasksPaginated(user: MarloUser): Observable<Contact[]> {
    return this.everyPage(page => this.listContactsWithTasksByPage(user, page));
  }

  /**
   * Besides being a load of its own, this is what createContact and createInGroups hand over as
   * their source of recent contacts.
   */
  loadContactsSinceDatePaginated(user: MarloUser, sinceDate: string): Observable<Contact[]> {
    return this.everyPage(page => this.listContactsSinceDateByPage(user, sinceDate, page));
  }

  getContact(contactID: string, user: MarloUser): Observable<Contact> {
    return this.http
      .get<Values<Contact>>(this.url(this.endPoints.contactByID, { user_pk: user.pk, contact_id: contactID }))
      .pipe(
        map(values => new Contact(values)),
        catchError(this.handleError),
      );
  }

  /**
   * The alias is taken once, while the object is built, so replacing getContact on an instance
   * later leaves this one as it was. It must be called on the client, since getContact needs its
   * this.
   */
  readonly getContactByID = this.getContact;

  /** A blank contact, without an id, when nobody has this back-office id. */
  getContactByPartnerSystemID(partnerSystemId: string, user: MarloUser): Observable<Contact> {
    const url = this.url(this.endPoints.contactsByPartnerSystemID, {
      user_pk: user.pk,
      partner_system_id: partnerSystemId,
    });
    // The address answers with a list. Its first contact is taken even if there are several, and
    // an empty list gives undefined, which becomes the blank contact; callers must look at the id
    // to tell the two apart.
    return this.list(Contact, url).pipe(map(([contact]) => contact ?? new Contact()));
  }

  createContact(contact: Contact, user: MarloUser): Observable<Contact> {
    // Trimming comes first because it needs a Contact, while toBody returns plain values. Both
    // work on copies, so the caller's contact keeps its names as typed.
    return this.create(toBody(withTrimmedNames(contact)), {
      url: this.url(this.endPoints.contacts, { user_pk: user.pk }),
      read: values => new Contact(values),
      // A function and not a finished request, so the recent contacts are loaded only if create
      // asks for them, and from the moment that it names.
      latest: since => this.loadContactsSinceDatePaginated(user, since),
    });
  }

  /**
   * A birthday part that is empty or undefined is missing from the body, while null is sent to
   * clear it. The result is a new Contact built from the answer; the one passed in stays
   * unchanged.
   */
  updateContact(contact: Contact, user: MarloUser): Observable<Contact> {
    return this.patch<Values<Contact>>(this.contactUrl(contact, user), toBody(contact)).pipe(
      map(values => new Contact(values)),
    );
  }

  /**
   * Sends the picture as a multipart form, under a fixed file name whatever the type of the blob.
   * No content type is set here, because the browser has to add the boundary between the parts
   * itself. Yields only the new address; putting it on the contact is up to the caller.
   */
  updateContactImage(contact: Contact, image: Blob, user: MarloUser): Observable<string> {
    const form = new FormData();
    form.append('picture', image, 'contact_picture.png');
    const url = this.url(this.endPoints.contactImage, { user_pk: user.pk, contact_id: contact.id });
    return this.http.put<{ picture_url: string }>(url, form).pipe(
      map(answer => answer.picture_url),
      catchError(this.handleError),
    );
  }

  deleteContact(contact: Contact, user: MarloUser): Observable<Contact> {
    return this.http.delete(this.contactUrl(contact, user)).pipe(this.answerDeleted(contact));
  }

  // Many contacts at once

  createMultipleContacts(contacts: readonly Contact[], user: MarloUser): Observable<Contact[]> {
    // Without a size the limit is Infinity, so the contacts are not cut into smaller groups here.
    // Callers with long lists split them first, as bulkCreateContacts does.
    return this.createInGroups(contacts, user);
  }

  updateBulkContacts(contacts: readonly Contact[], user: MarloUser): Observable<Contact[]> {
    const url = this.url(this.endPoints.bulk, { user_pk: user.pk });
    return this.patch<Values<Contact>[]>(url, contacts).pipe(map(saved => Contact.newArrayFromObjects(saved)));
  }

  /**
   * The ids travel in the body of the DELETE request. The content of the answer is ignored: on
   * success the same list that came in is passed on, so the caller knows which contacts to drop.
   */
  deleteBulkContacts(contacts: readonly Contact[], user: MarloUser): Observable<readonly Contact[]> {
    const ids = contacts.map(contact => contact.id);
    return this.http.delete(this.url(this.endPoints.bulk, { user_pk: user.pk }), { body: ids }).pipe(
      map(() => contacts),
      catchError(this.handleError),
    );
  }

  /**
   * A separate step for the caller: the creating methods of this class do not call it themselves.
   */
  bulkCreateContactsFinish(user: MarloUser): Observable<unknown> {
    return this.http.get(this.url(this.endPoints.bulkFinish, { user_pk: user.pk })).pipe(catchError(this.handleError));
  }

  /** One list per group, as each group is done. */
  bulkCreateContacts(contacts: readonly Contact[], user: MarloUser): Observable<Contact[]> {
    // A group starts only when the one before it has completed, so an error leaves the later
    // groups unsent. For 250 contacts in groups of 100, the lists hold 100, 100 and 50.
    return from(this.splitBulkCreateContacts(contacts)).pipe(
      concatMap(group => this.createMultipleContacts(group, user)),
    );
  }

  bulkCreateContactsParallel(contacts: readonly Contact[], user: MarloUser): Observable<Contact[]> {
    // The limit on groups at once is the constant that also limits page loads, so changing it
    // affects both.
    return this.createInGroups(contacts, user, NUM_CONTACTS_IN_BULK_GROUP, NUM_CONTACTS_IN_LOAD_PAGINATED_GROUP);
  }

  updateContacts(
    contacts: readonly Contact[],
    user: MarloUser,
    groupSize = NUM_CONTACTS_IN_BULK_GROUP,
  ): Observable<Contact[]> {
    return this.runContactObservablesParallel(
      this.splitBulkUpdateContacts(contacts, groupSize).map(group => this.updateBulkContacts(group, user)),
      groupSize,
    );
  }

  deleteContacts(
    contacts: readonly Contact[],
    user: MarloUser,
    groupSize = NUM_CONTACTS_IN_BULK_GROUP,
  ): Observable<Contact[]> {
    // Building the whole array sends nothing yet: a request of HttpClient starts when it is
    // subscribed to, which is left to the runner.
    return this.runContactObservablesParallel(
      this.splitBulkUpdateContacts(contacts, groupSize).map(group => this.deleteBulkContacts(group, user)),
      groupSize,
    );
  }

  /** Contacts with an id are stored ones to change; the others are new. Yields the created ones first. */
  importContacts(
    contacts: readonly Contact[],
    user: MarloUser,
    groupSize = NUM_CONTACTS_IN_BULK_GROUP,
  ): Observable<Contact[]> {
    // An empty id counts as none, so such a contact is created and not updated. The two filters
    // are exact opposites, and no contact is lost or sent twice.
    const created = contacts.filter(({ id }) => !id);
    const changed = contacts.filter(({ id }) => id);
    // All new contacts form one entry, which is cut into groups inside createInGroups, while each
    // group of changed ones is an entry of its own. With 250 new and 150 changed contacts and
    // groups of 100, that makes three entries: one creation and two updates. The creation stands
    // first to keep its contacts at the front of the result, and is left out when nothing is new.
    return this.runContactObservablesParallel([
      ...(created.length ? [this.createInGroups(created, user, groupSize, NUM_CONTACTS_IN_IMPORT_CONTACTS_GROUP)] : []),
      ...this.splitBulkUpdateContacts(changed, groupSize).map(group => this.updateBulkContacts(group, user)),
    ]);
  }

  /**
   * Sends one request for each contact, unlike deleteContacts, which sends the ids in groups. No
   * limit is passed, so the default of writeEach holds.
   */
  deleteMultipleContacts(contacts: readonly Contact[], user: MarloUser): Observable<Contact[]> {
    return writeEach(contacts, contact => this.deleteContact(contact, user));
  }

  /** Runs prepared requests, at most `width` at a time, and joins their lists; no requests give an empty list. */
  runContactObservablesParallel(
    requests: readonly Observable<readonly Contact[]>[],
    width = NUM_CONTACTS_IN_IMPORT_CONTACTS_GROUP,
  ): Observable<Contact[]> {
    // The requests are themselves the items that writeEach works through, hence the function that
    // returns its argument. Flattening by one level turns the lists of the groups into one list of
    // contacts.
    return writeEach(requests, request => request, width).pipe(map(lists => lists.flat()));
  }

  splitBulkCreateContacts(contacts: readonly Contact[], size = NUM_CONTACTS_IN_BULK_GROUP): Contact[][] {
    return splitArrays(contacts, size);
  }

  splitBulkUpdateContacts(contacts: readonly Contact[], size: number): Contact[][] {
    return splitArrays(contacts, size);
  }

  /** The back end chooses the contact that stays, and moves to it all that the others had. */
  mergeContacts(contacts: readonly Contact[], user: MarloUser): Observable<ContactMerge> {
    const contact_ids = contacts.map(contact => contact.id);
    // Each list may be absent from the reply and then becomes an empty one; an absent main_contact
    // becomes a blank Contact. Callers can therefore read every field without a check. The spread
    // must stay first, or the raw values would overwrite the objects built after it.
    return this.postRepeatable<Partial<ContactMerge>>(this.url(this.endPoints.merge, { user_pk: user.pk }), {
      contact_ids,
    }).pipe(
      map(reply => ({
        ...reply,
        main_contact: new Contact(reply.main_contact),
        deleted_contacts: Contact.newArrayFromObjects(reply.deleted_contacts ?? []),
        updated_tasks: Task.newArrayFromObjects(reply.updated_tasks ?? []),
        updated_partner_orders: PartnerOrder.newArrayFromObjects(reply.updated_partner_orders ?? []),
        updated_contact_note_items: recordsFrom(ContactNote, reply.updated_contact_note_items ?? []),
        updated_contact_content_items: ContactContent.newArrayFromObjects(reply.updated_contact_content_items ?? []),
        updated_user_orders: recordsFrom(UserOrder, reply.updated_user_orders ?? []),
      })),
      catchError(this.handleError),
    );
  }

  /**
   * Takes no user, since this address has no place for a user_pk.
   */
  getProspects(): Observable<ProspectsExport> {
    return this.http.get<ProspectsExport>(this.url(this.endPoints.exportProspects)).pipe(catchError(this.handleError));
  }

  private page(
    path: string,
    user: MarloUser,
    query: { since_date_timestamp?: string; page?: number },
  ): Observable<Page<Values<Contact>>> {
    // Drops parameters without a value, so { since_date_timestamp: '...', page: undefined } sends
    // the date alone. The test is for truthiness: an empty date or a page 0 is left out as well.
    const params = Object.entries(query).filter(([, value]) => value);
    return this.http
      .get<Page<Values<Contact>>>(this.url(path, { user_pk: user.pk }), { params: Object.fromEntries(params) })
      .pipe(catchError(this.handleError));
  }

  /**
   * Turns a method that gets one page into a load of all pages. The conversion to Contact objects
   * happens here, page by page, which is why the methods by page can stay with raw values.
   */
  private everyPage(getPage: (pageNum?: number) => Observable<Page<Values<Contact>>>): Observable<Contact[]> {
    return loadEveryPage(page => getPage(page).pipe(pageOf(Contact)), NUM_CONTACTS_IN_LOAD_PAGINATED_GROUP);
  }

  private createInGroups(
    contacts: readonly Contact[],
    user: MarloUser,
    size = Infinity,
    atOnce?: number,
  ): Observable<Contact[]> {
    // Describes one bulk creation to createTogether: where to send a group, how to write it, how
    // to read the answer, and how to load recent contacts. A missing atOnce is passed on as
    // undefined.
    const creation = {
      url: this.url(this.endPoints.bulk, { user_pk: user.pk }),
      size,
      body: (group: Contact[]) => group.map(withTrimmedNames),
      read: (saved: Values<Contact>[]) => Contact.newArrayFromObjects(saved),
      latest: (since: string) => this.loadContactsSinceDatePaginated(user, since),
    };
    return this.createTogether(contacts, creation, atOnce);
  }

  /**
   * Needs a stored contact: a blank one has no id to put into the address.
   */
  private contactUrl(contact: Contact, user: MarloUser): string {
    return this.url(this.endPoints.contactByID, { user_pk: user.pk, contact_id: contact.id });
  }
}

/** Address books keep the blanks that a phone's keyboard has left, and the back end greets people by their names. */
function withTrimmedNames(contact: Contact): Contact {
  // ' Ann ' becomes 'Ann', and a name of blanks alone becomes an empty string. A name that is null
  // or undefined comes out as undefined.
  const [first_name, last_name] = [contact.first_name?.trim(), contact.last_name?.trim()];
  return new Contact({ ...contact, first_name, last_name });
}

/** The back end takes neither empty birthday parts nor overlong picture addresses. A null clears a part. */
function toBody(contact: Contact): Values<Contact> {
  // Spreading false or undefined adds no key, which is how a part is left out: a day of '', a
  // month of null and a year of 1990 give a body with the month and the year only. A picture
  // address of 2000 characters is kept, one of 2001 is sent as an empty string, null stays null,
  // and undefined is left out.
  const { birthdate_day, birthdate_month, birthdate_year, picture_update_url, ...fields } = contact;
  return {
    ...fields,
    ...((birthdate_day || birthdate_day === null) && { birthdate_day }),
    ...((birthdate_month || birthdate_month === null) && { birthdate_month }),
    ...((birthdate_year || birthdate_year === null) && { birthdate_year }),
    ...(picture_update_url !== undefined && {
      picture_update_url: (picture_update_url?.length ?? 0) > MAX_CONTACT_PICTURE_URL_LENGTH ? '' : picture_update_url,
    }),
  };
}

/*
 * Adds to the inherited library the records of what was shared: with a contact, on a network or
 * through the phone's share sheet. Each call fills an address template with the user's pk, shapes
 * the body so that the shared item stands in the field named for its kind, and turns the answer
 * into a class instance. CONTENT_ID_FIELDS supplies that field name for creating, updating and
 * social shares alike. Choosing a channel's word, a link to open or a suggested item needs no
 * request.
 */
import { Injectable, inject } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { CONTENT_ID_FIELDS } from '../../classes/content/content-link';
import { ContentMetrics } from '../../classes/content/content-metrics';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { SocialContent } from '../../classes/content/social-content';
import { ContentType, SocialContentPlatform } from '../../constants/content-types';
import { CONTENT_VIEWER_HOST } from '../../constants/core.config';
import { withContactId } from '../rest/attached-contact';
import { ContentLibraryService } from './content-library.service';
import { getSuggestedContent } from './content-rules';
import { PlatformService } from '../platform/platform.service';

/** The content library, and what of it went to whom. */
@Injectable({ providedIn: 'root' })
export class ContentService extends ContentLibraryService {
  private readonly platform = inject(PlatformService);
  private readonly contentViewerHost = inject(CONTENT_VIEWER_HOST);

  /**
   * The inherited templates are spread first, so a key repeated below them would replace the
   * library's own.
   */
  readonly endPoints = {
    ...this.libraryEndPoints,
    contactContents: '/api/v1/{user_pk}/contact-content',
    contactContentsSinceDate: '/api/v1/{user_pk}/contact-content?since_date_timestamp={since_date_timestamp}',
    contactContentByID: '/api/v1/{user_pk}/contact-content/{contact_content_id}',
    sharedContents: '/api/v1/{user_pk}/shared-content',
    contentShares: '/api/v1/{user_pk}/categorized-content-shares',
  };

  listContactContents(user: MarloUser): Observable<ContactContent[]> {
    return this.list(ContactContent, this.address(this.endPoints.contactContents, user));
  }

  listContactContentsSinceDate(user: MarloUser, sinceDate: string): Observable<ContactContent[]> {
    return this.list(
      ContactContent,
      this.address(this.endPoints.contactContentsSinceDate, user, { since_date_timestamp: sinceDate }),
    );
  }

  /**
   * The defaults are written to a new object, not to the caller's record. A record with id 5 and
   * no kind goes out as user content with user_content_id 5; a reference that is already filled is
   * kept.
   */
  createContactContent(record: ContactContent, user: MarloUser): Observable<ContactContent> {
    const body = new ContactContent(withContactId(record));
    body.content_type ||= ContentType.UserContent;
    const idField = CONTENT_ID_FIELDS[body.content_type];
    if (idField) {
      body[idField] ||= body.id;
    }
    return this.create(body, {
      url: this.address(this.endPoints.contactContents, user),
      read: values => new ContactContent(values),
      latest: since => this.listContactContentsSinceDate(user, since),
    });
  }

  updateContactContent(record: ContactContent, user: MarloUser): Observable<ContactContent> {
    const body = withContactId(record);
    // Only null references are removed, so the body names just the item that the share is about.
    // Other empty values, such as notes of '', are still sent.
    for (const field of Object.values(CONTENT_ID_FIELDS)) {
      if (body[field] === null) {
        delete body[field];
      }
    }
    return this.patch<Values<ContactContent>>(this.contactContentUrl(record, user), body).pipe(
      map(values => new ContactContent(values)),
    );
  }

  deleteContactContent(record: ContactContent, user: MarloUser): Observable<ContactContent> {
    return this.http.delete(this.contactContentUrl(record, user)).pipe(this.answerDeleted(record));
  }

  /** Records a share on a network, or through the phone's share sheet; the answer says what to post. */
  shareSocialContent(content: Content, user: MarloUser, platform: SocialContentPlatform): Observable<SocialContent> {
    const { id, content_type } = content;
    const isCart = content_type === ContentType.SharedCartContent;
    // Without a kind, or for a cart, this is falsy, and spreading a falsy value adds nothing to
    // the body. A team item with id 3 adds its id under the team's field.
    const idField = content_type && !isCart && CONTENT_ID_FIELDS[content_type];
    const body = { content_type, platform, ...(idField && { [idField]: id }) };
    return this.postRepeatable<Values<SocialContent>>(this.address(this.endPoints.sharedContents, user), body).pipe(
      map(values => new SocialContent(values)),
      catchError(this.handleError),
    );
  }

  getContentShares(user: MarloUser): Observable<ContentMetrics[]> {
    return this.list(ContentMetrics, this.address(this.endPoints.contentShares, user));
  }

  /** The word by which a task remembers over which channel its contact was reached. */
  getCommunicationMethod(method: string, platform: string): string {
    // 'sms' stays as it is and WhatsApp depends on the phone's system, both ignoring the platform
    // passed in. Any other method is joined to it: 'email' and 'mobile' give 'email_mobile'.
    switch (method) {
      case 'sms':
        return method;
      case 'whatsapp':
        return this.platform.isIOS ? 'whatsapp_ios' : 'whatsapp_android';
      default:
        return `${method}_${platform}`;
    }
  }

  /**
   * A plain function held as a field; it does not use this, so it may be passed on detached from
   * the service.
   */
  readonly getSuggestedContent = getSuggestedContent;

  /** The link that opens the item; empty when it has none. */
  getExternalURL(content: Content | null | undefined): string {
    // The viewer is used only for an item with a link and no uploaded picture. Otherwise the
    // picture comes before the link and the link before the file, and empty strings are passed
    // over like null.
    if (content?.url && !content.image_url && content.useContentViewer()) {
      return content.wrapUrlContentViewer(this.contentViewerHost);
    }
    return content?.image_url || content?.url || content?.file_url || '';
  }

  /**
   * Updating and deleting both address the share by its own id, so the record must already have
   * one.
   */
  private contactContentUrl(record: ContactContent, user: MarloUser): string {
    return this.address(this.endPoints.contactContentByID, user, { contact_content_id: record.id });
  }
}

/*
 * Reads and writes the content library over HTTP. The public methods choose an endpoint and a
 * kind, and a few private helpers do the work: address() fills in the path, listCombined() and
 * listPartner() read, add(), update() and remove() write, and upload() sends a single file. Items
 * read from an answer pass through typed(), which makes them Content of the endpoint's kind.
 * Numbers are shared between kinds, so the method called has to fit the kind of the item given to
 * it.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, map, of } from 'rxjs';
import { Content } from '../../classes/content/content';
import { ContentID } from '../../classes/content/content-link';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { isVimeoLink, youtubeVideoID } from '../../classes/content/video-links';
import { ContentType } from '../../constants/content-types';
import * as rules from './content-rules';
import { writeEachIfAny } from '../rest/bulk-write';
import { MarloBaseService, PathValues } from '../rest/marlo-base.service';

/**
 * The address of a YouTube still follows from the video's id, so no request is needed.
 */
const YOUTUBE_STILLS = 'https://img.youtube.com/vi';
/**
 * Vimeo has to be asked for the picture, by the full link of the video.
 */
const VIMEO_OEMBED = 'https://vimeo.com/api/oembed.json';

/** The library's answer: one list a source. */
interface CombinedContent {
  user_content: Values<Content>[];
  partner_content: Values<Content>[];
  team_content?: Values<Content>[];
}

/**
 * The answer to a file upload. The thumbnail may be missing, so callers have to cope without it.
 */
export interface UploadedFile {
  file_url: string;
  file_thumbnail_url?: string;
}

/** The content library: items of the user, of their team and of their firm, with pictures, files and favourite marks. */
@Injectable()
export abstract class ContentLibraryService extends MarloBaseService {
  /**
   * Own, team and favourite paths start with the user's key, firm paths with the id of the firm.
   * address() supplies both values, so a new path can use either.
   */
  protected readonly libraryEndPoints = {
    contents: '/api/v1/{user_pk}/content',
    contentsSinceDate: '/api/v1/{user_pk}/content?since_date_timestamp={since_date_timestamp}',
    userContents: '/api/v1/{user_pk}/user-content',
    userContentByID: '/api/v1/{user_pk}/user-content/{content_id}',
    userContentImage: '/api/v1/{user_pk}/user-content/{content_id}/image',
    teamContents: '/api/v1/{user_pk}/team-content',
    teamContentByID: '/api/v1/{user_pk}/team-content/{content_id}',
    teamContentImage: '/api/v1/{user_pk}/team-content/{content_id}/image',
    teamContentFile: '/api/v1/{user_pk}/team-content/{content_id}/file',
    partnerContents: '/api/v1/{partner_mlm}/partner-content',
    partnerContentsSinceDate: '/api/v1/{partner_mlm}/partner-content?since_date_timestamp={since_date_timestamp}',
    partnerContentByID: '/api/v1/{partner_mlm}/partner-content/{content_id}',
    partnerContentImage: '/api/v1/{partner_mlm}/partner-content/{content_id}/image',
    partnerContentFile: '/api/v1/{partner_mlm}/partner-content/{content_id}/file',
    favourites: '/api/v1/{user_pk}/favorite-content',
    favouritesSinceDate: '/api/v1/{user_pk}/favorite-content?since_date_timestamp={since_date_timestamp}',
    favouriteByID: '/api/v1/{user_pk}/favorite-content/{content_id}',
  };

  /**
   * One request brings the items of all three sources, in the order own, firm, team.
   */
  listContents(user: MarloUser): Observable<Content[]> {
    return this.listCombined(this.address(this.libraryEndPoints.contents, user));
  }

  listContentsSinceDate(user: MarloUser, sinceDate: string): Observable<Content[]> {
    return this.listCombined(
      this.address(this.libraryEndPoints.contentsSinceDate, user, { since_date_timestamp: sinceDate }),
    );
  }

  /**
   * Reads the firm's items alone, from an endpoint that answers with a plain array instead of one
   * list for each source.
   */
  listPartnerContents(user: MarloUser): Observable<Content[]> {
    return this.listPartner(this.address(this.libraryEndPoints.partnerContents, user));
  }

  listPartnerContentsSinceDate(user: MarloUser, sinceDate: string): Observable<Content[]> {
    return this.listPartner(
      this.address(this.libraryEndPoints.partnerContentsSinceDate, user, { since_date_timestamp: sinceDate }),
    );
  }

  createContent(content: Content, user: MarloUser): Observable<Content> {
    // A copy, so the caller's item keeps its kind. An item of the team or the firm can thus be
    // saved as an own one.
    const own = { ...content, content_type: ContentType.UserContent };
    return this.add(this.libraryEndPoints.userContents, own, user, ContentType.UserContent);
  }

  createTeamContent(content: Content, user: MarloUser): Observable<Content> {
    // The item is first reshaped by the rules for team content; the other two create methods send
    // its values without that step.
    return this.add(this.libraryEndPoints.teamContents, rules.toTeamContent(content), user, ContentType.TeamContent);
  }

  createPartnerContent(content: Content, user: MarloUser): Observable<Content> {
    // The body goes out with the content_type that the item has; the result is a firm item in
    // either case.
    return this.add(this.libraryEndPoints.partnerContents, content, user, ContentType.PartnerContent);
  }

  /**
   * For own items: the kind of the item is not looked at. A team item 7 passed here would address
   * the own item 7. The same holds for the other update and delete methods, each with its own
   * path.
   */
  updateContent(content: Content, user: MarloUser): Observable<Content> {
    return this.update(this.libraryEndPoints.userContentByID, content, user, ContentType.UserContent);
  }

  updateTeamContent(content: Content, user: MarloUser): Observable<Content> {
    return this.update(this.libraryEndPoints.teamContentByID, content, user, ContentType.TeamContent);
  }

  updatePartnerContent(content: Content, user: MarloUser): Observable<Content> {
    return this.update(this.libraryEndPoints.partnerContentByID, content, user, ContentType.PartnerContent);
  }

  /**
   * Emits the item that was passed in, not something read from the answer.
   */
  deleteContent(content: Content, user: MarloUser): Observable<Content> {
    return this.remove(this.libraryEndPoints.userContentByID, content, user);
  }

  deleteTeamContent(content: Content, user: MarloUser): Observable<Content> {
    return this.remove(this.libraryEndPoints.teamContentByID, content, user);
  }

  deletePartnerContent(content: Content, user: MarloUser): Observable<Content> {
    return this.remove(this.libraryEndPoints.partnerContentByID, content, user);
  }

  /**
   * Each item goes through createContent with a request of its own, so the results are own items,
   * whatever kind went in.
   */
  createMultipleContents(contents: readonly Content[], user: MarloUser): Observable<Content[]> {
    return writeEachIfAny(contents, content => this.createContent(content, user));
  }

  /**
   * Works through updateContent, so newly picked images and files are left out here too and need
   * their own upload.
   */
  updateMultipleContents(contents: readonly Content[], user: MarloUser): Observable<Content[]> {
    return writeEachIfAny(contents, content => this.updateContent(content, user));
  }

  deleteMultipleContents(contents: readonly Content[], user: MarloUser): Observable<Content[]> {
    return writeEachIfAny(contents, content => this.deleteContent(content, user));
  }

  /** Shows a team item to the team, or hides it. */
  toggleShareTeamContent(id: ContentID, user: MarloUser, share: boolean): Observable<true> {
    const url = this.address(this.libraryEndPoints.teamContentByID, user, { content_id: id });
    // Just the id and the flag are sent, so the item's other fields stay out of the request. The
    // flag is the reverse of the argument: share true sends hidden false.
    const answer$ = this.patch(url, { id, hidden: !share });
    // one that another phone has deleted is not shared either
    return answer$.pipe(share ? map(() => true as const) : this.answerDeleted(true as const));
  }

  // Pictures and files

  updateContentImage(image: Blob, content: Content, user: MarloUser): Observable<string> {
    // The three image methods differ in their path alone and emit the new address of the picture.
    return this.uploadImage(this.libraryEndPoints.userContentImage, image, content, user);
  }

  updateTeamContentImage(image: Blob, content: Content, user: MarloUser): Observable<string> {
    return this.uploadImage(this.libraryEndPoints.teamContentImage, image, content, user);
  }

  updatePartnerContentImage(image: Blob, content: Content, user: MarloUser): Observable<string> {
    return this.uploadImage(this.libraryEndPoints.partnerContentImage, image, content, user);
  }

  /**
   * Unlike the image methods, this emits the whole answer, as a file can have a thumbnail beside
   * its own address.
   */
  updateTeamContentFile(file: Blob, content: Content, user: MarloUser): Observable<UploadedFile> {
    return this.upload(this.libraryEndPoints.teamContentFile, 'file', file, content, user);
  }

  updatePartnerContentFile(file: Blob, content: Content, user: MarloUser): Observable<UploadedFile> {
    return this.upload(this.libraryEndPoints.partnerContentFile, 'file', file, content, user);
  }

  /** The still picture of a video link; empty for links to other places. */
  getVideoThumbnailURL(url: string): Observable<string> {
    const videoID = youtubeVideoID(url);
    if (videoID) {
      return of(`${YOUTUBE_STILLS}/${videoID}/0.jpg`);
    }
    if (!isVimeoLink(url)) {
      return of('');
    }
    // The link becomes a query value of another address, so it is encoded; a ? or & inside it
    // would otherwise be read as part of the outer query.
    return this.http.get<{ thumbnail_url: string }>(`${VIMEO_OEMBED}?url=${encodeURIComponent(url)}`).pipe(
      map(video => video.thumbnail_url),
      catchError(this.handleError),
    );
  }

  // Favourites

  listAllFavouriteContent(user: MarloUser): Observable<rules.FavouriteContent[]> {
    // Emits the marks as they arrive. They are records about items, not Content.
    return this.http
      .get<rules.FavouriteContent[]>(this.address(this.libraryEndPoints.favourites, user))
      .pipe(catchError(this.handleError));
  }

  listFavouriteContentSinceDate(user: MarloUser, sinceDate: string): Observable<rules.FavouriteContent[]> {
    return this.http
      .get<rules.FavouriteContent[]>(
        this.address(this.libraryEndPoints.favouritesSinceDate, user, { since_date_timestamp: sinceDate }),
      )
      .pipe(catchError(this.handleError));
  }

  favouriteContent(content: Content, user: MarloUser): Observable<rules.FavouriteContent> {
    return this.create(favouriteOf(content, user) as rules.FavouriteContent, {
      url: this.address(this.libraryEndPoints.favourites, user),
      // A mark has no class of its own, so the answer is passed on with a cast and nothing is
      // converted.
      read: mark => mark as rules.FavouriteContent,
      latest: since => this.listFavouriteContentSinceDate(user, since),
    });
  }

  unFavouriteContent(content: Content, user: MarloUser): Observable<true> {
    // The path takes the number of the mark, not that of the item, so the item must carry its
    // favourite_content_id. The body repeats what favouriteContent sent: the owner and the item's
    // id under its kind.
    const url = this.address(this.libraryEndPoints.favouriteByID, user, { content_id: content.favourite_content_id });
    const headers = { 'Content-Type': 'application/json' };
    return this.http.delete(url, { headers, body: favouriteOf(content, user) }).pipe(this.answerDeleted(true as const));
  }

  // The item

  readonly getContentTags = rules.getContentTags;
  readonly removeImage = rules.removeImage;

  /** The address of an endpoint for this user. */
  protected address(template: string, user: MarloUser, values: PathValues = {}): string {
    // The firm is looked up for every path, even those that do not name it, so getPartnerMLM() has
    // to give a result for each user passed in. The caller's values come last and would win over
    // the two defaults.
    return this.url(template, { user_pk: user.pk, partner_mlm: user.getPartnerMLM().id, ...values });
  }

  private listCombined(url: string): Observable<Content[]> {
    // A missing team_content counts as empty. The other two lists must be present: without them
    // the map step throws, and catchError, placed after it, receives that error as well as a
    // failed request.
    return this.http.get<CombinedContent>(url).pipe(
      map(({ user_content, partner_content, team_content = [] }) => [
        ...user_content.map(typed(ContentType.UserContent)),
        ...partner_content.map(typed(ContentType.PartnerContent)),
        ...team_content.map(typed(ContentType.TeamContent)),
      ]),
      catchError(this.handleError),
    );
  }

  private listPartner(url: string): Observable<Content[]> {
    return this.http.get<Values<Content>[]>(url).pipe(
      map(contents => contents.map(typed(ContentType.PartnerContent))),
      catchError(this.handleError),
    );
  }

  private add(path: string, content: Values<Content>, user: MarloUser, contentType: ContentType): Observable<Content> {
    return this.create<Content>(content, {
      url: this.address(path, user),
      read: typed(contentType),
      // The lookup reads the combined list for each kind, firm items included, so its result can
      // hold items of other kinds than the one just added.
      latest: since => this.listContentsSinceDate(user, since),
    });
  }

  /** What was picked on the phone travels by its own request. */
  private update(path: string, content: Content, user: MarloUser, contentType: ContentType): Observable<Content> {
    // A shallow copy, so the deletions below do not take the picked image or file from the
    // caller's item.
    const body: Values<Content> = { ...content };
    // Tested for a value, not for presence: null or an empty string stays in the body and still
    // reaches the back end.
    if (body.image) {
      delete body.image;
    }
    if (body.file) {
      delete body.file;
    }
    return this.patch<Values<Content>>(this.address(path, user, { content_id: content.id }), body).pipe(
      map(typed(contentType)),
    );
  }

  /**
   * Needs just the id of the item; answerDeleted then puts the item itself in place of the reply.
   */
  private remove(path: string, content: Content, user: MarloUser): Observable<Content> {
    return this.http.delete(this.address(path, user, { content_id: content.id })).pipe(this.answerDeleted(content));
  }

  private uploadImage(path: string, image: Blob, content: Content, user: MarloUser): Observable<string> {
    return this.upload<{ image_url: string }>(path, 'image', image, content, user).pipe(
      map(answer => answer.image_url),
    );
  }

  private upload<T>(path: string, part: string, file: Blob, content: Content, user: MarloUser): Observable<T> {
    const form = new FormData();
    // The part is named 'image' or 'file' by the caller. No Content-Type is set, because the
    // browser has to add the multipart boundary itself.
    form.append(part, file);
    return this.http
      .put<T>(this.address(path, user, { content_id: content.id }), form)
      .pipe(catchError(this.handleError));
  }
}

/** An item is of the kind of the endpoint that it comes from, whatever it says itself. */
function typed(contentType: ContentType): (values: Values<Content>) => Content {
  // The kind is written after the spread, so it replaces a content_type in the values. The other
  // way round, the answer's own would win.
  return values => new Content({ ...values, content_type: contentType });
}

/**
 * Names the item by its kind: for user 7 and item 5 the body holds owner 7 and the number 5 under
 * the key of that kind. An item without a kind counts as an own one.
 */
function favouriteOf(content: Content, user: MarloUser): object {
  return { owner: user.pk, [content.content_type ?? ContentType.UserContent]: content.id };
}

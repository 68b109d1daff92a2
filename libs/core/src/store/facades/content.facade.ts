/*
 * Serves screens that browse, edit and share content. Records handed in are copied, wrapped in an
 * action and given to Writes with the success action to expect and the field that becomes the
 * Outcome. A user's own, team and partner contents have separate request actions, yet some of them
 * share a success action, which matters to anyone listening on the streams. Loads, and clearing
 * what was last added or selected, are bare dispatches.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentID } from '../../classes/content/content-link';
import { Values } from '../../classes/record';
import { SocialContent } from '../../classes/content/social-content';
import { ContentType, SocialContentPlatform } from '../../constants/content-types';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as contactActions from '../actions/contact-contents.actions';
import { AddContentShare } from '../actions/content-metrics.actions';
import * as actions from '../actions/contents.actions';
import { ShareSocialContent, ShareSocialContentSuccess } from '../actions/social-contents.actions';
import { asRecord } from '../error-notice';
import { ContentQuery } from '../queries/content.query';
import { getContactContentsSelecting, getSelectedContactContent } from '../selectors/contact-contents.selectors';
import * as selectors from '../selectors/contents.selectors';
import { Writes } from '../changes/writes';

/** The one door through which screens read, change and share the content library. It dispatches copies. */
@Injectable({ providedIn: 'root' })
export class ContentFacade {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly contentQuery = inject(ContentQuery);

  readonly userContent$ = this.store.select(selectors.getUserContents);
  readonly addedPartnerContents$ = this.store.select(selectors.getAddedPartnerContents);
  /**
   * A stream like its neighbours, despite the verb in its name, so it is subscribed to and not
   * called.
   */
  readonly getLastContentAdded$ = this.store.select(selectors.getLastContentAdded);
  readonly loading$ = this.store.select(selectors.getContentsLoading);
  readonly loaded$ = this.store.select(selectors.getContentsLoaded);
  readonly getSelectedContactContent$ = this.store.select(getSelectedContactContent);
  readonly contactContentsSelecting$ = this.store.select(getContactContentsSelecting);
  readonly categories$ = this.contentQuery.getContentCategories();
  readonly content$ = this.contentQuery.getSortedNonHiddenContent();
  readonly mostUsedContent$ = this.contentQuery.getMostUsedContent();

  /**
   * Covers addContent and createContentAndUploadImage alike, as both expect AddContentSuccess.
   * Team additions have a stream of their own below, while for partner additions the class offers
   * no success stream, only the promise.
   */
  readonly addContentSuccess$ = this.actions$.pipe(resultOf(actions.AddContentSuccess, 'content'));
  readonly addContentError$ = this.actions$.pipe(resultOf(actions.AddContentError, 'error'));
  readonly addTeamContentSuccess$ = this.actions$.pipe(resultOf(actions.AddTeamContentSuccess, 'content'));
  readonly addTeamContentError$ = this.actions$.pipe(resultOf(actions.AddTeamContentError, 'error'));
  readonly updateContentSuccess$ = this.actions$.pipe(resultOf(actions.UpdateContentSuccess, 'content'));
  readonly updateContentError$ = this.actions$.pipe(resultOf(actions.UpdateContentError, 'error'));
  readonly updateTeamContentSuccess$ = this.actions$.pipe(resultOf(actions.UpdateTeamContentSuccess, 'content'));
  readonly updateTeamContentError$ = this.actions$.pipe(resultOf(actions.UpdateTeamContentError, 'error'));
  /**
   * Deletions of own, team and partner contents all expect DeleteContentSuccess, so a listener has
   * to look at the content itself to tell them apart.
   */
  readonly deleteContentSuccess$ = this.actions$.pipe(resultOf(actions.DeleteContentSuccess, 'content'));
  readonly deleteContentError$ = this.actions$.pipe(resultOf(actions.DeleteContentError, 'error'));
  readonly favouriteContentSuccess$ = this.actions$.pipe(resultOf(actions.SetFavouriteContentSuccess, 'content'));
  readonly favouriteContentError$ = this.actions$.pipe(resultOf(actions.SetFavouriteContentError, 'error'));
  readonly unfavouriteContentSuccess$ = this.actions$.pipe(resultOf(actions.UnfavouriteContentSuccess, 'content'));
  readonly unfavouriteContentError$ = this.actions$.pipe(resultOf(actions.UnfavouriteContentError, 'error'));
  /**
   * Listens to AddContentShare, which no method of this class dispatches; shares sent with
   * sendContactContent are answered by a different action.
   */
  readonly addContentShare$ = this.actions$.pipe(resultOf(AddContentShare, 'contactContent'));
  readonly shareSocialContentSuccess$ = this.actions$.pipe(resultOf(ShareSocialContentSuccess, 'socialContent'));

  /**
   * The candidates are an argument and not a stream, so a changed list needs a new call.
   */
  mostRecentlyShared$(content: readonly Content[], count: number): Observable<Content[]> {
    return this.contentQuery.getMostRecentlySharedContent(content, count);
  }

  /**
   * A missing id is accepted and left to the query. The stream may emit undefined, so callers have
   * to handle a content that is not there.
   */
  getContentByContentID$(id: ContentID | null | undefined, contentType?: ContentType): Observable<Content | undefined> {
    return this.contentQuery.getContentByContentID(id, contentType);
  }

  loadLatestContentsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestContentsOrAll());
  }

  loadLatestPartnerContentsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestPartnerContentsOrAll());
  }

  addContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(new actions.AddContent(new Content(content)), actions.AddContentSuccess, 'content');
  }

  /**
   * One request covers both the record and its image, so the caller does not have to put an upload
   * and a save in the right order.
   */
  createContentAndUploadImage(content: Content, file: Blob): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.CreateContentAndUploadImage(new Content(content), file),
      actions.AddContentSuccess,
      'content',
    );
  }

  updateContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(new actions.UpdateContent(new Content(content)), actions.UpdateContentSuccess, 'content');
  }

  /**
   * Expects UpdateContentSuccess just as updateContent does, so both are reported on
   * updateContentSuccess$.
   */
  updateContentAndUploadImage(content: Content, file: Blob): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.UpdateContentAndUploadImage(new Content(content), file),
      actions.UpdateContentSuccess,
      'content',
    );
  }

  deleteContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(new actions.DeleteContent(new Content(content)), actions.DeleteContentSuccess, 'content');
  }

  /**
   * Accepts plain values, not just a Content; the constructor makes a Content of them before they
   * are dispatched.
   */
  addTeamContent(content: Values<Content>): Promise<Outcome<Content>> {
    return this.writes.send(new actions.AddTeamContent(new Content(content)), actions.AddTeamContentSuccess, 'content');
  }

  updateTeamContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.UpdateTeamContent(new Content(content)),
      actions.UpdateTeamContentSuccess,
      'content',
    );
  }

  /**
   * The request differs from that of deleteContent but the expected answer does not. An effect
   * that handled it with a success action of its own would not give Writes the action it was told
   * to expect.
   */
  deleteTeamContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.DeleteTeamContent(new Content(content)),
      actions.DeleteContentSuccess,
      'content',
    );
  }

  /**
   * Takes an id and a flag, so there is no record to copy. The outcome is the share field of the
   * success action, a boolean, and not the content.
   */
  shareTeamContent(contentID: ContentID, share: boolean): Promise<Outcome<boolean>> {
    return this.writes.send(new actions.ShareTeamContent(contentID, share), actions.ShareTeamContentSuccess, 'share');
  }

  addPartnerContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.AddPartnerContent(new Content(content)),
      actions.AddPartnerContentSuccess,
      'content',
    );
  }

  /**
   * Expects the same success action as addPartnerContent, so the outcome has the same form with or
   * without a file.
   */
  createPartnerContentAndUploadImage(content: Content, file: Blob): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.CreatePartnerContentAndUploadMedia(new Content(content), file),
      actions.AddPartnerContentSuccess,
      'content',
    );
  }

  updatePartnerContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.UpdatePartnerContent(new Content(content)),
      actions.UpdatePartnerContentSuccess,
      'content',
    );
  }

  /**
   * Like deleteTeamContent, this expects the general DeleteContentSuccess and not one for partner
   * contents.
   */
  deletePartnerContent(content: Content): Promise<Outcome<Content>> {
    return this.writes.send(
      new actions.DeletePartnerContent(new Content(content)),
      actions.DeleteContentSuccess,
      'content',
    );
  }

  favouriteContent(content: Content, favourite: boolean): Promise<Outcome<Content>> {
    // One request action serves both directions but has two possible success actions, so the
    // expected one must follow the flag: true expects SetFavouriteContentSuccess, false
    // UnfavouriteContentSuccess. A fixed choice would miss the answer in the other case. The type
    // arguments state what both classes have in common, an action with a content.
    return this.writes.send<Action & { content: Content }, 'content'>(
      new actions.SetFavouriteContent(new Content(content), favourite),
      favourite ? actions.SetFavouriteContentSuccess : actions.UnfavouriteContentSuccess,
      'content',
    );
  }

  /**
   * No other method here dispatches this, so a screen that is done with getLastContentAdded$ has
   * to call it.
   */
  clearLastAddedContent(): void {
    this.store.dispatch(new actions.ClearLastAddedContent());
  }

  /**
   * Selecting promises an Outcome, whereas the two methods below that undo a selection only
   * dispatch.
   */
  selectContactContent(contactContent: ContactContent): Promise<Outcome<ContactContent>> {
    return this.writes.send(
      new contactActions.SelectContactContent(new ContactContent(contactContent)),
      contactActions.SelectContactContentSuccess,
      'contactContent',
    );
  }

  /**
   * Deselecting and clearing are distinct actions which reducers and effects can treat
   * differently, so one should not be swapped for the other.
   */
  deselectContactContent(): void {
    this.store.dispatch(new contactActions.DeselectContactContent());
  }

  clearSelectedContactContent(): void {
    this.store.dispatch(new contactActions.ClearSelectedContactContent());
  }

  /** The message itself goes out by another app. */
  sendContactContent(contactContent: ContactContent): Promise<Outcome<ContactContent>> {
    // The mark set by asRecord belongs to this very action object, as it is kept by identity in a
    // WeakSet; a copy of the action would not carry it. If the request is refused, refusalNotice
    // finds the mark and picks message_not_recorded over the other texts.
    return this.writes.send(
      asRecord(new contactActions.SendContactContent(new ContactContent(contactContent))),
      contactActions.SendContactContentSuccess,
      'contactContent',
    );
  }

  /**
   * Not marked with asRecord, so a refusal gets the ordinary texts: here the user's change itself
   * has failed.
   */
  updateContactContent(contactContent: ContactContent): Promise<Outcome<ContactContent>> {
    return this.writes.send(
      new contactActions.UpdateContactContent(new ContactContent(contactContent)),
      contactActions.UpdateContactContentSuccess,
      'contactContent',
    );
  }

  /**
   * Takes a Content but promises a SocialContent, so the outcome cannot stand in for the record
   * passed in.
   */
  shareSocialContent(content: Content, platform: SocialContentPlatform): Promise<Outcome<SocialContent>> {
    return this.writes.send(
      new ShareSocialContent(new Content(content), platform),
      ShareSocialContentSuccess,
      'socialContent',
    );
  }
}

/*
 * Turns the actions on content items into calls of ContentService, and their outcomes into success
 * or error actions. There are three kinds, the user's own, the team's and the firm's, told apart
 * by content_type because their numbers overlap. Loads are built by loadEffects and writes by
 * writeEffect; each write names its call and the two actions that may follow. The marks of the
 * favourites are loaded beside the items and give way to changes the user makes meanwhile. Media
 * are sent after the item is saved, since the upload works on the saved item.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  Observable,
  catchError,
  filter,
  map,
  of,
  retry,
  startWith,
  switchMap,
  take,
  takeUntil,
  throwError,
  timer,
} from 'rxjs';
import { Content } from '../../classes/content/content';
import { ContentID } from '../../classes/content/content-link';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContentCategory, ContentType } from '../../constants/content-types';
import { UploadedFile } from '../../services/content/content-library.service';
import { FavouriteContent } from '../../services/content/content-rules';
import { ContentService } from '../../services/content/content.service';
import { PartlyRefused, arrivedOf } from '../../services/rest/bulk-write';
import { ofAction } from '../actions/action';
import * as actions from '../actions/contents.actions';
import { errorNotice } from '../error-notice';
import { LONGEST_RETRY_MS } from '../../services/rest/ask-again';
import { answersTo, listsOnly, loadEffects, sessionEnd$, signedInUser$ } from '../loads/load-effects';
import { contentLoads } from '../reducers/contents.reducer';
import {
  getContentsLastLoaded,
  getContentsLoaded,
  getContentsState,
  selectEntitiesContent,
} from '../selectors/contents.selectors';
import { isTold } from '../changes/own-notices';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class ContentsEffect {
  /**
   * Fields are set from top to bottom, and the selectors and effects below use these three while
   * they are being built, so they have to stay first.
   */
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly contentService = inject(ContentService);
  /**
   * A signal, so that setFavouriteContent$ can look up an item at the moment its call runs and not
   * at the moment of the tap.
   */
  private readonly contents = this.store.selectSignal(selectEntitiesContent);
  private readonly isLoaded = this.store.selectSignal(getContentsLoaded);
  private readonly lastLoaded = this.store.selectSignal(getContentsLastLoaded);

  /**
   * Every way in which a change of a mark can end. The refusals belong here too: the change gave
   * up a running load of the marks, and without them that load would not start again after a
   * refused change.
   */
  private readonly favouriteOutcome$ = this.actions$.pipe(
    ofAction(
      actions.SetFavouriteContentSuccess,
      actions.SetFavouriteContentError,
      actions.UnfavouriteContentSuccess,
      actions.UnfavouriteContentError,
    ),
  );

  /**
   * The first load asks for everything, a later one only for what changed since the time passed in
   * as since.
   */
  private readonly loads = loadEffects(contentLoads, {
    all: user => this.contentService.listContents(user),
    latest: (user, since) => this.contentService.listContentsSinceDate(user, since),
    getLoaded: getContentsLoaded,
    getLastLoaded: getContentsLastLoaded,
  });
  /**
   * NgRx looks for effects among the fields of the instance itself. Inside loads they would not be
   * found, so each one gets a field here.
   */
  readonly loadAllContents$ = this.loads.all$;
  readonly loadLatestContents$ = this.loads.latest$;
  readonly loadLatestContentsOrAll$ = this.loads.latestOrAll$;

  /**
   * All marks each time: a list of changes would not name those that are gone. The user's own change puts the load off
   * until its outcome is there.
   */
  readonly loadFavouriteContents$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.LoadAllContents, actions.LoadLatestContents),
      switchMap(() =>
        this.favouriteOutcome$.pipe(
          startWith(null),
          switchMap(() => this.listFavourites()),
          take(1),
          map(favourites => new actions.LoadFavouriteContentsSuccess(favourites)),
          takeUntil(sessionEnd$(this.actions$)),
        ),
      ),
    ),
  );

  /**
   * Fetches the firm's items alone but reports them with the actions of the general load of
   * changes. A newer request drops the older one. The error is caught inside the switchMap, so a
   * failed load leaves the effect running for the next action, and the end of the session cuts off
   * an answer that would come too late.
   */
  readonly loadLatestPartnerContentsOrAll$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.LoadLatestPartnerContentsOrAll),
      map(answersTo),
      switchMap(answer =>
        signedInUser$(this.store).pipe(
          switchMap(user => this.listPartnerContents(user)),
          switchMap(contents => answer([new actions.LoadLatestContentsSuccess(contents)])),
          catchError(error => of(new actions.LoadLatestContentsError(error))),
          takeUntil(sessionEnd$(this.actions$)),
        ),
      ),
    ),
  );

  // The user's own items

  readonly addContent$ = writeEffect(actions.AddContent, {
    call: ({ content }, user) => this.contentService.createContent(content, user),
    success: content => new actions.AddContentSuccess(content),
    error: error => new actions.AddContentError(error),
  });

  /** An item with an id is one whose picture did not arrive the last time. */
  readonly createContentAndUploadImage$ = writeEffect(actions.CreateContentAndUploadImage, {
    // Without the look at the id, a second try would make a second item. Say the first try saved
    // item 2 and lost the picture: the next one updates item 2 and sends the picture again.
    call: ({ content, file }, user) =>
      this.withPicture(
        content.id ? this.update(content, user) : this.contentService.createContent(content, user),
        file,
        user,
      ),
    // The same success as for an item without a picture, sent only once the picture's address is
    // in the item.
    success: content => new actions.AddContentSuccess(content),
    error: error => new actions.AddContentError(error),
  });

  /**
   * The change shows in the store before the answer and is taken back on a refusal, so the error
   * action names the item as well as the error.
   */
  readonly updateContent$ = writeEffect(actions.UpdateContent, {
    call: ({ content }, user) => this.contentService.updateContent(content, user),
    success: content => new actions.UpdateContentSuccess(content),
    error: (error, { content }) => new actions.UpdateContentError(error, content),
    slice: getContentsState,
  });

  /** Also for the user's team items. */
  readonly UpdateContentAndUploadImage$ = writeEffect(actions.UpdateContentAndUploadImage, {
    // The picture waits for the update: when the item is refused, nothing is uploaded.
    call: ({ content, image }, user) => this.withPicture(this.update(content, user), image, user),
    success: content => new actions.UpdateContentSuccess(content),
    // Also reached when the item was saved and only its picture refused. The error is then a
    // PartlyRefused that holds the saved item, and the new values stay in the store.
    error: (error, { content }) => new actions.UpdateContentError(error, content),
    slice: getContentsState,
  });

  /**
   * The deletions of all three kinds end in the same two actions, so a screen can wait for one
   * pair. The success carries the item and not just its number, which may exist in another kind
   * too.
   */
  readonly deleteContent$ = writeEffect(actions.DeleteContent, {
    call: ({ content }, user) => this.contentService.deleteContent(content, user),
    success: content => new actions.DeleteContentSuccess(content),
    error: error => new actions.DeleteContentError(error),
  });

  // What the user shares with their team

  readonly addTeamContent$ = writeEffect(actions.AddTeamContent, {
    // Makes a new item in the team's library, with an id of its own; the item it was made from
    // stays as it is.
    call: ({ content }, user) => this.contentService.createTeamContent(content, user),
    success: content => new actions.AddTeamContentSuccess(content),
    error: error => new actions.AddTeamContentError(error),
  });

  /**
   * The upload works with saved and not with content: the id comes from the answer, and so does
   * the category that upload goes by.
   */
  readonly createTeamContentAndUploadMedia$ = writeEffect(actions.CreateTeamContentAndUploadMedia, {
    call: ({ content, file }, user) =>
      this.contentService.createTeamContent(content, user).pipe(switchMap(saved => this.upload(file, saved, user))),
    success: content => new actions.AddTeamContentSuccess(content),
    error: error => new actions.AddTeamContentError(error),
  });

  readonly updateTeamContent$ = writeEffect(actions.UpdateTeamContent, {
    call: ({ content }, user) => this.contentService.updateTeamContent(content, user),
    success: content => new actions.UpdateTeamContentSuccess(content),
    error: (error, { content }) => new actions.UpdateTeamContentError(error, content),
    slice: getContentsState,
  });

  readonly deleteTeamContent$ = writeEffect(actions.DeleteTeamContent, {
    call: ({ content }, user) => this.contentService.deleteTeamContent(content, user),
    success: content => new actions.DeleteContentSuccess(content),
    error: error => new actions.DeleteContentError(error),
  });

  /**
   * The action holds a number and no item, so recordId has to say which record is written. The
   * answer is not used: the success repeats the number and the choice from the action.
   */
  readonly ToggleShareTeamContent = writeEffect(actions.ShareTeamContent, {
    call: ({ contentID, share }, user) => this.contentService.toggleShareTeamContent(contentID, user, share),
    success: (_, { contentID, share }) => new actions.ShareTeamContentSuccess(contentID, share),
    error: (error, { contentID }) => new actions.ShareTeamContentError(error, contentID),
    recordId: ({ contentID }) => String(contentID),
  });

  // The firm's items

  readonly addPartnerContent$ = writeEffect(actions.AddPartnerContent, {
    call: ({ content }, user) => this.contentService.createPartnerContent(content, user),
    success: content => new actions.AddPartnerContentSuccess(content),
    error: error => new actions.AddPartnerContentError(error),
  });

  /**
   * As with the team's media, the success comes only after the upload, with the address of the
   * picture or file already in the item.
   */
  readonly CreatePartnerContentAndUploadMedia$ = writeEffect(actions.CreatePartnerContentAndUploadMedia, {
    call: ({ content, file }, user) =>
      this.contentService.createPartnerContent(content, user).pipe(switchMap(saved => this.upload(file, saved, user))),
    success: content => new actions.AddPartnerContentSuccess(content),
    error: error => new actions.AddPartnerContentError(error),
  });

  readonly updatePartnerContent$ = writeEffect(actions.UpdatePartnerContent, {
    call: ({ content }, user) => this.contentService.updatePartnerContent(content, user),
    success: content => new actions.UpdatePartnerContentSuccess(content),
    error: (error, { content }) => new actions.UpdatePartnerContentError(error, content),
    slice: getContentsState,
  });

  readonly deletePartnerContent$ = writeEffect(actions.DeletePartnerContent, {
    call: ({ content }, user) => this.contentService.deletePartnerContent(content, user),
    success: content => new actions.DeleteContentSuccess(content),
    error: error => new actions.DeleteContentError(error),
  });

  /**
   * One action serves both directions, and favourite tells which. It is also the action that makes
   * listFavourites give up.
   */
  readonly setFavouriteContent$ = writeEffect(actions.SetFavouriteContent, {
    call: ({ content, favourite }, user) => {
      // The item in the action may be older than the store. After two quick taps the second still
      // has no mark, while the stored item has one by now; it is then handed on as a success
      // without a request. An item that is not in the store counts as unmarked.
      const stored = this.contents()[content.key];
      if (favourite && stored?.isFavourite()) {
        // the heart was still empty when it was tapped again
        return of(stored);
      }
      // The answer to a new mark is the mark itself, not the item, so its id is put into a copy of
      // the item. Left out, as on removal, the id is cleared.
      return favourite
        ? this.contentService.favouriteContent(content, user).pipe(map(mark => withMark(content, mark.id)))
        : this.contentService.unFavouriteContent(content, user).pipe(map(() => withMark(content)));
    },
    // The outcomes are told apart again here; favouriteOutcome$ waits for all four.
    success: (content, { favourite }) =>
      favourite ? new actions.SetFavouriteContentSuccess(content) : new actions.UnfavouriteContentSuccess(content),
    error: (error, { favourite }) =>
      favourite ? new actions.SetFavouriteContentError(error) : new actions.UnfavouriteContentError(error),
  });

  /** Where the screens themselves say nothing, or have closed since. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(
        actions.AddContentError,
        actions.UpdateContentError,
        actions.AddTeamContentError,
        actions.UpdateTeamContentError,
        actions.ShareTeamContentError,
        actions.AddPartnerContentError,
        actions.UpdatePartnerContentError,
        actions.SetFavouriteContentError,
        actions.UnfavouriteContentError,
      ),
      filter(action => !isTold(action)),
      map(action => errorNotice(noticeKeyOf(action))),
    ),
  );

  /** Given up when the user changes a mark: an answer from before would undo it. */
  private listFavourites(): Observable<FavouriteContent[]> {
    // A failed load is tried again without end, and each try looks up the user anew. The takeUntil
    // stands last so that it also ends the wait between two tries, not just an open request.
    return signedInUser$(this.store).pipe(
      switchMap(user => this.contentService.listAllFavouriteContent(user)),
      listsOnly(),
      retry({ delay: () => timer(LONGEST_RETRY_MS) }),
      takeUntil(this.actions$.pipe(ofAction(actions.SetFavouriteContent))),
    );
  }

  private listPartnerContents(user: MarloUser): Observable<Content[]> {
    // Asks only for changes once the contents are loaded. Should no time be held all the same, the
    // '0' asks for changes from the very beginning.
    return this.isLoaded()
      ? this.contentService.listPartnerContentsSinceDate(user, this.lastLoaded() ?? '0')
      : this.contentService.listPartnerContents(user);
  }

  /** Sends the media of a new firm or team item after it: a picture only in the picture category of its own kind. */
  private upload(media: Blob, content: Content, user: MarloUser): Observable<Content> {
    const service = this.contentService;
    const isFirmItem = content.content_type === ContentType.PartnerContent;
    // Each kind accepts only its own picture category. A firm item with partner_image goes to the
    // picture address; one with team_image, or with no category, is sent as a file.
    if (content.category === (isFirmItem ? ContentCategory.PartnerImage : ContentCategory.TeamImage)) {
      return this.uploadPicture(media, content, user);
    }
    return (
      isFirmItem
        ? service.updatePartnerContentFile(media, content, user)
        : service.updateTeamContentFile(media, content, user)
    ).pipe(map(withFile(content)));
  }

  private update(content: Content, user: MarloUser): Observable<Content> {
    // The type has to decide, as the user's item 1 and the team's item 1 can both exist. Firm
    // items have their own effect and must not be passed in: they would be sent as the user's own.
    return content.content_type === ContentType.TeamContent
      ? this.contentService.updateTeamContent(content, user)
      : this.contentService.updateContent(content, user);
  }

  /** An item whose picture is refused is saved all the same. */
  private withPicture(saved$: Observable<Content>, picture: Blob, user: MarloUser): Observable<Content> {
    // The catchError sits inside the switchMap, so it wraps only errors of the upload. A refused
    // save passes through as it is, and noticeKeyOf can tell the two apart.
    return saved$.pipe(
      switchMap(saved =>
        this.uploadPicture(picture, saved, user).pipe(
          catchError(error => throwError(() => new PartlyRefused(error, [saved]))),
        ),
      ),
    );
  }

  /**
   * Any item that is neither the firm's nor the team's counts as the user's own.
   */
  private uploadPicture(picture: Blob, content: Content, user: MarloUser): Observable<Content> {
    const service = this.contentService;
    const address$ =
      content.content_type === ContentType.PartnerContent
        ? service.updatePartnerContentImage(picture, content, user)
        : content.content_type === ContentType.TeamContent
          ? service.updateTeamContentImage(picture, content, user)
          : service.updateContentImage(picture, content, user);
    // The answer is only the address. It goes into a new Content, as the saved item is not to be
    // changed in place, and the other fields are carried over.
    return address$.pipe(map(image_url => new Content({ ...content, image_url })));
  }
}

/** Something may have been saved all the same. */
function noticeKeyOf(refusal: { error: unknown }): string | undefined {
  // Comes first, so a refused team item gets this text whatever its error holds.
  if (refusal instanceof actions.AddTeamContentError) {
    return 'content.not_in_team_library';
  }
  // A refused picture arrives as a PartlyRefused with one saved item, so the length is 1 and the
  // text says that the item was kept. With nothing saved the key is undefined, and errorNotice is
  // left without a special text.
  return arrivedOf(refusal.error).length ? 'content.saved_without_picture' : undefined;
}

/**
 * Returns a function that fits into map. The preview has another name in the answer than in the
 * item: file_thumbnail_url becomes thumbnail_url.
 */
function withFile(content: Content): (file: UploadedFile) => Content {
  return ({ file_url, file_thumbnail_url }) => new Content({ ...content, file_url, thumbnail_url: file_thumbnail_url });
}

/**
 * The id comes after the spread, so it replaces the old one even when it is undefined. That is how
 * withMark(content) takes a mark away.
 */
function withMark(content: Content, favourite_content_id?: ContentID): Content {
  return new Content({ ...content, favourite_content_id });
}

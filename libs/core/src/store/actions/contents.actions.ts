/*
 * Defines the messages through which NgRx loads contents and edits the user's own, the team's and
 * the firm's items. The three kinds have separate requests for adding and changing, with their own
 * successes and errors, but deletions all end in the same success. Favourites run beside this:
 * their marks are loaded separately and set or removed by one request with two pairs of outcomes.
 * Files travel as a Blob next to the item, and such requests share their outcome with the plain
 * ones.
 */
import { Action } from '@ngrx/store';
import { Content } from '../../classes/content/content';
import { ContentID } from '../../classes/content/content-link';
import { FavouriteContent } from '../../services/content/content-rules';

/**
 * Reducers and effects match on these values, so each has to stay unique. Own, team and firm items
 * share one prefix and differ by the words `TEAM` and `PARTNER` alone.
 */
export const LOAD_ALL_CONTENTS = '[CONTENT] LOAD_ALL_CONTENTS';
export const LOAD_ALL_CONTENTS_SUCCESS = '[CONTENT] LOAD_ALL_CONTENTS_SUCCESS';
export const LOAD_ALL_CONTENTS_ERROR = '[CONTENT] LOAD_ALL_CONTENTS_ERROR';
export const LOAD_LATEST_CONTENTS = '[CONTENT] LOAD_LATEST_CONTENTS';
export const LOAD_LATEST_CONTENTS_SUCCESS = '[CONTENT] LOAD_LATEST_CONTENTS_SUCCESS';
export const LOAD_LATEST_CONTENTS_ERROR = '[CONTENT] LOAD_LATEST_CONTENTS_ERROR';
export const LOAD_LATEST_CONTENTS_OR_ALL = '[CONTENT] LOAD_LATEST_CONTENTS_OR_ALL';
export const LOAD_LATEST_PARTNER_CONTENTS_OR_ALL = '[CONTENT] LOAD_LATEST_PARTNER_CONTENTS_OR_ALL';
/**
 * A success without a request or an error constant, as the favourites are fetched along with a
 * load and not on demand.
 */
export const LOAD_FAVOURITE_CONTENTS_SUCCESS = '[CONTENT] LOAD_FAVOURITE_CONTENTS_SUCCESS';
export const ADD_CONTENT = '[CONTENT] ADD_CONTENT';
export const CREATE_CONTENT_AND_UPLOAD_IMAGE = '[CONTENT] CREATE_CONTENT_AND_UPLOAD_IMAGE';
export const ADD_CONTENT_SUCCESS = '[CONTENT] ADD_CONTENT_SUCCESS';
export const ADD_CONTENT_ERROR = '[CONTENT] ADD_CONTENT_ERROR';
export const UPDATE_CONTENT = '[CONTENT] UPDATE_CONTENT';
export const UPDATE_CONTENT_AND_UPLOAD_IMAGE = '[CONTENT] UPDATE_CONTENT_AND_UPLOAD_IMAGE';
export const UPDATE_CONTENT_SUCCESS = '[CONTENT] UPDATE_CONTENT_SUCCESS';
export const UPDATE_CONTENT_ERROR = '[CONTENT] UPDATE_CONTENT_ERROR';
export const DELETE_CONTENT = '[CONTENT] DELETE_CONTENT';
export const DELETE_CONTENT_SUCCESS = '[CONTENT] DELETE_CONTENT_SUCCESS';
export const DELETE_CONTENT_ERROR = '[CONTENT] DELETE_CONTENT_ERROR';
export const ADD_TEAM_CONTENT = '[CONTENT] ADD_TEAM_CONTENT';
export const CREATE_TEAM_CONTENT_AND_UPLOAD_MEDIA = '[CONTENT] CREATE_TEAM_CONTENT_AND_UPLOAD_MEDIA';
export const ADD_TEAM_CONTENT_SUCCESS = '[CONTENT] ADD_TEAM_CONTENT_SUCCESS';
export const ADD_TEAM_CONTENT_ERROR = '[CONTENT] ADD_TEAM_CONTENT_ERROR';
export const UPDATE_TEAM_CONTENT = '[CONTENT] UPDATE_TEAM_CONTENT';
export const UPDATE_TEAM_CONTENT_SUCCESS = '[CONTENT] UPDATE_TEAM_CONTENT_SUCCESS';
export const UPDATE_TEAM_CONTENT_ERROR = '[CONTENT] UPDATE_TEAM_CONTENT_ERROR';
export const DELETE_TEAM_CONTENT = '[CONTENT] DELETE_TEAM_CONTENT';
export const SHARE_TEAM_CONTENT = '[CONTENT] SHARE_TEAM_CONTENT';
export const SHARE_TEAM_CONTENT_SUCCESS = '[CONTENT] SHARE_TEAM_CONTENT_SUCCESS';
export const SHARE_TEAM_CONTENT_ERROR = '[CONTENT] SHARE_TEAM_CONTENT_ERROR';
export const ADD_PARTNER_CONTENT = '[CONTENT] ADD_PARTNER_CONTENT';
export const CREATE_PARTNER_CONTENT_AND_UPLOAD_MEDIA = '[CONTENT] CREATE_PARTNER_CONTENT_AND_UPLOAD_MEDIA';
export const ADD_PARTNER_CONTENT_SUCCESS = '[CONTENT] ADD_PARTNER_CONTENT_SUCCESS';
export const ADD_PARTNER_CONTENT_ERROR = '[CONTENT] ADD_PARTNER_CONTENT_ERROR';
export const UPDATE_PARTNER_CONTENT = '[CONTENT] UPDATE_PARTNER_CONTENT';
export const UPDATE_PARTNER_CONTENT_SUCCESS = '[CONTENT] UPDATE_PARTNER_CONTENT_SUCCESS';
export const UPDATE_PARTNER_CONTENT_ERROR = '[CONTENT] UPDATE_PARTNER_CONTENT_ERROR';
export const DELETE_PARTNER_CONTENT = '[CONTENT] DELETE_PARTNER_CONTENT';
export const SET_FAVOURITE_CONTENT = '[CONTENT] SET_FAVOURITE_CONTENT';
export const SET_FAVOURITE_CONTENT_SUCCESS = '[CONTENT] SET_FAVOURITE_CONTENT_SUCCESS';
export const SET_FAVOURITE_CONTENT_ERROR = '[CONTENT] SET_FAVOURITE_CONTENT_ERROR';
/**
 * No request constant belongs to this pair: it answers `SET_FAVOURITE_CONTENT` when the mark is to
 * be removed.
 */
export const UNFAVOURITE_CONTENT_SUCCESS = '[CONTENT] UNFAVOURITE_CONTENT_SUCCESS';
export const UNFAVOURITE_CONTENT_ERROR = '[CONTENT] UNFAVOURITE_CONTENT_ERROR';
export const CLEAR_LAST_ADDED_CONTENT = '[CONTENT] CLEAR_LAST_ADDED_CONTENT';

export class LoadAllContents implements Action {
  readonly type = LOAD_ALL_CONTENTS;
}

/**
 * Brings the full list. The contents are incomplete as to favourites until
 * `LoadFavouriteContentsSuccess` has followed, so code that relies on the marks has to wait for
 * that action too.
 */
export class LoadAllContentsSuccess implements Action {
  readonly type = LOAD_ALL_CONTENTS_SUCCESS;
  constructor(
    readonly contents: Content[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllContentsError implements Action {
  readonly type = LOAD_ALL_CONTENTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContents implements Action {
  readonly type = LOAD_LATEST_CONTENTS;
}

/** Without `requestedAt` it carries items that another call brought, such as a load of the firm's items alone. */
export class LoadLatestContentsSuccess implements Action {
  readonly type = LOAD_LATEST_CONTENTS_SUCCESS;
  constructor(
    readonly contents: Content[],
    readonly requestedAt?: string,
  ) {}
}

/**
 * Has no sign of which request failed: a load of all kinds and one of the firm's items look the
 * same here.
 */
export class LoadLatestContentsError implements Action {
  readonly type = LOAD_LATEST_CONTENTS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Holds no hint whether everything or just the latest is needed; the handler has to decide that
 * from state.
 */
export class LoadLatestContentsOrAll implements Action {
  readonly type = LOAD_LATEST_CONTENTS_OR_ALL;
}

/** Asks for the firm's items alone. */
export class LoadLatestPartnerContentsOrAll implements Action {
  readonly type = LOAD_LATEST_PARTNER_CONTENTS_OR_ALL;
}

/** Follows every load: the items themselves don't say whether they are favourites. */
export class LoadFavouriteContentsSuccess implements Action {
  readonly type = LOAD_FAVOURITE_CONTENTS_SUCCESS;
  constructor(readonly favourites: FavouriteContent[]) {}
}

export class AddContent implements Action {
  readonly type = ADD_CONTENT;
  constructor(readonly content: Content) {}
}

/**
 * The file is kept out of `content`, since it has to be uploaded and is no part of the record. No
 * outcome class exists for this variant.
 */
export class CreateContentAndUploadImage implements Action {
  readonly type = CREATE_CONTENT_AND_UPLOAD_IMAGE;
  constructor(
    readonly content: Content,
    readonly file: Blob,
  ) {}
}

/**
 * Holds the item to be stored in state; a reducer should take this one and not the item of the
 * request, which was built before the back end answered.
 */
export class AddContentSuccess implements Action {
  readonly type = ADD_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

/**
 * Carries no item, since a refused new one has no stored version that a reducer could return to.
 */
export class AddContentError implements Action {
  readonly type = ADD_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateContent implements Action {
  readonly type = UPDATE_CONTENT;
  constructor(readonly content: Content) {}
}

/**
 * The Blob is called `image` here and `file` in the requests that create items, so shared code
 * can't read it under one name.
 */
export class UpdateContentAndUploadImage implements Action {
  readonly type = UPDATE_CONTENT_AND_UPLOAD_IMAGE;
  constructor(
    readonly content: Content,
    readonly image: Blob,
  ) {}
}

export class UpdateContentSuccess implements Action {
  readonly type = UPDATE_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

/** Names the item, so that the slice can show again what the back end holds. */
export class UpdateContentError implements Action {
  readonly type = UPDATE_CONTENT_ERROR;
  constructor(
    readonly error: unknown,
    readonly content: Content,
  ) {}
}

/**
 * For the user's own items. Team and firm items have requests of their own, though the success
 * below is common to all three.
 */
export class DeleteContent implements Action {
  readonly type = DELETE_CONTENT;
  constructor(readonly content: Content) {}
}

/** Ends the deletion of any item, also of a team or firm item. */
export class DeleteContentSuccess implements Action {
  readonly type = DELETE_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

/**
 * Names no item, in contrast to the errors of changes, so it can't say which deletion was refused.
 */
export class DeleteContentError implements Action {
  readonly type = DELETE_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Has the same payload as `AddContent`; the type alone routes the item to the team. Sending the
 * wrong class compiles, as the content isn't checked here.
 */
export class AddTeamContent implements Action {
  readonly type = ADD_TEAM_CONTENT;
  constructor(readonly content: Content) {}
}

/**
 * The file is a general Blob, so its kind has to be read from the Blob or the content and not from
 * the action.
 */
export class CreateTeamContentAndUploadMedia implements Action {
  readonly type = CREATE_TEAM_CONTENT_AND_UPLOAD_MEDIA;
  constructor(
    readonly content: Content,
    readonly file: Blob,
  ) {}
}

export class AddTeamContentSuccess implements Action {
  readonly type = ADD_TEAM_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

export class AddTeamContentError implements Action {
  readonly type = ADD_TEAM_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Has no variant with a file, unlike the change of an own item.
 */
export class UpdateTeamContent implements Action {
  readonly type = UPDATE_TEAM_CONTENT;
  constructor(readonly content: Content) {}
}

export class UpdateTeamContentSuccess implements Action {
  readonly type = UPDATE_TEAM_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

/**
 * Carries the item for the same reason as `UpdateContentError`: a handler has to know which team
 * item to put right.
 */
export class UpdateTeamContentError implements Action {
  readonly type = UPDATE_TEAM_CONTENT_ERROR;
  constructor(
    readonly error: unknown,
    readonly content: Content,
  ) {}
}

/**
 * Has no success or error of its own; a listener has to wait for `DeleteContentSuccess`, which
 * also reports other deletions, and compare the item.
 */
export class DeleteTeamContent implements Action {
  readonly type = DELETE_TEAM_CONTENT;
  constructor(readonly content: Content) {}
}

/** Shows one of the user's team items to the team, or hides it. */
export class ShareTeamContent implements Action {
  readonly type = SHARE_TEAM_CONTENT;
  constructor(
    readonly contentID: ContentID,
    readonly share: boolean,
  ) {}
}

/**
 * Repeats id and flag from the request, because no item comes with it. Together they're enough to
 * update the stored item: `share` true marks it as shown, false as hidden.
 */
export class ShareTeamContentSuccess implements Action {
  readonly type = SHARE_TEAM_CONTENT_SUCCESS;
  constructor(
    readonly contentID: ContentID,
    readonly share: boolean,
  ) {}
}

/**
 * Names the item by id but not the refused value of `share`, so a handler that needs it has to
 * look elsewhere.
 */
export class ShareTeamContentError implements Action {
  readonly type = SHARE_TEAM_CONTENT_ERROR;
  constructor(
    readonly error: unknown,
    readonly contentID: ContentID,
  ) {}
}

export class AddPartnerContent implements Action {
  readonly type = ADD_PARTNER_CONTENT;
  constructor(readonly content: Content) {}
}

/**
 * Mirrors the creation of a team item with a file, with the firm's type string as the one
 * difference.
 */
export class CreatePartnerContentAndUploadMedia implements Action {
  readonly type = CREATE_PARTNER_CONTENT_AND_UPLOAD_MEDIA;
  constructor(
    readonly content: Content,
    readonly file: Blob,
  ) {}
}

/**
 * Separate from `AddContentSuccess`, so reducers that should react to any new item have to list
 * the own, team and firm successes.
 */
export class AddPartnerContentSuccess implements Action {
  readonly type = ADD_PARTNER_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

export class AddPartnerContentError implements Action {
  readonly type = ADD_PARTNER_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdatePartnerContent implements Action {
  readonly type = UPDATE_PARTNER_CONTENT;
  constructor(readonly content: Content) {}
}

export class UpdatePartnerContentSuccess implements Action {
  readonly type = UPDATE_PARTNER_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

/**
 * Names the firm item along with the error, as the errors for own and team items do.
 */
export class UpdatePartnerContentError implements Action {
  readonly type = UPDATE_PARTNER_CONTENT_ERROR;
  constructor(
    readonly error: unknown,
    readonly content: Content,
  ) {}
}

/**
 * Ends in the common `DeleteContentSuccess`, just like the deletion of a team item.
 */
export class DeletePartnerContent implements Action {
  readonly type = DELETE_PARTNER_CONTENT;
  constructor(readonly content: Content) {}
}

/**
 * One request for both directions. With `favourite` true the answer is
 * `SetFavouriteContentSuccess` or its error; with false it is `UnfavouriteContentSuccess` or its
 * error. A listener that ignores the flag has to handle all four.
 */
export class SetFavouriteContent implements Action {
  readonly type = SET_FAVOURITE_CONTENT;
  constructor(
    readonly content: Content,
    readonly favourite: boolean,
  ) {}
}

/** Carries the item with the id of its new mark. */
export class SetFavouriteContentSuccess implements Action {
  readonly type = SET_FAVOURITE_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

/**
 * Neither this nor `UnfavouriteContentError` names the item, so the type tells the direction that
 * failed but not the content concerned.
 */
export class SetFavouriteContentError implements Action {
  readonly type = SET_FAVOURITE_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Carries the item so that a reducer can find the entry whose mark is gone.
 */
export class UnfavouriteContentSuccess implements Action {
  readonly type = UNFAVOURITE_CONTENT_SUCCESS;
  constructor(readonly content: Content) {}
}

export class UnfavouriteContentError implements Action {
  readonly type = UNFAVOURITE_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Names no item and has no success or error, so a reducer can settle it without any call.
 */
export class ClearLastAddedContent implements Action {
  readonly type = CLEAR_LAST_ADDED_CONTENT;
}

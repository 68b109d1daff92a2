/*
 * Holds the content library: the items, the favourite marks and notes of what was just added.
 * Items load and change through the shared handlers. Sharing a team item has handlers of its own,
 * which set `hidden` through teamItem, first as a change under way and then as confirmed.
 * Favourites are kept beside the items as a list of marks, so marking an item leaves its record
 * alone. AddContentSuccess and AddPartnerContentSuccess are listed twice, once for the record and
 * once for the note.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Content } from '../../classes/content/content';
import { ContentID, contentKey } from '../../classes/content/content-link';
import { ContentType } from '../../constants/content-types';
import { FavouriteContent, favouriteMark, isMarkOf } from '../../services/content/content-rules';
import * as actions from '../actions/contents.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, showChange } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

export interface ContentsState extends LoadState<Content> {
  /**
   * Follows the success of a load, a marking or an unmarking. A load replaces the list unless its
   * JSON is the same, so the same marks in another order count as a change.
   */
  favourites: FavouriteContent[];
  /**
   * Set by AddContentSuccess, not by the team or partner actions, and null again after
   * ClearLastAddedContent.
   */
  lastContentAdded: Content | null;
  /**
   * Grows at its end with each AddPartnerContentSuccess, so the newest comes last.
   */
  addedPartnerContents: Content[];
}

/** By kind and id: own, team and firm items may have the same number. */
export const contentAdapter = createEntityAdapter<Content>({
  selectId: content => content.key,
});

export const initialContentsState: ContentsState = contentAdapter.getInitialState({
  ...initialLoadState,
  favourites: [],
  lastContentAdded: null,
  addedPartnerContents: [],
});

export const contentLoads = loadFamily({
  all: actions.LoadAllContents,
  allSuccess: actions.LoadAllContentsSuccess,
  allError: actions.LoadAllContentsError,
  latest: actions.LoadLatestContents,
  latestSuccess: actions.LoadLatestContentsSuccess,
  latestError: actions.LoadLatestContentsError,
  latestOrAll: actions.LoadLatestContentsOrAll,
  records: ({ contents }) => contents,
});

export const contentsReducer = createSliceReducer(
  initialContentsState,
  loadHandlers(contentLoads, contentAdapter),
  writeHandlers(contentAdapter, Content, {
    save: [actions.UpdateContent, actions.UpdateTeamContent, actions.UpdatePartnerContent],
    saveSuccess: [
      actions.AddContentSuccess,
      actions.AddTeamContentSuccess,
      actions.AddPartnerContentSuccess,
      actions.UpdateContentSuccess,
      actions.UpdateTeamContentSuccess,
      actions.UpdatePartnerContentSuccess,
    ],
    saveError: [actions.AddContentError, actions.UpdateContentError],
    deleteSuccess: [actions.DeleteContentSuccess],
  }),
  on(actions.AddContentSuccess, (state: ContentsState, { content }) => ({ ...state, lastContentAdded: content })),
  on(actions.ClearLastAddedContent, (state: ContentsState) => ({ ...state, lastContentAdded: null })),
  on(actions.AddPartnerContentSuccess, (state: ContentsState, { content }) => ({
    ...state,
    addedPartnerContents: [...(state.addedPartnerContents ?? []), content],
  })),
  on(actions.ShareTeamContent, (state: ContentsState, { contentID, share }) =>
    showChange(contentAdapter, teamItem(state, contentID, share), state),
  ),
  on(actions.ShareTeamContentSuccess, (state: ContentsState, { contentID, share }) =>
    confirmChange(contentAdapter, teamItem(state, contentID, share), state),
  ),
  // the same marks again must not put the whole library together anew
  on(actions.LoadFavouriteContentsSuccess, (state: ContentsState, { favourites }) =>
    JSON.stringify(favourites) === JSON.stringify(state.favourites) ? state : { ...state, favourites },
  ),
  on(actions.SetFavouriteContentSuccess, (state: ContentsState, { content }) => ({
    ...state,
    favourites: [...marksOfOthers(state, content), favouriteMark(content)],
  })),
  on(actions.UnfavouriteContentSuccess, (state: ContentsState, { content }) => ({
    ...state,
    favourites: marksOfOthers(state, content),
  })),
);

/**
 * Dropping the item's old mark before the new one is added keeps it from being listed twice: from
 * marks A and B, setting A gives B, A.
 */
function marksOfOthers({ favourites }: ContentsState, content: Content): FavouriteContent[] {
  // An item without a mark still yields a new list, so the slice counts as changed even if the
  // marks are the same.
  return (favourites ?? []).filter(mark => !isMarkOf(mark, content));
}

/** The team item as a list, as far as the slice has it. */
function teamItem(state: ContentsState, id: ContentID, share: boolean): Content[] {
  // contentKey has to build the same string as `content.key`, under which the adapter stores
  // items, or the item is not found.
  const content = state.entities[contentKey(ContentType.TeamContent, id)];
  // `share` true gives `hidden` false. The copy leaves the stored item as it was, which showChange
  // needs in order to keep it for an undo. An item that the slice lacks gives an empty list, for
  // which showChange and confirmChange return the state unchanged.
  return content ? [new Content({ ...content, hidden: !share })] : [];
}

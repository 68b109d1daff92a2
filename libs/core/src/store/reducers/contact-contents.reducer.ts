import { createEntityAdapter } from '@ngrx/entity';
import { ContactContent } from '../../classes/contacts/contact-content';
import { contentKey } from '../../classes/content/content-link';
import * as actions from '../actions/contact-contents.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

/** Items that the library shows first because they were sent lately. */
const MAX_RECENT_CONTENTS = 5;

export interface ContactContentsState extends LoadState<ContactContent> {
  /** The share that the back end is asked to prepare; what it answers to any other is out of date. */
  selecting: ContactContent | null;
  /** The prepared share of the open screen. */
  selected: ContactContent | null;
  deselected: ContactContent | null;
  /** The `contentKey`s of the items sent last, newest first. */
  recentContentIDs: string[];
}

export const contactContentAdapter = createEntityAdapter<ContactContent>();

export const initialContactContentsState: ContactContentsState = contactContentAdapter.getInitialState({
  ...initialLoadState,
  selecting: null,
  selected: null,
  deselected: null,
  recentContentIDs: [],
});

export const contactContentLoads = loadFamily({
  all: actions.LoadAllContactContents,
  allSuccess: actions.LoadAllContactContentsSuccess,
  allError: actions.LoadAllContactContentsError,
  latest: actions.LoadLatestContactContents,
  latestSuccess: actions.LoadLatestContactContentsSuccess,
  latestError: actions.LoadLatestContactContentsError,
  latestOrAll: actions.LoadLatestContactContentsOrAll,
  records: ({ contactContents }) => contactContents,
});

/** What was sent to contacts, as the back end has confirmed it, and the one share under preparation. */
export const contactContentsReducer = createSliceReducer(
  initialContactContentsState,
  loadHandlers(contactContentLoads, contactContentAdapter),
  followMerges(contactContentAdapter, ContactContent, 'contact_id'),
  writeHandlers(contactContentAdapter, ContactContent, {
    saveSuccess: [actions.AddContactContentSuccess, actions.UpdateContactContentSuccess],
    deleteSuccess: [actions.DeleteContactContentSuccess],
  }),
  on(actions.SelectContactContent, (state: ContactContentsState, { contactContent }) => ({
    ...state,
    selecting: contactContent,
    selected: null,
  })),
  on(actions.SelectContactContentSuccess, (state: ContactContentsState, { contactContent }) => ({
    ...state,
    selecting: null,
    selected: contactContent,
  })),
  on(actions.SelectContactContentError, (state: ContactContentsState) => ({ ...state, selecting: null })),
  on(actions.DeselectContactContent, (state: ContactContentsState) => ({
    ...state,
    selecting: null,
    selected: null,
    // what has gone out stays on the contact's timeline
    deselected: state.selected?.destination ? null : (state.selected ?? null),
  })),
  on(actions.SendContactContent, (state: ContactContentsState, { contactContent }) =>
    state.selected && state.selected.id === contactContent.id ? { ...state, selected: contactContent } : state,
  ),
  on(actions.ClearSelectedContactContent, (state: ContactContentsState) => ({ ...state, selected: null })),
  on(actions.SendContactContentSuccess, (state: ContactContentsState, { contactContent }) => {
    const key = contentKey(contactContent.content_type, contactContent.getContentId());
    const others = (state.recentContentIDs ?? []).filter(recent => recent !== key);
    return { ...state, recentContentIDs: [key, ...others].slice(0, MAX_RECENT_CONTENTS) };
  }),
);

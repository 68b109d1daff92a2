/*
 * Declares the slices of contact notes and direct invites for the late slices, each with its
 * stored records and the action that fetches the latest. It also brings in effects of contact
 * imports, prospects and social contents, which have no state entry here.
 */
import { ContactNote } from '../../classes/contacts/contact-note';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { LoadLatestContactNotesOrAll } from '../actions/contact-notes.actions';
import { LoadLatestDirectInvitesOrAll } from '../actions/invites.actions';
import { ContactImportsEffects } from '../effects/contact-imports.effects';
import { ContactNotesEffects } from '../effects/contact-notes.effects';
import { InviteEffect } from '../effects/invites.effects';
import { ProspectsEffect } from '../effects/prospects.effects';
import { SocialContentsEffect } from '../effects/social-contents.effects';
import { contactNoteAdapter, contactNotesReducer } from '../reducers/contact-notes.reducer';
import { directInviteAdapter, invitesReducer } from '../reducers/invites.reducer';
import { Slice, storedRecords } from './slice';

/**
 * The last entry has neither key nor reducer, so code that walks the slices must not count on
 * either. The other two use the same adapter for their stored records as their reducer file
 * exports.
 */
export const contactsSlices: readonly Slice[] = [
  {
    key: 'contactNotes',
    reducer: contactNotesReducer,
    stored: storedRecords(ContactNote, contactNoteAdapter),
    effects: [ContactNotesEffects],
    loads: { latest: () => [new LoadLatestContactNotesOrAll()] },
  },
  {
    key: 'invites',
    reducer: invitesReducer,
    stored: storedRecords(DirectInvite, directInviteAdapter),
    effects: [InviteEffect],
    loads: { latest: () => [new LoadLatestDirectInvitesOrAll()] },
  },
  { effects: [ContactImportsEffects, ProspectsEffect, SocialContentsEffect] },
];

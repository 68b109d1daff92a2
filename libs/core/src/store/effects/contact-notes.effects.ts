/*
 * Links the actions for contact notes with the back end, for loading as well as for adding,
 * changing and deleting. Each write sends the note with the current user and turns the answer into
 * a success or an error action. The stored notes are not touched here; they change through the
 * actions that come out. Any refused write also leads to a general notice.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { map } from 'rxjs';
import { ContactNotesService } from '../../services/contacts/contact-notes.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/contact-notes.actions';
import { BulkAddNoteTags, MergeContact } from '../actions/contacts.actions';
import { errorNotice } from '../error-notice';
import { loadEffects } from '../loads/load-effects';
import { contactNoteLoads } from '../reducers/contact-notes.reducer';
import {
  getContactNotesLastLoaded,
  getContactNotesLoaded,
  getContactNotesState,
} from '../selectors/contact-notes.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class ContactNotesEffects {
  private readonly actions$ = inject(Actions);
  private readonly contactNotesService = inject(ContactNotesService);

  /**
   * Tagging in bulk and merging contacts are contact actions, yet they are named here because they
   * change notes as well. Another contact action that alters notes on the back end belongs in the
   * same list.
   */
  private readonly loads = loadEffects(contactNoteLoads, {
    all: user => this.contactNotesService.listContactNotes(user),
    latest: (user, since) => this.contactNotesService.listContactNotesSinceDate(user, since),
    getLoaded: getContactNotesLoaded,
    getLastLoaded: getContactNotesLastLoaded,
    changedWith: [BulkAddNoteTags, MergeContact],
  });
  readonly loadAllContactNotes$ = this.loads.all$;
  readonly loadLatestContactNotes$ = this.loads.latest$;
  readonly loadLatestContactNotesOrAll$ = this.loads.latestOrAll$;

  /**
   * The success carries the note as the back end returned it, not the one that was sent. The error
   * carries no note, unlike those of the other two writes.
   */
  readonly addContactNote$ = writeEffect(actions.AddContactNote, {
    call: ({ contactNote }, user) => this.contactNotesService.createContactNote(contactNote, user),
    success: note => new actions.AddContactNoteSuccess(note),
    error: error => new actions.AddContactNoteError(error),
  });

  /**
   * On a refusal the note that was sent goes along with the error, so the receiver knows which
   * change failed.
   */
  readonly updateContactNote$ = writeEffect(actions.UpdateContactNote, {
    call: ({ contactNote }, user) => this.contactNotesService.updateContactNote(contactNote, user),
    success: note => new actions.UpdateContactNoteSuccess(note),
    error: (error, { contactNote }) => new actions.UpdateContactNoteError(error, contactNote),
    slice: getContactNotesState,
  });

  /**
   * Here too the error names its note, which tells the receiver which deletion did not go through.
   */
  readonly deleteContactNote$ = writeEffect(actions.DeleteContactNote, {
    call: ({ contactNote }, user) => this.contactNotesService.deleteContactNote(contactNote, user),
    success: note => new actions.DeleteContactNoteSuccess(note),
    error: (error, { contactNote }) => new actions.DeleteContactNoteError(error, contactNote),
  });

  /** The screen that asked may have closed since. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.AddContactNoteError, actions.UpdateContactNoteError, actions.DeleteContactNoteError),
      map(() => errorNotice()),
    ),
  );
}

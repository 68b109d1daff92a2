/*
 * Lets screens reload contact notes and save a changed one; the reload is a bare dispatch, while
 * the save goes through Writes and promises an Outcome.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ContactNote } from '../../classes/contacts/contact-note';
import { Outcome } from '../../utils/outcome';
import {
  LoadLatestContactNotesOrAll,
  UpdateContactNote,
  UpdateContactNoteSuccess,
} from '../actions/contact-notes.actions';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class ContactNotesFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  loadLatestContactNotesOrAll(): void {
    this.store.dispatch(new LoadLatestContactNotesOrAll());
  }

  /**
   * Dispatches a copy, so that a note still being edited on screen is not frozen along with the
   * action.
   */
  updateContactNote(contactNote: ContactNote): Promise<Outcome<ContactNote>> {
    return this.writes.send(
      new UpdateContactNote(new ContactNote(contactNote)),
      UpdateContactNoteSuccess,
      'contactNote',
    );
  }
}

import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { LoadLatestContactNotesOrAll } from '../actions/contact-notes.actions';

@Injectable({ providedIn: 'root' })
export class ContactNotesFacade {
  private readonly store = inject(Store);

  loadLatestContactNotesOrAll(): void {
    this.store.dispatch(new LoadLatestContactNotesOrAll());
  }
}

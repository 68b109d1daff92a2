/*
 * Lets screens ask for a poll of contact content by dispatching one action, with no result to
 * await.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PollContactContent } from '../actions/contact-contents.actions';

@Injectable({ providedIn: 'root' })
export class ContactContentFacade {
  private readonly store = inject(Store);

  pollContactContent(): void {
    this.store.dispatch(new PollContactContent());
  }
}

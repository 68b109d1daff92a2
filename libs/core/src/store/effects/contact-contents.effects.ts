/*
 * Carries a content share through its life: prepared when a contact is chosen, then sent or taken
 * back, with its counted share kept in step. Preparing and sending are separate, so an answer may
 * arrive after the user has moved on, and the store's record of the current choice decides what
 * becomes of it. A completed send also reaches the second class, which may tag the contact.
 * Refusals become notices, except where the failure concerns a share that was never sent.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, first, map, mergeMap, switchMap, take, takeUntil, timer, zip } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContentType, ReservedContentNames } from '../../constants/content-types';
import { ContentService } from '../../services/content/content.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/contact-contents.actions';
import { UpdateContact } from '../actions/contacts.actions';
import { AddContentShare, DeleteContentShare } from '../actions/content-metrics.actions';
import { EMPTY_ACTION } from '../actions/empty.action';
import { asRecord, refusalNotice } from '../error-notice';
import { loadEffects, sessionEnd$ } from '../loads/load-effects';
import { ContentQuery } from '../queries/content.query';
import { TasksQuery } from '../queries/tasks.query';
import { contactContentLoads } from '../reducers/contact-contents.reducer';
import {
  getContactContentsLastLoaded,
  getContactContentsLoaded,
  getDeselectedContactContent,
  getSelectingContactContent,
  selectEntitiesContactContent,
} from '../selectors/contact-contents.selectors';
import { writeEffect } from '../changes/write-effects';

/** How often and how long the counts of opened links are asked for. */
const POLL_EVERY_MS = 30_000;
/**
 * The first request goes out at once, so ten of them end after nine pauses: 9 x 30 s = 270 s.
 */
const POLLS = 10;

@Injectable()
export class ContactContentsEffect {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly contentService = inject(ContentService);
  /**
   * The record being waited for; isWanted compares answers with it.
   */
  private readonly selecting = this.store.selectSignal(getSelectingContactContent);
  private readonly stored = this.store.selectSignal(selectEntitiesContactContent);
  private readonly deselected = this.store.selectSignal(getDeselectedContactContent);

  private readonly loads = loadEffects(contactContentLoads, {
    all: user => this.contentService.listContactContents(user),
    latest: (user, since) => this.contentService.listContactContentsSinceDate(user, since),
    getLoaded: getContactContentsLoaded,
    getLastLoaded: getContactContentsLastLoaded,
  });
  readonly loadAllContactContents$ = this.loads.all$;
  readonly loadLatestContactContents$ = this.loads.latest$;
  readonly loadLatestContactContentsOrAll$ = this.loads.latestOrAll$;

  /**
   * A new poll action restarts the series instead of running a second one beside it, and the end
   * of the session stops it early.
   */
  readonly pollContactContent$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.PollContactContent),
      switchMap(() => timer(0, POLL_EVERY_MS).pipe(take(POLLS), takeUntil(sessionEnd$(this.actions$)))),
      map(() => new actions.LoadLatestContactContentsOrAll()),
    ),
  );

  /** Prepares a share. One that is no longer wanted when it arrives is taken back, so that nobody gets another's. */
  readonly selectContactContent$ = writeEffect(actions.SelectContactContent, {
    call: ({ contactContent }, user) => this.contentService.createContactContent(contactContent, user),
    // Whether the share is wanted is checked when the answer arrives, not when the request leaves,
    // because the choice may have changed in between.
    success: (prepared, { contactContent }) =>
      this.isWanted(contactContent)
        ? new actions.SelectContactContentSuccess(prepared)
        : new actions.DeleteContactContent(prepared),
    // A refusal of an abandoned choice is dropped, as it must not end the wait for a newer one.
    error: (error, { contactContent }) =>
      this.isWanted(contactContent) ? new actions.SelectContactContentError(error) : EMPTY_ACTION,
    // each makes a new record, whatever id it is given
    recordId: () => [],
  });

  /**
   * Takes back a share that has already arrived. If it is still on its way there is nothing to
   * delete yet, and selectContactContent$ does so once the answer is in.
   */
  readonly deselectContactContent$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.DeselectContactContent),
      map(() => this.deselected()),
      filter(prepared => !!prepared),
      map(prepared => new actions.DeleteContactContent(prepared)),
    ),
  );

  readonly sendContactContent$ = writeEffect(actions.SendContactContent, {
    // An id means that the share was prepared beforehand, so it is updated; without one it is
    // created now.
    call: ({ contactContent }, user) =>
      contactContent.id
        ? this.contentService.updateContactContent(contactContent, user)
        : this.contentService.createContactContent(contactContent, user),
    // The whole list is built before its first action is dispatched, so the stored record is still
    // the one from before this send. Read any later, it would already have its destination and no
    // share would be counted. The success comes last and sets off the tagging.
    success: (sent, { contactContent }) => [
      contactContent.id ? new actions.UpdateContactContentSuccess(sent) : new actions.AddContactContentSuccess(sent),
      // the same message may be copied several times
      ...(this.stored()[sent.id]?.destination ? [] : [new AddContentShare(sent)]),
      new actions.SendContactContentSuccess(sent),
    ],
    error: (error, { contactContent }) =>
      contactContent.id ? new actions.UpdateContactContentError(error) : new actions.AddContactContentError(error),
  });

  /**
   * Changes a record without counting a share; only sending does that.
   */
  readonly updateContactContent$ = writeEffect(actions.UpdateContactContent, {
    call: ({ contactContent }, user) => this.contentService.updateContactContent(contactContent, user),
    success: saved => new actions.UpdateContactContentSuccess(saved),
    error: error => new actions.UpdateContactContentError(error),
  });

  /**
   * A share is taken off the count only if the deleted record had a destination. One that was
   * merely prepared was never counted.
   */
  readonly deleteContactContent$ = writeEffect(actions.DeleteContactContent, {
    call: ({ contactContent }, user) => this.contentService.deleteContactContent(contactContent, user),
    success: deleted => [
      new actions.DeleteContactContentSuccess(deleted),
      ...(deleted.destination ? [new DeleteContentShare(deleted)] : []),
    ],
    // The record goes along so that notifyOfRefusal$ can see whether it had been sent.
    error: (error, { contactContent }) => new actions.DeleteContactContentError(error, contactContent),
  });

  /** The screens have mostly closed by then. That a prepared share stays behind concerns nobody. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(
        actions.SelectContactContentError,
        actions.AddContactContentError,
        actions.UpdateContactContentError,
        actions.DeleteContactContentError,
      ),
      filter(action => !(action instanceof actions.DeleteContactContentError) || !!action.contactContent.destination),
      map(refusal => refusalNotice(refusal)),
    ),
  );

  /**
   * Compares the objects themselves, not their ids, since two choices may carry the same id. The
   * store must therefore keep the very record from the action; a copy would make every answer look
   * unwanted.
   */
  private isWanted(contactContent: ContactContent): boolean {
    return this.selecting() === contactContent;
  }
}

/**
 * Looked up by the item's name; any other name yields no tag.
 */
const SENT_TAGS: Readonly<Record<string, string>> = {
  [ReservedContentNames.SolutionTool]: 'Solution Tool Sent',
  [ReservedContentNames.PersonalWebsite]: 'Personal Website Sent',
};

/** Marks the contacts who were sent one of the built-in items. */
@Injectable()
export class ContactContentsVqEffect {
  private readonly contentQuery = inject(ContentQuery);
  private readonly tasksQuery = inject(TasksQuery);

  /**
   * Takes a single pair of item and contact for each send, so the change of the contact that
   * follows does not run it again. Sends close together are handled side by side and none cancels
   * another. A missing contact, or one who has the tag, leads to the empty action.
   */
  readonly tagContact$ = createEffect((actions$ = inject(Actions)) =>
    actions$.pipe(
      ofAction(actions.SendContactContentSuccess),
      mergeMap(({ contactContent }) =>
        zip(
          this.contentQuery.getContentByContentID(contactContent.user_content_id, ContentType.UserContent),
          this.tasksQuery.getContact(contactContent.contact_id),
        ).pipe(first()),
      ),
      map(([content, contact]) => {
        const tag = sentTagOf(content);
        return tag && contact && !contact.tags.includes(tag)
          ? asRecord(new UpdateContact(new Contact({ ...contact, tags: [...contact.tags, tag] })))
          : EMPTY_ACTION;
      }),
    ),
  );
}

/**
 * A partner item gets no tag even if it has one of the reserved names, and neither does an item
 * that was not found.
 */
function sentTagOf(content: Content | undefined): string | undefined {
  return content?.content_type === ContentType.UserContent ? SENT_TAGS[content.name] : undefined;
}

import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { take } from 'rxjs';
import { ContactContent } from '../../../classes/contacts/contact-content';
import { ContactHistoryItem } from '../../../classes/contacts/contact-history-item';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { SentSample } from '../../../classes/contacts/sent-sample';
import { Task } from '../../../classes/tasks/task';
import { UserOrder } from '../../../classes/orders/user-order';
import { DeleteContactContent } from '../../../store/actions/contact-contents.actions';
import { DeleteContactNote } from '../../../store/actions/contact-notes.actions';
import { DeleteTask } from '../../../store/actions/tasks.actions';
import { ContactNotesFacade } from '../../../store/facades/contact-notes.facade';
import { ContentFacade } from '../../../store/facades/content.facade';
import { PartnerOrdersFacade } from '../../../store/facades/partner-orders.facade';
import { SentSamplesFacade } from '../../../store/facades/sent-samples.facade';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { UserOrdersFacade } from '../../../store/facades/user-orders.facade';
import { errorNotice } from '../../../store/error-notice';
import { Abandoned, Outcome } from '../../../utils/outcome';
import { kindOf } from './history-kinds';

/** Changes the records of a timeline, each through its own slice. Every refusal ends in one error notice. */
@Injectable({ providedIn: 'root' })
export class HistoryWrites {
  private readonly contactNotesFacade = inject(ContactNotesFacade);
  private readonly contentFacade = inject(ContentFacade);
  private readonly partnerOrdersFacade = inject(PartnerOrdersFacade);
  private readonly sentSamplesFacade = inject(SentSamplesFacade);
  private readonly store = inject(Store);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly userOrdersFacade = inject(UserOrdersFacade);

  /** Samples and the solution tool's results hold no note: nothing is sent for them. */
  saveNotes(notes: string, item: ContactHistoryItem): Promise<Outcome<unknown>> | undefined {
    if (item instanceof Task) {
      return this.tasksFacade.updateTask(new Task({ ...item, notes }));
    }
    if (item instanceof PartnerOrder) {
      return this.withNotice(this.partnerOrdersFacade.updatePartnerOrder(new PartnerOrder({ ...item, notes })));
    }
    if (item instanceof UserOrder) {
      return this.withNotice(this.userOrdersFacade.updateUserOrder(new UserOrder({ ...item, notes })));
    }
    if (item instanceof ContactNote) {
      return this.contactNotesFacade.updateContactNote(new ContactNote({ ...item, notes }));
    }
    return item instanceof ContactContent
      ? this.contentFacade.updateContactContent(new ContactContent({ ...item, notes }))
      : undefined;
  }

  /** What comes from the back office, and a shared cart, can't be deleted. */
  delete(item: ContactHistoryItem): void {
    if (item instanceof ContactNote) {
      this.store.dispatch(new DeleteContactNote(item));
    } else if (item instanceof ContactContent && kindOf(item) === 'content') {
      this.store.dispatch(new DeleteContactContent(item));
    } else if (item instanceof UserOrder) {
      this.deleteUserOrderAndTasks(item);
    } else if (item instanceof SentSample) {
      void this.withNotice(this.sentSamplesFacade.deleteSentSample(item));
    } else if (item instanceof Task) {
      this.store.dispatch(new DeleteTask(item));
    }
  }

  updateSample(sample: SentSample): void {
    void this.withNotice(this.sentSamplesFacade.updateSentSample(sample));
  }

  private deleteUserOrderAndTasks(userOrder: UserOrder): void {
    this.tasksFacade
      .getTasksForUserOrderID$(userOrder.id)
      .pipe(take(1))
      .subscribe(tasks => {
        void this.tasksFacade.bulkRemoveTasks(tasks);
        void this.withNotice(this.userOrdersFacade.deleteUserOrder(userOrder));
      });
  }

  /** For the slices that show none themselves. */
  private async withNotice<T>(write: Promise<Outcome<T>>): Promise<Outcome<T>> {
    const outcome = await write;
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      this.store.dispatch(errorNotice());
    }
    return outcome;
  }
}

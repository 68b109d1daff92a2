import { Injectable, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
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
import { Abandoned, NOTHING_TO_DO, Outcome, stepByStep } from '../../../utils/outcome';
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
  private readonly leaving = signal<readonly string[]>([]);

  /** The ids of recorded orders that are being deleted: their tasks first, so they still stand themselves. */
  readonly leavingOrders = this.leaving.asReadonly();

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

  /** The order goes last: while it stands, the user can try again. What was done for it stays in the history. */
  private async deleteUserOrderAndTasks(userOrder: UserOrder): Promise<void> {
    const { id } = userOrder;
    if (this.leaving().includes(id)) {
      return;
    }
    this.leaving.update(ids => [...ids, id]);
    await stepByStep(
      async () => {
        const tasks = await firstValueFrom(this.tasksFacade.getTasksForUserOrderID$(id));
        const open = tasks.filter(task => !task.completed);
        return open.length ? this.tasksFacade.endTasks(open) : NOTHING_TO_DO;
      },
      () => this.withNotice(this.userOrdersFacade.deleteUserOrder(userOrder)),
    );
    this.leaving.update(ids => ids.filter(other => other !== id));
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

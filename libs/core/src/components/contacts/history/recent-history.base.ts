import { Directive, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store, createSelector } from '@ngrx/store';
import { combineLatest } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { ContactHistoryItem } from '../../../classes/contacts/contact-history-item';
import { SolutionToolReportData, SolutionToolResult } from '../../../classes/contacts/solution-tool-result';
import { FeatureFlagType } from '../../../constants/feature-flag-types';
import { SORVANE_WHITELABEL } from '../../../constants/firms/white-labeled-mlms';
import { ReportType } from '../../../constants/reports/report-type';
import { PartnerBusinessFacade } from '../../../store/facades/partner-business.facade';
import { PartnerOrdersFacade } from '../../../store/facades/partner-orders.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { statusOfAll } from '../../../store/loads/load-family';
import { ContactNotesQuery } from '../../../store/queries/contact-notes.query';
import { ContentQuery } from '../../../store/queries/content.query';
import { TasksQuery } from '../../../store/queries/tasks.query';
import { getContactContentsStatus } from '../../../store/selectors/contact-contents.selectors';
import { getContactNotesStatus } from '../../../store/selectors/contact-notes.selectors';
import { getPartnerOrdersStatus } from '../../../store/selectors/partner-orders.selectors';
import { getTasksStatus } from '../../../store/selectors/tasks.selectors';
import { getUserOrdersStatus } from '../../../store/selectors/user-orders.selectors';
import { follow } from '../../../utils/follow';
import { mayUseSamples } from '../samples/may-use-samples';
import { historyTaskTypesOf, isPast, isScheduled, newestFirst } from './history-order';
import { HistoryWrites } from './history-writes';

const getHistoryStatus = createSelector(
  getTasksStatus,
  getContactNotesStatus,
  getContactContentsStatus,
  getUserOrdersStatus,
  getPartnerOrdersStatus,
  statusOfAll,
);

/** All that has happened with one contact, or is planned. */
@Directive()
export abstract class RecentHistoryBase {
  private readonly contactNotesQuery = inject(ContactNotesQuery);
  private readonly contentQuery = inject(ContentQuery);
  private readonly historyWrites = inject(HistoryWrites);
  private readonly partnerBusinessFacade = inject(PartnerBusinessFacade);
  private readonly partnerOrdersFacade = inject(PartnerOrdersFacade);
  private readonly tasksQuery = inject(TasksQuery);

  readonly contact = input.required<Contact>();
  readonly smallVersion = input(false);

  protected readonly featureFlagType = FeatureFlagType;
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  protected readonly userIsNotJP = computed(() => mayUseSamples(this.marloUser()));
  private readonly historyTaskTypes = computed(() => new Set(historyTaskTypesOf(this.marloUser())));

  protected readonly status = inject(Store).selectSignal(getHistoryStatus);
  private readonly sources = follow(this.contact, contact =>
    combineLatest({
      userOrders: this.tasksQuery.getUserOrdersForContact(contact),
      partnerOrders: this.partnerOrdersFacade.partnerOrdersForContactById(contact.id),
      tasks: this.tasksQuery.getTasksForContact(contact.id),
      notes: this.contactNotesQuery.getContactNotesForContact(contact),
      shares: this.contentQuery.getContactContentsForContact(contact.id),
    }),
  );

  private readonly hasSolutionTool = computed(() => this.marloUser()?.getPartnerMLM().id === SORVANE_WHITELABEL.id);
  /** As its own screen has loaded it. */
  private readonly solutionToolReport = toSignal(this.partnerBusinessFacade.reportData$(ReportType.SolutionTool));
  private readonly solutionToolResults = computed(() => {
    const rows =
      (this.hasSolutionTool() && (this.solutionToolReport() as SolutionToolReportData | undefined)?.data) || [];
    return rows.filter(row => row.contact?.id === this.contact().id).map(row => new SolutionToolResult(row));
  });

  readonly contactHistoryItems = computed(() => {
    const { userOrders = [], partnerOrders = [], tasks = [], notes = [], shares = [] } = this.sources() ?? {};
    const types = this.historyTaskTypes();
    const shownTasks = tasks.filter(task => task.completed || types.has(task.task_type));
    const results = this.solutionToolResults();
    const shownOrders = userOrders.filter(({ id }) => !this.historyWrites.leavingOrders().includes(id));
    return newestFirst([...shownOrders, ...partnerOrders, ...shownTasks, ...notes, ...shares, ...results]);
  });

  /** The two lists go by the clock, so they are made at each reading. */
  get scheduledActivity(): ContactHistoryItem[] {
    const now = Date.now();
    return this.contactHistoryItems().filter(item => isScheduled(item, now));
  }

  get pastActivity(): ContactHistoryItem[] {
    const now = Date.now();
    return this.contactHistoryItems().filter(item => isPast(item, now));
  }
}

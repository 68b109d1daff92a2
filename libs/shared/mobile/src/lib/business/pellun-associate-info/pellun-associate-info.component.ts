/*
 * Supplies its template with the user, the metrics and the sponsor's contact. The first two are
 * passed in, while the sponsor is looked up through TasksQuery by the enroller_id of the metrics.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { follow } from '@marlo/core/utils/follow';

/** The associate's own details, ranks and sponsor. */
@Component({
  selector: 'pellun-associate-info',
  imports: [TranslationRootModule],
  templateUrl: './pellun-associate-info.component.html',
  styleUrl: './pellun-associate-info.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunAssociateInfoComponent {
  private readonly tasksQuery = inject(TasksQuery);

  readonly businessMetrics = input<PartnerBusinessMetrics>();
  readonly marloUser = input<MarloUser | null>();

  /**
   * Built as in MyBusinessSnapshotComponent: the first function yields the id, the second turns it
   * into a contact.
   */
  protected readonly sponsor = follow(
    () => this.businessMetrics()?.enroller_id,
    id => this.tasksQuery.getContact(id),
  );
}

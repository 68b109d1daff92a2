/*
 * Prepares a current and a past KPI snapshot for its template and sets off confetti on request.
 * The volumes list pairs each heading with a property name, while the date shown is formatted from
 * the current snapshot. sendIt() touches none of this data.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { KPISnapshot } from '@marlo/core/classes/reports/kpi-snapshot';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatDay } from '@marlo/core/utils/dates';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { UpDownFromPastComponent } from '../up-down-from-past/up-down-from-past.component';
import { burstConfetti } from './confetti';

/** The team's volumes on one day, against an earlier one. */
@Component({
  selector: 'vq-business-snapshot',
  imports: [AvatarComponent, TranslationRootModule, TranslocoDecimalPipe, UpDownFromPastComponent],
  templateUrl: './vq-business-snapshot.component.html',
  styleUrl: './vq-business-snapshot.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VQBusinessSnapshotComponent {
  readonly marloUser = input<MarloUser | null>();
  readonly currentKPISnapshot = input<KPISnapshot | null>();
  readonly pastKPISnapshot = input<KPISnapshot | null>();

  protected readonly date = computed(() => formatDay(this.currentKPISnapshot()?.snapshot_date));
  /**
   * field holds a key rather than a number, so one entry can serve both the current and the past
   * snapshot.
   */
  protected readonly volumes = [
    { heading: 'vq-business.snapshot.l1_l2_volume', field: 'vQxL1L2Volume' },
    { heading: 'vq-business.snapshot.l1_l6_volume', field: 'vQxL1L6Volume' },
  ] as const;

  /**
   * The timer lets the caller finish before the import of the confetti code begins; a rejected
   * import is logged as a warning instead of going unhandled.
   */
  sendIt(): void {
    // without its code there is no confetti, and no harm
    setTimeout(() => void burstConfetti().catch(console.warn));
  }
}

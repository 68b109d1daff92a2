/*
 * Feeds two fixed snapshots, a current and a past one, to the components that show key figures. A
 * second section leaves the snapshots out to show the empty state. The user comes from the store,
 * while the figures are constant.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { KPISnapshot } from '@marlo/core/classes/reports/kpi-snapshot';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { VQBusinessSnapshotComponent } from '@marlo/shared/business/vq-business-snapshot/vq-business-snapshot.component';
import { VQProgressComponent } from '@marlo/shared/business/vq-progress/vq-progress.component';

@Component({
  selector: 'kit-kpi',
  imports: [VQBusinessSnapshotComponent, VQProgressComponent],
  template: `
    <section id="kpi">
      <h2>Key figures</h2>
      <vq-business-snapshot [marloUser]="user()" [currentKPISnapshot]="current" [pastKPISnapshot]="past" />
      <vq-progress [currentKPISnapshot]="current" [pastKPISnapshot]="past" />
    </section>
    <section id="kpi-empty">
      <h2>Without figures</h2>
      <vq-business-snapshot [marloUser]="user()" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class KpiSection {
  /**
   * Undefined until the stream first emits, so the snapshot component has to accept a missing
   * user.
   */
  protected readonly user = toSignal(inject(UserFacade).marloUser$);
  /**
   * Paired with the past figures below to cover different changes: salesVolume falls from 100 to
   * 80, a drop of 20%, and pSQV rises from 315 to 420, a third more.
   */
  protected readonly current = new KPISnapshot({
    snapshot_date: '2026-03-14T12:00:00Z',
    kpi: {
      salesVolume: 80,
      pSQV: 420,
      estimatedSV: 120,
      estimatedPSQV: -20,
      vQxL1L2Volume: 1334.5,
      vQxL1L6Volume: 4200,
    },
  });
  /**
   * The 0 for estimatedSV leaves no base for a percentage when it grows to 120, and estimatedPSQV
   * goes from 400 to below zero.
   */
  protected readonly past = new KPISnapshot({
    snapshot_date: '2026-02-14T12:00:00Z',
    kpi: { salesVolume: 100, pSQV: 315, estimatedSV: 0, estimatedPSQV: 400, vQxL1L2Volume: 1000, vQxL1L6Volume: 5250 },
  });
}

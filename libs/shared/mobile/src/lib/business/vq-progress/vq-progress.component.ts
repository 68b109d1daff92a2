import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { KPISnapshot } from '@marlo/core/classes/reports/kpi-snapshot';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgressCircleComponent } from '../../common/progress-circle/progress-circle.component';
import { UpDownFromPastComponent } from '../up-down-from-past/up-down-from-past.component';

const SV_MAX = 100;
const PSQV_MAX = 600;
const SV = { title: 'SV', total: SV_MAX, colour: '#65CADD' };
const PSQV = { title: 'PSQV', total: PSQV_MAX, colour: '#BB7EB6' };

/** This month's volumes against their targets: as they stand, and as they are estimated. */
@Component({
  selector: 'vq-progress',
  imports: [ProgressCircleComponent, TranslationRootModule, UpDownFromPastComponent],
  template: `
    @let current = currentKPISnapshot();
    <section class="card">
      @for (group of groups; track group.heading) {
        @if (!$first) {
          <hr />
        }
        <h2 class="card__title">{{ group.heading | transloco }}</h2>
        <div class="columns">
          @for (ring of group.rings; track ring.field) {
            <div class="column">
              <b>{{ ring.title }}</b>
              <progress-circle [background]="ring.colour" [done]="current?.kpi?.[ring.field]" [total]="ring.total" />
              @if (pastKPISnapshot(); as past) {
                <up-down-from-past
                  micro
                  [currentNum]="current ? current.kpi?.[ring.field] : 0"
                  [pastNum]="past.kpi?.[ring.field]"
                  [pastDate]="past.snapshot_date"
                />
              }
            </div>
          }
        </div>
      }
    </section>
  `,
  styleUrl: './vq-progress.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VQProgressComponent {
  readonly currentKPISnapshot = input<KPISnapshot | null>();
  readonly pastKPISnapshot = input<KPISnapshot | null>();
  readonly marloUser = input<MarloUser | null>();

  protected readonly groups = [
    {
      heading: 'current_progress',
      rings: [
        { ...SV, field: 'salesVolume' },
        { ...PSQV, field: 'pSQV' },
      ],
    },
    {
      heading: 'estimated',
      rings: [
        { ...SV, field: 'estimatedSV' },
        { ...PSQV, field: 'estimatedPSQV' },
      ],
    },
  ] as const;
}

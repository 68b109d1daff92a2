/*
 * Hands the metrics and the shared Pellun ring colour to its template and computes nothing itself.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgressCircleComponent } from '../../common/progress-circle/progress-circle.component';
import { RING_COLOUR } from '../pellun-colours';

/** The way to the 5% commission, and from there to 10%. */
@Component({
  selector: 'pellun-enhanced-commission',
  imports: [ProgressCircleComponent, TranslationRootModule],
  templateUrl: './pellun-enhanced-commission.component.html',
  styleUrl: './pellun-enhanced-commission.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunEnhancedCommissionComponent {
  readonly businessMetrics = input<PartnerBusinessMetrics>();

  /**
   * Exposed here because the template can't reach the imported constant; a new RING_COLOUR changes
   * the fast track and rank advancement cards as well.
   */
  protected readonly ringColour = RING_COLOUR;
}

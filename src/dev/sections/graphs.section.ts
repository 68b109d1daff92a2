/*
 * Draws the line graph with several data sets, from no data at all to a full year with a hole in
 * it. The series are built once per instance and do not change afterwards.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { monthly } from '../kit-samples';

@Component({
  selector: 'kit-graphs',
  imports: [UiKitMobileModule],
  template: `
    <section id="graphs">
      <h2>marlo-line-graph</h2>
      <div class="surface graph"><marlo-line-graph /></div>
      <div class="surface graph" id="gap">
        <marlo-line-graph labelX="Month" labelY="Sales" [rotateLabelsY]="true" [data]="withGap" />
      </div>
      <div class="surface graph"><marlo-line-graph [curved]="false" [rotateLabelsX]="true" [data]="small" /></div>
      <div class="surface graph"><marlo-line-graph [data]="single" /></div>
      <div class="surface graph"><marlo-line-graph [data]="zeros" /></div>
    </section>
  `,
  styles: `
    .graph {
      height: 16rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class GraphsSection {
  /**
   * Twelve values with null in third place: a missing month, which is not the same as a month with
   * zero sales.
   */
  protected readonly withGap = monthly('Sales', [
    1200,
    1850,
    null,
    2400,
    2100,
    3150,
    2900,
    4300,
    3800,
    5100,
    4700,
    6234,
  ]);
  /**
   * Small whole numbers from 0 to 2, where an axis has few sensible steps.
   */
  protected readonly small = monthly('New in the team', [0, 1, 2, 1, 0, 0]);
  /**
   * One point gives no second one to draw a line to.
   */
  protected readonly single = monthly('Sales', [320]);
  /**
   * Highest and lowest are both 0, so the range of values is 0 as well.
   */
  protected readonly zeros = monthly('Sales', [0, null, 0]);
}

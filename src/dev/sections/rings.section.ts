/*
 * Shows ten progress circles side by side, with different sizes, labels and amounts.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgressCircleComponent } from '@marlo/shared/common/progress-circle/progress-circle.component';

/**
 * The amounts cover ordinary shares, such as 330 of 1000 for 33%, and awkward ones: 2 of 3 has no
 * finite decimal form, 1234567.891 of 100 is far beyond full, and a total of 0 allows no division.
 * Without brackets, done="n/a" passes a string, where the bound values are numbers.
 */
@Component({
  selector: 'kit-rings',
  imports: [ProgressCircleComponent],
  template: `
    <section id="rings">
      <h2>Progress circles</h2>
      <div class="row">
        <progress-circle />
        <progress-circle denominatorLabel="points" [done]="330" [total]="1000" />
        <progress-circle
          showPercent
          subTitle="of the month"
          background="var(--area-prospects)"
          [done]="2"
          [total]="3"
        />
        <progress-circle inlineProgress isThinBorder subTitle="new customers" [done]="1" [total]="8" />
        <progress-circle hideDenominator denominatorLabel="points" [done]="1234567.891" [total]="100" />
        <progress-circle done="n/a" [total]="0" />
        <progress-circle displayOnly />
        <progress-circle img="/assets/img/marlo.svg" [done]="3" [total]="4" />
        <progress-circle width="72px" height="72px" [done]="18" [total]="20" />
        <progress-circle width="200px" height="200px" [done]="4850" [total]="10000" />
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class RingsSection {}

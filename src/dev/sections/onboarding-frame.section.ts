/*
 * Shows the two-pane onboarding container shrunk to fit a small page.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoreModule } from '@marlo/core/modules/core.module';

/**
 * The zoom scales the whole frame: 900px of height take up 252px, and 4rem, or 64px at the usual
 * root size, looks like about 18px, so the text stays readable.
 */
@Component({
  selector: 'kit-onboarding-frame',
  imports: [CoreModule],
  template: `
    <section id="onboarding-frame">
      <h2>Two panes, made for a large window</h2>
      <div data-sideways style="zoom: 0.28">
        <onboarding-container style="width: 100%; height: 900px; font-size: 4rem; overflow: hidden">
          <p leftBox style="margin: auto; color: var(--item-light)">The left pane</p>
          <p rightBox style="margin: auto; color: var(--item-dark)">The right pane</p>
        </onboarding-container>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class OnboardingFrameSection {}

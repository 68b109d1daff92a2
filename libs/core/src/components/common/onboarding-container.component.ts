import { ChangeDetectionStrategy, Component } from '@angular/core';

/** The frame of onboarding pages with two panes, for windows larger than a phone. */
@Component({
  selector: 'onboarding-container',
  template: `
    <div class="component__background">
      <div class="component__blue"></div>
      <div class="component__pink"></div>
      <div class="component__purple"></div>
    </div>
    <div class="component__card">
      <div class="component__left"><ng-content select="[leftBox]" /></div>
      <div class="component__right"><ng-content select="[rightBox]" /></div>
    </div>
  `,
  styleUrl: './onboarding-container.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OnboardingContainerComponent {}

import { Directive, input } from '@angular/core';
import { renderByFlag } from './render-by-flag';

/** Shows a piece of a screen only to users for whom a feature flag is on. */
@Directive({ selector: '[featureFlag]' })
export class FeatureFlagDirective {
  readonly featureFlag = input<string>();

  constructor() {
    renderByFlag(this.featureFlag, isOn => isOn === true);
  }
}

import { Directive, input } from '@angular/core';
import { renderByFlag } from './render-by-flag';

/** Shows a piece of a screen only to users for whom a feature flag is not on. */
@Directive({ selector: '[featureFlagHide]' })
export class FeatureFlagHideDirective {
  readonly featureFlagHide = input<string>();

  constructor() {
    renderByFlag(this.featureFlagHide, isOn => isOn !== true);
  }
}

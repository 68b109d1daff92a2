import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WebButtonsComponent } from '../web/buttons.component';
import { WebCardsComponent } from '../web/cards.component';
import { WebControlsComponent } from '../web/controls.component';
import { WebOverlaysComponent } from '../web/overlays.component';

/** The web kit, for a window of 1280 × 800. */
@Component({
  selector: 'kit-web',
  imports: [WebButtonsComponent, WebCardsComponent, WebControlsComponent, WebOverlaysComponent],
  template: `<kit-web-buttons /><kit-web-controls /><kit-web-overlays /><kit-web-cards />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class WebSection {}

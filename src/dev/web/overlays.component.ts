/*
 * Supplies the template of the web kit's overlays with a long text and with positions for its
 * popovers. The two positions mirror each other: both are centred vertically, one to the left and
 * one to the right.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import {
  ArrowPosition,
  HorizontalPosition,
  VerticalPosition,
} from '@marlo/ui-kit-web/marlo-popover/marlo-popover.enums';
import { UiKitWebModule } from '@marlo/ui-kit-web/ui-kit-web.module';
import { LONG_TEXT } from '../kit-samples';

@Component({
  selector: 'kit-web-overlays',
  imports: [UiKitWebModule],
  templateUrl: './overlays.component.html',
  styleUrl: './web.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WebOverlaysComponent {
  /**
   * The enum is repeated as a member so that the template can name its values.
   */
  protected readonly ArrowPosition = ArrowPosition;
  protected readonly longText = LONG_TEXT;
  protected readonly left = { vertical: VerticalPosition.Center, horizontal: HorizontalPosition.Left };
  protected readonly right = { vertical: VerticalPosition.Center, horizontal: HorizontalPosition.Right };
}

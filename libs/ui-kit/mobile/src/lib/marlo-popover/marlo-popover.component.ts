import { CdkConnectedOverlay, CdkOverlayOrigin } from '@angular/cdk/overlay';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PopoverBase } from '@marlo/ui-kit/marlo-popover/marlo-popover.base';

/** A panel that floats at the box of the positioned element around it. */
@Component({
  selector: 'marlo-popover',
  imports: [CdkConnectedOverlay, CdkOverlayOrigin],
  templateUrl: '../../../../common/src/lib/marlo-popover/marlo-popover.html',
  styleUrl: '../../../../common/src/lib/marlo-popover/marlo-popover.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloPopoverComponent extends PopoverBase {}

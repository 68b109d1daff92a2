import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { MarloIconComponent } from '../marlo-icon/marlo-icon.component';

/** One row for what is attached to a message or a content item, with one action. */
@Component({
  selector: 'marlo-attachment-card',
  imports: [MarloIconComponent],
  templateUrl: './marlo-attachment-card.component.html',
  styleUrl: './marlo-attachment-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloAttachmentCardComponent {
  readonly title = input<string>();
  readonly attachmentType = input<string>();
  readonly attachmentTypeIcon = input('chain');
  readonly previewImageURL = input<string>();
  readonly actionIcon = input<string>();
  /** Names the action for those who can't see its icon. */
  readonly actionLabel = input<string>();

  readonly attachmentClick = output<void>();
  readonly actionIconClick = output<void>();
}

import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Content } from '@marlo/core/classes/content/content';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ContentTileComponent } from '../content-tile/content-tile.component';
import { openShareContent } from '../open-sharing';

/** Proposes an item for a task; a tap leads straight to its message. */
@Component({
  selector: 'suggested-content-item',
  imports: [ContentNamePipe, ContentTileComponent],
  template: `
    <button type="button" (click)="$event.stopPropagation(); openShareSuggestedContentModal()">
      <content-tile icon="icon-chain" [content]="content()" />
      <span class="info">
        <span class="name">{{ content()?.name | contentName }}</span>
        <span class="text">{{ content()?.text }}</span>
      </span>
    </button>
  `,
  styleUrl: './suggested-content-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SuggestedContentItemComponent {
  private readonly modalService = inject(MarloModalService);

  readonly content = input<Content>();
  readonly contact = input.required<Contact>();
  readonly task = input.required<Task>();

  openShareSuggestedContentModal(): void {
    const contact = this.contact();
    const inputs = { contactID: contact.id, contact, content: this.content(), taskID: this.task().id };
    void openShareContent(this.modalService, inputs);
  }
}

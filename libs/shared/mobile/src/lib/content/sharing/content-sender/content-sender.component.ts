import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { Content } from '@marlo/core/classes/content/content';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ContentTileComponent } from '../content-tile/content-tile.component';

/** Stands above a list in its sending mode. The list knows who is selected; this knows what to send, and sends it. */
@Component({
  selector: 'content-sender',
  imports: [ContentNamePipe, ContentTileComponent, TranslationRootModule],
  templateUrl: './content-sender.component.html',
  styleUrl: './content-sender.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentSenderComponent {
  private readonly modalService = inject(MarloModalService);

  /** Their ids, in the order of sending. */
  readonly selectedContacts = input<readonly string[]>([]);
  readonly allSelected = input(false);
  readonly canSelectAll = input(true);
  readonly toggleSelectAll = output<void>();

  readonly selectedContent = signal<Content | undefined>(undefined);
  readonly disabled = computed(() => !this.selectedContacts().length || !this.selectedContent());

  protected readonly isTicked = linkedSignal(this.allSelected);

  async openAttachContentModal(): Promise<void> {
    const picked = await this.modalService.open(
      () => import('../attach-content-modal/attach-content-modal.component').then(m => m.AttachContentModalComponent),
      {},
      { cssClass: 'mini-pad-modal', answersEarly: true },
    );
    this.selectedContent.set(picked?.content);
  }

  deselectContent(): void {
    this.selectedContent.set(undefined);
  }

  /** Ends with the run. `onShown` is the moment for the list, now covered, to leave its sending mode. */
  async startSending(onShown?: () => void): Promise<void> {
    const [selectedContacts, selectedContent] = [[...this.selectedContacts()], this.selectedContent()];
    if (!selectedContacts.length || !selectedContent) {
      return;
    }
    let hasRun = false;
    await this.modalService.open(
      () =>
        import('../send-contact-content-modal/send-contact-content-modal.component').then(
          m => m.SendContactContentModalComponent,
        ),
      { selectedContacts, selectedContent },
      {
        backdropDismiss: false,
        answersEarly: true,
        onShown: () => {
          hasRun = true;
          onShown?.();
        },
      },
    );
    // where the screen could not be loaded, the user tries again with the same choice
    if (hasRun) {
      this.reset();
    }
  }

  reset(): void {
    this.deselectContent();
    this.isTicked.set(false);
  }
}

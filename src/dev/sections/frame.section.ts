/*
 * Opens frames, sheets and dialogs through the modal service and shows what came back. The sheet,
 * the confirmation and the note editor write their result into one shared signal, so the latest
 * answer replaces the one before. Opening a plain frame leaves that signal alone. The modal
 * contents are imported dynamically, when the loader function runs.
 */
import { ChangeDetectionStrategy, Component, Directive, inject, signal } from '@angular/core';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { MarloModalService, OpenOptions } from '@marlo/shared/services/marlo-modal.service';
import { of } from 'rxjs';
import type { KitFrame } from './frame-modal.component';

/** Lets its header believe that an import runs. */
@Directive({
  selector: '[kitImporting]',
  providers: [
    { provide: ContactsFacade, useValue: { contactsImporting$: of(true), contactsImportComplete$: of(false) } },
  ],
})
class KitImportingDirective {}

@Component({
  selector: 'kit-frame',
  imports: [HeaderComponent, KitImportingDirective],
  templateUrl: './frame.section.html',
  styles: `
    @use 'chip';

    header {
      margin-inline: calc(-1 * var(--space-4));
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class FrameSection {
  private readonly modalService = inject(MarloModalService);

  protected readonly frames: KitFrame[] = ['label', 'action', 'choice', 'empty'];
  /**
   * Typed unknown because the three writers put different kinds of results in it.
   */
  protected readonly answer = signal<unknown>('not asked');

  protected openFrame(kind: KitFrame, options?: OpenOptions): void {
    void this.modalService.open(
      () => import('./frame-modal.component').then(m => m.KitFrameModalComponent),
      { kind },
      options,
    );
  }

  protected async openSheet(cssClass: string): Promise<void> {
    const load = () => import('./frame-sheet.component').then(m => m.KitSheetComponent);
    // Null and undefined become 'none'; a chosen action such as 'delete' is shown as it is.
    this.answer.set((await this.modalService.open(load, {}, { cssClass })) ?? 'none');
  }

  protected async confirm(danger: boolean): Promise<void> {
    // The flag picks the wording here and is also passed on below, so text and look are decided by
    // the same value.
    const question = danger
      ? { modalText: 'Remove this follow-up with Amara Okafor from your list?', confirmationText: 'Remove' }
      : { modalText: 'Share this with your team?', confirmationText: 'Share' };
    this.answer.set(await this.modalService.confirm({ ...question, danger }));
  }

  protected async editNote(): Promise<void> {
    const result = await this.modalService.open(
      () => import('@marlo/shared/common/text-modal/text-modal.component').then(m => m.TextModalComponent),
      { note: 'Loves the night cream.' },
      { cssClass: 'text-modal' },
    );
    // An emptied note stays an empty string, because ?? replaces only null and undefined.
    this.answer.set(result?.note ?? 'none');
  }
}

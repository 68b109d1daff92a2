/*
 * Opens the question sheet, waits for it to close and prints the answer. The signal moves from
 * 'not asked' to the result, and keeps its old text while the sheet is open.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

@Component({
  selector: 'kit-modals',
  imports: [UiKitMobileModule],
  template: `
    <section id="modals">
      <h2>A sheet with an answer</h2>
      <marlo-button type="STANDARD" text="Ask" (onClick)="ask()" />
      <p>Answer: {{ answer() }}</p>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ModalsSection {
  private readonly modalService = inject(MarloModalService);

  protected readonly answer = signal('not asked');

  protected async ask(): Promise<void> {
    const answer = await this.modalService.open(
      () => import('./modals-question.component').then(m => m.KitQuestionComponent),
      { question: 'Ready for today?' },
      { cssClass: 'mini-pad-modal' },
    );
    // A sheet that gives no answer, for example after handing over to another modal, shows as
    // 'none'.
    this.answer.set(answer ?? 'none');
  }
}

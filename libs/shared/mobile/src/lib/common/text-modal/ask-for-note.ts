import { MarloModalService } from '../../services/marlo-modal.service';

/** The text that the user has saved in the note editor, also an empty one; nothing after a cancel. */
export async function askForNote(modalService: MarloModalService, note = ''): Promise<string | undefined> {
  const answer = await modalService.open(
    () => import('./text-modal.component').then(m => m.TextModalComponent),
    { note },
    // the screen behind takes taps while the sheet leaves, and must have the text by then
    { cssClass: 'text-modal', answersEarly: true },
  );
  return answer?.note;
}

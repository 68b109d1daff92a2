import { ChangeDetectionStrategy, Component, ElementRef, inject, model, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { timer } from 'rxjs';
import { OwnModal } from '../../services/own-modal';
import { ModalLayoutComponent } from '../modal-layout/modal-layout.component';

/** A keyboard that comes up while the modal slides in makes it jump. */
const FOCUS_DELAY_MS = 750;

export type TextModalResult = { cancelled: false; note: string } | { cancelled: true; note?: undefined };

/** Where the user types or edits a note. */
@Component({
  selector: 'text-modal',
  imports: [ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout [text]="'add_note' | transloco" (callback)="save()">
      <textarea
        #field
        autocapitalize="sentences"
        [attr.aria-label]="'note' | transloco"
        [placeholder]="'start_typing_ellipsis' | transloco"
        [value]="note() ?? ''"
        (input)="typed(field.value)"
      ></textarea>
    </modal-layout>
  `,
  styles: `
    // the whole modal is the sheet of paper; the caret shows the focus
    textarea {
      flex: 1;
      min-height: 12rem;
      padding: var(--space-5) var(--space-4);
      border: 0;
      outline: 0;
      background: none;
      caret-color: var(--link);
      font-size: var(--font-size-lg);
      line-height: 1.5;
      resize: none;

      &::placeholder {
        color: var(--text-secondary);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TextModalComponent {
  readonly ownModal = inject<OwnModal<TextModalResult>>(OwnModal);

  readonly note = model<string | null>('');

  private readonly field = viewChild.required<ElementRef<HTMLTextAreaElement>>('field');

  constructor() {
    timer(FOCUS_DELAY_MS)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.field().nativeElement.focus());
  }

  /** From now on, a tap above the sheet only puts the keyboard away. */
  protected typed(text: string): void {
    this.note.set(text);
    const modal = this.field().nativeElement.closest('ion-modal');
    if (modal) {
      modal.backdropDismiss = false;
    }
  }

  save(): void {
    this.ownModal.dismiss({ cancelled: false, note: this.note() ?? '' });
  }

  close(): void {
    this.ownModal.dismiss({ cancelled: true });
  }
}

/*
 * Frames the prospects screen in a modal layout and keeps three signals that the screen's outputs
 * write and the layout reads. Control runs one way, from the screen up to the frame.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ProspectsComponent } from '../prospects/prospects.component';

/** The prospects in the modal frame, whose label, colour and close control follow the screen. */
@Component({
  selector: 'prospects-modal',
  imports: [ModalLayoutComponent, ProspectsComponent, TranslationRootModule],
  template: `
    <modal-layout [text]="modalText() | transloco" [theme]="modalTheme()" [showCloseButton]="!isUserSearching()">
      <prospects
        (titleTextChange)="modalText.set($event)"
        (modalThemeChange)="modalTheme.set($event)"
        (userIsSearching)="isUserSearching.set($event)"
      />
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProspectsModalComponent {
  /**
   * A text key, translated in the template. This and the theme start with the values that the
   * screen emits outside its completed view, so the frame fits before the first output.
   */
  protected readonly modalText = signal('prospects');
  protected readonly modalTheme = signal(ModalColourTheme.Prospects);
  /**
   * While true, the layout's close button is hidden.
   */
  protected readonly isUserSearching = signal(false);
}

import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ContentComponent } from '../content/content.component';

@Component({
  selector: 'content-modal',
  imports: [ContentComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout [text]="'content' | transloco" [theme]="modalTheme" [showCloseButton]="!isUserSearching()">
      <content [defaultFilter]="defaultFilter()" (userIsSearching)="isUserSearching.set($event)"></content>
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentModalComponent {
  /** "library_team" opens the list on the team's items. */
  readonly defaultFilter = input<string>();

  protected readonly modalTheme = ModalColourTheme.Content;
  protected readonly isUserSearching = signal(false);
}

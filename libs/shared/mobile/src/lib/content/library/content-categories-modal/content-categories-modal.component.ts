import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ContentCategoriesComponent } from '../content-categories/content-categories.component';

@Component({
  selector: 'content-categories-modal',
  imports: [ContentCategoriesComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout
      class="content-categories-modal"
      [text]="'content' | transloco"
      [theme]="modalTheme"
      [showCloseButton]="!isUserSearching()"
    >
      <content-categories (userIsSearching)="isUserSearching.set($event)" />
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentCategoriesModalComponent {
  protected readonly modalTheme = ModalColourTheme.Content;
  protected readonly isUserSearching = signal(false);
}

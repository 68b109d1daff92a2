import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { ContentComponent } from '@marlo/shared/content/library/content/content.component';

/** For the firms whose tab bar has room for it; the others open it from the more page. */
@Component({
  selector: 'content-page',
  imports: [ContentComponent, HeaderComponent, TranslationRootModule],
  template: `
    <header [title]="'content' | transloco"></header>
    <content role="main"></content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', style: 'background: var(--background-primary)' },
})
export class ContentPage {}

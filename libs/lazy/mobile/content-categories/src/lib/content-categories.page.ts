import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { ContentCategoriesComponent } from '@marlo/shared/content/library/content-categories/content-categories.component';

/** For the firms whose tab bar has room for it; the others open it from the more page. */
@Component({
  selector: 'content-categories-page',
  imports: [ContentCategoriesComponent, HeaderComponent, TranslationRootModule],
  template: `
    <header [title]="'content_categories' | transloco"></header>
    <content-categories role="main" />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', style: 'background: var(--background-primary)' },
})
export class ContentCategoriesPage {}

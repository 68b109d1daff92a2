import { ChangeDetectionStrategy, Component, ElementRef, computed, input, output, viewChild } from '@angular/core';
import { Content } from '@marlo/core/classes/content/content';
import { ContentFolderListBaseComponent } from '@marlo/core/components/content/library/content-folder-list.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { drawnCount } from '@marlo/core/utils/drawn-count';
import { ContentItemComponent } from '../../items/content-item/content-item.component';
import { ContentCorporateCategoryListComponent } from '../content-corporate-category-list/content-corporate-category-list.component';
import { ContentStandardCategoryListComponent } from '../content-standard-category-list/content-standard-category-list.component';

const FOLDERS_AT_A_TIME = 1;
const FOLDERS_AT_LEAST = 2;

/** The library's first page: what is featured or most used, and a row for each folder. */
@Component({
  selector: 'content-folder-list',
  imports: [
    ContentCorporateCategoryListComponent,
    ContentItemComponent,
    ContentNamePipe,
    ContentStandardCategoryListComponent,
    TranslationRootModule,
  ],
  templateUrl: './content-folder-list.component.html',
  styleUrl: './content-folder-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentFolderListComponent extends ContentFolderListBaseComponent {
  readonly priorityContent = input<readonly Content[]>([]);
  readonly mostUsedContent = input<readonly Content[]>([]);
  readonly onAddNewContent = output<void>();

  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  protected readonly drawn = drawnCount(this.end, FOLDERS_AT_A_TIME, FOLDERS_AT_LEAST);
  protected readonly isFeatured = computed(() => this.priorityContent().length > 0);
  protected readonly highlights = computed(() => (this.isFeatured() ? this.priorityContent() : this.mostUsedContent()));
}

import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import {
  ContentStandardCategoryListBaseComponent,
  MAX_TILES_DISPLAYED,
} from '@marlo/core/components/content/library/content-standard-category-list.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloCarouselSlideComponent } from '@marlo/ui-kit/marlo-carousel-slide/marlo-carousel-slide.component';
import { MarloCarouselComponent } from '@marlo/ui-kit/marlo-carousel/marlo-carousel.component';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { ContentItemComponent } from '../../items/content-item/content-item.component';

/** A few cards of one folder, and a tile that opens it. */
@Component({
  selector: 'content-standard-category-list',
  imports: [
    ContentItemComponent,
    MarloCarouselComponent,
    MarloCarouselSlideComponent,
    MarloIconComponent,
    TranslationRootModule,
  ],
  templateUrl: './content-standard-category-list.component.html',
  styleUrl: './content-standard-category-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentStandardCategoryListComponent extends ContentStandardCategoryListBaseComponent {
  protected readonly cards = computed(() => this.sortedContents().slice(0, MAX_TILES_DISPLAYED - 1));
  protected readonly backdrop = computed(
    () =>
      !this.viewAllImageError() &&
      this.sortedContents()
        .at(MAX_TILES_DISPLAYED - 1)
        ?.getImageURL(),
  );
}

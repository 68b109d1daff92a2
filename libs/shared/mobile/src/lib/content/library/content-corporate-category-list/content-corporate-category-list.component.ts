import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ContentCorporateCategoryListBaseComponent } from '@marlo/core/components/content/library/content-corporate-category-list.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloCarouselSlideComponent } from '@marlo/ui-kit/marlo-carousel-slide/marlo-carousel-slide.component';
import { MarloCarouselComponent } from '@marlo/ui-kit/marlo-carousel/marlo-carousel.component';
import { MarloSimpleCardComponent } from '@marlo/ui-kit/marlo-simple-card/marlo-simple-card.component';

/** The firm's categories, as a row of cards. */
@Component({
  selector: 'content-corporate-category-list',
  imports: [MarloCarouselComponent, MarloCarouselSlideComponent, MarloSimpleCardComponent, TranslationRootModule],
  template: `
    <marlo-carousel [slidesToShow]="2.3" [slidesOffsetBefore]="16" [slidesOffsetAfter]="16" [showArrows]="false">
      @for (category of corporateContentCategories(); track category.type + ':' + category.name) {
        @let title = category.name || category.type | transloco;
        @let count = 'num_content' | transloco: { number: category.totalCount };
        <marlo-carousel-slide>
          <button type="button" (click)="onSelectSubCategory.emit(category)">
            <marlo-simple-card
              [title]="title"
              [subtitle]="count"
              [imageSrc]="category.content?.getImageURL()"
              [fixedSize]="false"
            />
          </button>
        </marlo-carousel-slide>
      }
    </marlo-carousel>
  `,
  styles: `
    @use 'mixins';

    button {
      @include mixins.bare-button;
      @include mixins.pressable;

      display: grid;
      width: 100%;
      height: 100%;
      border-radius: var(--border-radius-primary);
    }

    marlo-simple-card ::ng-deep .component__subtitle {
      text-transform: uppercase;
    }
  `,
  host: { '[class.empty]': '!corporateContentCategories().length' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentCorporateCategoryListComponent extends ContentCorporateCategoryListBaseComponent {}
